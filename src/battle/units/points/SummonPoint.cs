namespace kvo.battle;

/// <summary>A place where units can stand.</summary>
public sealed partial class SummonPoint
{
    public int Id => throw new NotImplementedException();
}
