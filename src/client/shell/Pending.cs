/*
 * Declares the header, footer and header title components, whose methods throw
 * NotImplementedException when called.
 */
namespace kvo.client.shell;

public sealed class cHeader : Component
{
    /// <summary>
    /// Values are single bits to be joined with |: Normal and SimpleGold together make 18.
    /// </summary>
    [Flags]
    public enum HeaderType { None = 0, Normal = 2, SimpleUserLevel = 4, SimpleStamina = 8, SimpleGold = 16, SimpleStone = 32 }
    public void MotionPlayerZone(HeaderType headerType) => throw new NotImplementedException();
}

public sealed class cFooter : Component
{
    public void LightUp(eHomeStateData category) => throw new NotImplementedException();
    public void SetShopAttention() => throw new NotImplementedException();
}

public sealed class HeaderTitle : Component
{
    public void Setup(string helpId) => throw new NotImplementedException();
}
