namespace kvo.battle;

/// <summary>What others ask of the map: the answers come from its layout and its entries.</summary>
public sealed partial class MapManager
{
    /// <summary>Pixels.</summary>
    public Vector2 GetMapSize() => Layout.MapSize;

    /// <summary>From a pixel of the ground picture to a place of the field.</summary>
    public Vector2 ConvertOriginalPosToOperatePos(Vector2 pixel) => Layout.ConvertOriginalPosToOperatePos(pixel);

    public Vector2 InversConvertOriginalPosToOperatePos(Vector2 place) =>
        Layout.InversConvertOriginalPosToOperatePos(place);

    public cMapRouteData? GetEnemyRoute(int routeId) => Layout.GetEnemyRoute(routeId);

    /// <summary>Shows or hides a thing that stands around.</summary>
    public void SetEnablePlacementObject(int deployId, bool isEnabled) =>
        Layout.SetEnablePlacementObject(deployId, isEnabled);

    /// <summary>Opens a copy of an entry, whose times count from now on.</summary>
    public void AddOpenGroup(int entryId) => Entries.AddOpenGroup(entryId);

    /// <summary>Whoever comes from this entry from now on is a slave of that enemy.</summary>
    public void SetGroupSlaveMasterAppIndex(int entryId, int appIndex) =>
        Entries.SetGroupSlaveMasterAppIndex(entryId, appIndex);

    /// <summary>Everybody has come.</summary>
    /// <param name="isCheckNoNeedFlag">Except those who needn't be beaten.</param>
    public bool IsAllEventFinished(bool isCheckNoNeedFlag) => Entries.IsAllEventFinished(isCheckNoNeedFlag);

    /// <summary>Opens the next wave; false when there is none.</summary>
    public bool CallNextGroup() => Entries.CallNextGroup();

    /// <summary>How many must be beaten, as far as their entries are open.</summary>
    public int GetTotalEnemyCount() => Entries.GetAppEnemyTotal();

    /// <summary>What made the enemies of an endless quest stronger so far.</summary>
    public IReadOnlyDictionary<eBuffType, int> GetActivateBuffs() => Entries.ActivateBuffs;
}
