/*
 * Gathers roads by layout, whereas waves belong to a stage; enemies name their road by RouteId.
 */
namespace kvo.database;

/// <summary>The roads of the enemies.</summary>
public sealed class oMapRouteContainerData : DataAsset
{
    int m_layoutId;
    List<oMapRouteData> m_routes = [];

    public int LayoutId => m_layoutId;
    public IReadOnlyList<oMapRouteData> Routes => m_routes;
}
