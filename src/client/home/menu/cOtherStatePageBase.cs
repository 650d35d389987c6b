namespace kvo.client.home;

/// <summary>What the main pages of the menu have in common. So far that is nothing.</summary>
public sealed record cOtherStateData;

/// <summary>Base of the menu's main pages. Fill in <see cref="DoSetup"/>.</summary>
public abstract class cOtherStatePageBase : cStateBasePage<cOtherStateData>
{
    public override void Setup(cOtherStateData data)
    {
        base.Setup(data);
        DoSetup(data);
    }

    protected virtual void DoSetup(cOtherStateData data) { }
}
