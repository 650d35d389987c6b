namespace kvo.battle;

/// <summary>Questions about the map, which are answered by its layout and its entries.</summary>
public sealed partial class MapManager
{
    /// <summary>Pixels.</summary>
    public Vector2 GetMapSize() => Layout.MapSize;

    /// <summary>Converts a pixel of the ground picture to a place on the field.</summary>
    public Vector2 ConvertOriginalPosToOperatePos(Vector2 pixel) => Layout.ConvertOriginalPosToOperatePos(pixel);

    public Vector2 InversConvertOriginalPosToOperatePos(Vector2 place) =>
        Layout.InversConvertOriginalPosToOperatePos(place);

    public cMapRouteData? GetEnemyRoute(int routeId) => Layout.GetEnemyRoute(routeId);

    /// <summary>Shows or hides a thing on the map.</summary>
    public void SetEnablePlacementObject(int deployId, bool isEnabled) =>
        Layout.SetEnablePlacementObject(deployId, isEnabled);

    /// <summary>Opens a copy of an entry. Its times count from now on.</summary>
    public void AddOpenGroup(int entryId) => Entries.AddOpenGroup(entryId);

    /// <summary>Makes everybody who comes from this entry a slave of that enemy.</summary>
    public void SetGroupSlaveMasterAppIndex(int entryId, int appIndex) =>
        Entries.SetGroupSlaveMasterAppIndex(entryId, appIndex);

    /// <summary>Whether everybody has come.</summary>
    /// <param name="isCheckNoNeedFlag">Whether enemies that needn't be beaten are ignored.</param>
    public bool IsAllEventFinished(bool isCheckNoNeedFlag) => Entries.IsAllEventFinished(isCheckNoNeedFlag);

    public bool IsLastWave => Entries.IsLastWave;

    /// <summary>Opens the next wave. False when there is none.</summary>
    public bool CallNextGroup() => Entries.CallNextGroup();

    /// <summary>How many enemies of all open entries have to be beaten.</summary>
    public int GetTotalEnemyCount() => Entries.GetAppEnemyTotal();

    /// <summary>What has made the enemies of a battle without end stronger so far.</summary>
    public IReadOnlyDictionary<eBuffType, int> GetActivateBuffs() => Entries.ActivateBuffs;
}
