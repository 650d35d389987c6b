namespace kvo.battle;

/// <summary>The net of circles: which of them are neighbours, how far apart, and by which way.</summary>
public sealed partial class SummonPointManager
{
    /// <summary>The longest way of a single move.</summary>
    public const int DefaultMoveRange = 20;

    /// <summary>A circle that the search has reached, with the previous one on the way.</summary>
    sealed class PointNode(SummonPoint point)
    {
        public SummonPoint Point => point;
        public float Cost { get; set; } = -1;
        public bool IsDone { get; set; }
        public PointNode? Previous { get; set; }
    }

    /// <summary>
    /// All circles that can be reached from this one, sorted by distance, beginning with the circle itself. The depth
    /// counts the circles on the way on which a unit could stand, with the last one; others cost nothing.
    /// </summary>
    public List<(SummonPoint Point, int Depth)> GetConnectPoints(SummonPoint start)
    {
        List<(SummonPoint Point, int Depth)> found = [(start, 0)];
        for (int i = 0; i < found.Count; i++)
        {
            var (point, depth) = found[i];
            if (depth >= DefaultMoveRange) continue;

            foreach (int id in point.GetEdgePointIndex())
                if (GetSummonPoint(id) is { } next && !found.Exists(known => known.Point == next))
                    found.Add((next, next.SummonPointType.CanSummon() ? depth + 1 : depth));
        }
        return found;
    }

    /// <summary>
    /// The shortest way with all drawn positions between the circles; null if there is none. Of two equal ways, the
    /// one through the circle that comes first in the map's file is chosen.
    /// </summary>
    public List<cMapPointData1>? GetShortestRoute(SummonPoint start, SummonPoint goal)
    {
        // Circles without a way to others take no part, not even as the goal.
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
                if (Array.Find(nodes, candidate => candidate.Point.Id == id) is not { } next) continue;

                float cost = node.Cost + GetDistance(node.Point.GetPosition(), next.Point.GetPosition());
                if (next.Cost >= 0 && next.Cost <= cost) continue;

                next.Previous = node;
                next.Cost = cost;
            }
        }
    }

    /// <summary>If several are equal, it is the first one.</summary>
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
