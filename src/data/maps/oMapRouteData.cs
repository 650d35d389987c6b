namespace kvo.database;

/// <summary>A road from the first point to the last.</summary>
public sealed class oMapRouteData
{
    int m_routeId;
    Vector2 m_omenPos;
    List<oMapPointData1> m_points = [];

    public int RouteId => m_routeId;
    public Vector2 OmenPos => m_omenPos;
    public IReadOnlyList<oMapPointData1> Points => m_points;
}
