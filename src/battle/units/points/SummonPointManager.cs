namespace kvo.battle;

/// <summary>All circles of the map, in the order of its file.</summary>
public sealed partial class SummonPointManager(GameSystem battle)
{
    readonly List<SummonPoint> m_points = [];

    public IReadOnlyList<SummonPoint> Points => m_points;
    public CharacterMovement Movement { get; } = new(battle);

    /// <summary>Adds a circle, unless there is one with the same id.</summary>
    public void AddPoint(SummonPoint point)
    {
        if (GetSummonPoint(point.Id) is null) m_points.Add(point);
    }

    public SummonPoint? GetSummonPoint(int id)
    {
        foreach (var point in m_points)
            if (point.Id == id) return point;
        return null;
    }

    /// <summary>Adds a drawn way between two circles, for both directions. It doesn't make them neighbours.</summary>
    public void AddPlayerRoute(int routeId, int startPointId, int endPointId, IReadOnlyList<Vector2> positions)
    {
        GetSummonPoint(startPointId)?.AddRoute(endPointId, routeId, positions, isReverse: false);
        GetSummonPoint(endPointId)?.AddRoute(startPointId, routeId, positions, isReverse: true);
    }

    /// <summary>Makes two circles neighbours, so that units can move between them.</summary>
    public void AddEdgePoint(int start, int goal, bool mutual)
    {
        if (GetSummonPoint(start) is not { } from || GetSummonPoint(goal) is not { } to) return;

        from.AddEdgePoint(goal);
        if (mutual) to.AddEdgePoint(start);
    }

    // Hot: every step.
    public void Action()
    {
        foreach (var point in m_points) point.Action();
    }
}
