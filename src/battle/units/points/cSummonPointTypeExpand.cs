namespace kvo.battle;

public static class cSummonPointTypeExpand
{
    /// <summary>Whether a unit can stand there. Other points are only passed.</summary>
    public static bool CanSummon(this eSummonPointType type) =>
        type is eSummonPointType.Near or eSummonPointType.Far or eSummonPointType.All;
}
