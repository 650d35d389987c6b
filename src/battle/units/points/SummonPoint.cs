namespace kvo.battle;

/// <summary>A place where units can stand.</summary>
public sealed partial class SummonPoint(int id, eSummonPointType type, cMapPointData1 place)
{
    public int Id => id;
    public eSummonPointType SummonPointType => type;

    /// <summary>As a point of a way.</summary>
    public cMapPointData1 GetPointData() => place;

    public Vector2 GetPosition() => place.Pos;
}
