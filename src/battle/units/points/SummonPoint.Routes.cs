namespace kvo.battle;

/// <summary>The ways from a circle to others.</summary>
public sealed partial class SummonPoint
{
    readonly List<int> m_edges = [];
    readonly List<SummonPointRouteData> m_routes = [];

    /// <summary>The ids of the circles next to it, in the order of the files.</summary>
    public IReadOnlyList<int> GetEdgePointIndex() => m_edges;

    public void AddEdgePoint(int id)
    {
        if (!m_edges.Contains(id)) m_edges.Add(id);
    }

    /// <param name="isReverse">Whether the positions are given from the other end.</param>
    public void AddRoute(int target, int routeId, IReadOnlyList<Vector2> positions, bool isReverse) =>
        m_routes.Add(new(target, routeId, isReverse ? [.. positions.Reverse()] : [.. positions]));

    /// <summary>The visible way with the highest id.</summary>
    public SummonPointRouteData? GetRoute(int target) =>
        m_routes.Where(route => route.Target == target && !route.IsHide).MaxBy(static route => route.RouteId);

    public void SetHideRoute(int routeId, bool hide)
    {
        foreach (var route in m_routes)
            if (route.RouteId == routeId) route.IsHide = hide;
    }
}
