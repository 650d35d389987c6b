namespace kvo.battle;

public static class cSummonPointTypeExpand
{
    /// <summary>Somebody can stand there; the others are only passed.</summary>
    public static bool CanSummon(this eSummonPointType type) =>
        type is eSummonPointType.Near or eSummonPointType.Far or eSummonPointType.All;
}
