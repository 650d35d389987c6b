namespace kvo.battle;

/// <summary>The ground of a battle: its size, its roads, and the things on it.</summary>
/// <remarks>
/// The files use pixels from the upper left corner of the ground picture, downwards. The field uses units of 100
/// pixels from the middle of the map, upwards.
/// </remarks>
public sealed class MapLayoutController
{
    /// <summary>Smaller grounds are enlarged to the size of the screen.</summary>
    const int MinWidth = 1280, MinHeight = 720;

    readonly StageFiles m_files;
    readonly int m_mapWidth, m_mapHeight;
    readonly List<cMapRouteData> m_routes = [];

    /// <summary>The things that are hidden at the moment.</summary>
    readonly List<int> m_hiddenObjects = [];

    public MapLayoutController(StageFiles files)
    {
        m_files = files;
        m_mapWidth = Math.Max(files.Layout.Width, MinWidth);
        m_mapHeight = Math.Max(files.Layout.Height, MinHeight);
        foreach (var route in files.Routes.Routes)
            m_routes.Add(
                new cMapRouteData(
                    route.RouteId, ConvertOriginalPosToOperatePos(route.OmenPos), [.. route.Points.Select(Convert)]));
        foreach (var mapObject in files.Objects.Objects)
            if (files.ObjectAdds.Additions.FirstOrDefault(addition => addition.DeployId == mapObject.DeployId)
                is { Enabled: false }) m_hiddenObjects.Add(mapObject.DeployId);
    }

    /// <summary>Pixels.</summary>
    public Vector2 MapSize => new(m_mapWidth, m_mapHeight);
    public MapCreateElement.MapSize MapSizeType => m_files.Layout.MapSize;

    /// <summary>The point that the player sees first: the middle, unless the stage names another one.</summary>
    public Vector2 StartViewPoint =>
        m_files.Locations.StartViewPoint == Vector2.Zero
            ? Vector2.Zero : ConvertOriginalPosToOperatePos(m_files.Locations.StartViewPoint);

    /// <summary>Converts a pixel of the ground picture to a place on the field.</summary>
    public Vector2 ConvertOriginalPosToOperatePos(Vector2 pixel) =>
        new(pixel.X / 100f - m_mapWidth / 200f, m_mapHeight / 200f - pixel.Y / 100f);

    public Vector2 InversConvertOriginalPosToOperatePos(Vector2 place) =>
        new((place.X + m_mapWidth / 200f) * 100f, (m_mapHeight / 200f - place.Y) * 100f);

    /// <summary>Converts a point of a way to field units.</summary>
    public cMapPointData1 Convert(oMapPointData1 point) =>
        new(ConvertOriginalPosToOperatePos(point.Pos), point.Tag, point.Warp, point.Wait, point.SpeedScale);

    public cMapRouteData? GetEnemyRoute(int routeId)
    {
        foreach (var route in m_routes)
            if (route.RouteId == routeId) return route;
        return null;
    }

    /// <summary>Shows or hides a thing on the map.</summary>
    public void SetEnablePlacementObject(int deployId, bool isEnabled)
    {
        m_hiddenObjects.Remove(deployId);
        if (!isEnabled) m_hiddenObjects.Add(deployId);
    }

    public bool IsEnablePlacementObject(int deployId) => !m_hiddenObjects.Contains(deployId);
}
