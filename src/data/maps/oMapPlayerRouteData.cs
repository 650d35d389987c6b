namespace kvo.database;

/// <summary>A drawn way between two circles.</summary>
public sealed class oMapPlayerRouteData
{
    int m_routeId;
    int m_startPointId;
    int m_endPointId;
    List<Vector2> m_positions = []; // between the two

    public int RouteId => m_routeId;
    public int StartPointId => m_startPointId;
    public int EndPointId => m_endPointId;
    public IReadOnlyList<Vector2> Positions => m_positions;
}
