namespace kvo.battle;

/// <summary>The ground of a battle: how large it is, where its roads lead, and what stands around.</summary>
public sealed partial class MapLayoutController
{
    /// <summary>Pixels.</summary>
    public Vector2 MapSize => throw new NotImplementedException();
    public Vector2 ConvertOriginalPosToOperatePos(Vector2 pixel) => throw new NotImplementedException();
    public Vector2 InversConvertOriginalPosToOperatePos(Vector2 place) => throw new NotImplementedException();
    public cMapRouteData? GetEnemyRoute(int routeId) => throw new NotImplementedException();
    public void SetEnablePlacementObject(int deployId, bool isEnabled) => throw new NotImplementedException();
    public bool IsEnablePlacementObject(int deployId) => throw new NotImplementedException();
}
