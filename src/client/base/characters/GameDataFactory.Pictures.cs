namespace kvo.client;

/// <summary>How the pictures of characters are placed, and which faces they make.</summary>
public sealed partial class GameDataFactory
{
    /// <summary>Reads how a picture is placed and scaled. Without a row it is neither moved nor scaled.</summary>
    public void SetCharacterOffset(int resourceId, int skinType, cUnitOffsetDataTable.Type type, Placement place)
    {
        var offset = DataBaseManager.Instance.LoadFromCache<cUnitOffsetDataTable>(
            "unit_offset_data.asset")?.GetData(resourceId, skinType)?.offset;
        if (offset == null)
            Log.Error($"id {resourceId} and skin_type {skinType} , offsetType {type} data is not found.");
        var data = type switch
        {
            cUnitOffsetDataTable.Type.Cutin => offset?.cutin,
            cUnitOffsetDataTable.Type.StandingPicture => offset?.stand,
            cUnitOffsetDataTable.Type.Gacha => offset?.gacha,
            cUnitOffsetDataTable.Type.StandingFullPicture => offset?.standFull,
            _ => null,
        } ?? new Vector2Data();
        place.LocalPosition = new Vector3(data.pos, 0f);
        place.LocalScale = new Vector3(data.scale, 0f);
    }

    /// <summary>
    /// Reads where a unit has one kind of marker. Without a row the marker stays where the template has it.
    /// </summary>
    public void SetUnitUIOffset(int unitId, cCharacterUIOffsetDataTable.Type type, Placement place) =>
        SetOffset(UnitOffsets.GetData(unitId, type), place);
    public void SetEnemyUIOffset(int enemyId, cCharacterUIOffsetDataTable.Type type, Placement place) =>
        SetOffset(EnemyOffsets.GetData(enemyId, type), place);
    public Vector3 GetUnitUIOffsetPosition(int unitId, cCharacterUIOffsetDataTable.Type type) =>
        UnitOffsets.GetOffsetPosition(unitId, type);
    public Vector3 GetEnemyUIOffsetPosition(int enemyId, cCharacterUIOffsetDataTable.Type type) =>
        EnemyOffsets.GetOffsetPosition(enemyId, type);

    /// <summary>The face that a character makes while speaking; an empty row when there is none.</summary>
    public cEmoteData GetEmoteData(int id)
    {
        if (DataBaseManager.Instance.LoadFromCache<cEmoteDataTable>("unit_emote_data.asset")?.GetData(id) is { } row)
            return row;

        Log.Error($"id is {id} emote data is not found");
        return new cEmoteData();
    }

    static cCharacterUIOffsetDataTable UnitOffsets =>
        MasterData.Table<cCharacterUIOffsetDataTable>(MasterDataTables.FILE_NAME_UNIT_UI_OFFSET_DATA);
    static cCharacterUIOffsetDataTable EnemyOffsets =>
        MasterData.Table<cCharacterUIOffsetDataTable>(MasterDataTables.FILE_NAME_ENEMY_UI_OFFSET_DATA);

    static void SetOffset(cCharacterUIOffsetData? row, Placement place)
    {
        if (row == null) return;

        place.LocalPosition = cCharacterUIOffsetDataTable.CreateSettingData(place.LocalPosition, row.baseData.pos);
        place.LocalAngles = cCharacterUIOffsetDataTable.CreateSettingData(place.LocalAngles, row.baseData.rot);
        place.LocalScale = cCharacterUIOffsetDataTable.CreateSettingData(place.LocalScale, row.baseData.scale);
    }
}
