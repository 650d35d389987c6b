/*
 * Describes the places of a layout; the ways refer to circles by StartPointId and EndPointId, not
 * by list position.
 */
namespace kvo.database;

/// <summary>Circles, the ways between them and the lamps. Places in pixels from the top left.</summary>
public sealed class oMapLocationData : DataAsset
{
    int m_layoutId;
    List<oMapSummonPointData> m_summonPoints = [];
    List<oMapPlayerRouteData> m_playerRoutes = [];
    Vector2[] m_corePos = [];
    Vector2 m_startViewPoint;
    /// <summary>
    /// X and W start at the lowest float, Y and Z at the highest, so the range limits nothing until
    /// it is set. A zero vector would shrink it to a point.
    /// </summary>
    Vector4 m_lockScrollRange = new(-float.MaxValue, float.MaxValue, float.MaxValue, -float.MaxValue);
    bool m_lockMapScroll;

    public int LayoutId => m_layoutId;
    public IReadOnlyList<oMapSummonPointData> SummonPoints => m_summonPoints;
    public IReadOnlyList<oMapPlayerRouteData> PlayerRoutes => m_playerRoutes;
    public Vector2[] CorePos => m_corePos;
    public Vector2 StartViewPoint => m_startViewPoint;
    public Vector4 LockScrollRange => m_lockScrollRange;
    public bool LockMapScroll => m_lockMapScroll;
}
