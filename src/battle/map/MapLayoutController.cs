namespace kvo.battle;

/// <summary>The ground of a battle: how large it is, where its roads lead, and what stands around.</summary>
/// <remarks>
/// The files count pixels from the upper left of the ground picture, downwards.
/// The field counts in units of 100 pixels from the middle of the map, upwards.
/// </remarks>
public sealed class MapLayoutController
{
    /// <summary>Smaller grounds are as large as the screen.</summary>
    const int MinWidth = 1280, MinHeight = 720;

    readonly StageFiles m_files;
    readonly int m_mapWidth, m_mapHeight;
    readonly List<cMapRouteData> m_routes = [];

    /// <summary>Things that can't be seen now.</summary>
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
        foreach (var thing in files.Objects.Objects)
            if (files.ObjectAdds.Additions.FirstOrDefault(addition => addition.DeployId == thing.DeployId)
                is { Enabled: false }) m_hiddenObjects.Add(thing.DeployId);
    }

    /// <summary>Pixels.</summary>
    public Vector2 MapSize => new(m_mapWidth, m_mapHeight);
    public MapCreateElement.MapSize MapSizeType => m_files.Layout.MapSize;

    /// <summary>Where players look first. A stage that doesn't say begins in the middle.</summary>
    public Vector2 StartViewPoint =>
        m_files.Locations.StartViewPoint == Vector2.Zero
            ? Vector2.Zero : ConvertOriginalPosToOperatePos(m_files.Locations.StartViewPoint);

    /// <summary>From a pixel of the ground picture to a place of the field.</summary>
    public Vector2 ConvertOriginalPosToOperatePos(Vector2 pixel) =>
        new(pixel.X / 100f - m_mapWidth / 200f, m_mapHeight / 200f - pixel.Y / 100f);

    public Vector2 InversConvertOriginalPosToOperatePos(Vector2 place) =>
        new((place.X + m_mapWidth / 200f) * 100f, (m_mapHeight / 200f - place.Y) * 100f);

    /// <summary>A point of a way as the field counts it.</summary>
    public cMapPointData1 Convert(oMapPointData1 point) =>
        new(ConvertOriginalPosToOperatePos(point.Pos), point.Tag, point.Warp, point.Wait, point.SpeedScale);

    public cMapRouteData? GetEnemyRoute(int routeId)
    {
        foreach (var route in m_routes)
            if (route.RouteId == routeId) return route;
        return null;
    }

    /// <summary>Shows or hides a thing that stands around.</summary>
    public void SetEnablePlacementObject(int deployId, bool isEnabled)
    {
        m_hiddenObjects.Remove(deployId);
        if (!isEnabled) m_hiddenObjects.Add(deployId);
    }

    public bool IsEnablePlacementObject(int deployId) => !m_hiddenObjects.Contains(deployId);
}
