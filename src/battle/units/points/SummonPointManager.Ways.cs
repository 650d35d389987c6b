namespace kvo.battle;

/// <summary>The circles as a net: who is next to whom, how far away, and by which way.</summary>
public sealed partial class SummonPointManager
{
    /// <summary>No unit goes farther in one move.</summary>
    public const int DefaultMoveRange = 20;

    /// <summary>A circle that the search has reached, and from which one.</summary>
    sealed class PointNode(SummonPoint point)
    {
        public SummonPoint Point => point;
        public float Cost { get; set; } = -1;
        public bool IsDone { get; set; }
        public PointNode? Previous { get; set; }
    }

    /// <summary>
    /// All circles that can be reached from this one, itself first, the nearest first. The depth counts those on the
    /// way on which a unit could stand, the last one included; the others are crossed for nothing.
    /// </summary>
    public List<(SummonPoint Point, int Depth)> GetConnectPoints(SummonPoint start)
    {
        List<(SummonPoint Point, int Depth)> found = [(start, 0)];
        for (int i = 0; i < found.Count; i++)
        {
            var (point, depth) = found[i];
            if (depth >= DefaultMoveRange) continue;

            foreach (int id in point.GetEdgePointIndex())
                if (GetSummonPoint(id) is { } next && !found.Exists(other => other.Point == next))
                    found.Add((next, next.SummonPointType.CanSummon() ? depth + 1 : depth));
        }
        return found;
    }

    /// <summary>
    /// The shortest way with all drawn positions in between; null when there is
    /// none. Of two equal ways the one through the circle that the map names first.
    /// </summary>
    public List<cMapPointData1>? GetShortestRoute(SummonPoint start, SummonPoint goal)
    {
        // A circle from which no way leads takes no part, not even as the goal.
        var inside = m_points.Where(point => point != start && point != goal && HasWay(point));
        if (!HasWay(start) || !HasWay(goal)) return null;

        var first = new PointNode(start) { Cost = 0 };
        var last = new PointNode(goal);
        Search([first, .. inside.Select(static point => new PointNode(point)), last]);
        return last.Previous is null ? null : ToRoute(last);
    }

    static bool HasWay(SummonPoint point) => point.GetEdgePointIndex().Count > 0;

    static void Search(PointNode[] nodes)
    {
        while (GetNearest(nodes) is { } node)
        {
            node.IsDone = true;
            foreach (int id in node.Point.GetEdgePointIndex())
            {
                if (Array.Find(nodes, other => other.Point.Id == id) is not { } next) continue;

                float cost = node.Cost + GetDistance(node.Point.GetPosition(), next.Point.GetPosition());
                if (next.Cost >= 0 && next.Cost <= cost) continue;

                next.Previous = node;
                next.Cost = cost;
            }
        }
    }

    /// <summary>Of equal ones the first.</summary>
    static PointNode? GetNearest(PointNode[] nodes)
    {
        PointNode? nearest = null;
        foreach (var node in nodes)
            if (!node.IsDone && node.Cost >= 0 && (nearest is null || node.Cost < nearest.Cost)) nearest = node;
        return nearest;
    }

    static float GetDistance(Vector2 from, Vector2 to)
    {
        float x = to.X - from.X;
        float y = to.Y - from.Y;
        return MathF.Sqrt(x * x + y * y);
    }

    static List<cMapPointData1> ToRoute(PointNode last)
    {
        List<SummonPoint> path = [];
        for (var node = last; node is not null; node = node.Previous) path.Insert(0, node.Point);

        List<cMapPointData1> route = [];
        for (int i = 0; i < path.Count; i++)
        {
            route.Add(path[i].GetPointData());
            if (i + 1 < path.Count && path[i].GetRoute(path[i + 1].Id) is { } drawn)
                route.AddRange(drawn.Positions.Select(static position => new cMapPointData1(position)));
        }
        return route;
    }
}
