namespace kvo.client.resources;

/// <summary>How a character's pictures lie, and what face it makes.</summary>
public sealed partial class GameDataFactory
{
    /// <summary>Without a row the picture lies in the middle, as large as it is.</summary>
    public void SetCharacterOffset(int resourceId, int skinType, cUnitOffsetDataTable.Type type, Placement place)
    {
        var offset = DataBaseManager.Instance.LoadFromCache<cUnitOffsetDataTable>("unit_offset_data.asset")?.GetData(resourceId, skinType)?.offset;
        if (offset == null) Log.Error($"id {resourceId} and skin_type {skinType} , offsetType {type} data is not found.");
        var data = type switch
        {
            cUnitOffsetDataTable.Type.Cutin => offset?.cutin,
            cUnitOffsetDataTable.Type.StandingPicture => offset?.stand,
            cUnitOffsetDataTable.Type.Gacha => offset?.gacha,
            cUnitOffsetDataTable.Type.StandingFullPicture => offset?.standFull,
            _ => null,
        } ?? new Vector2Data();
        place.LocalPosition = new Vector3(data.pos, 0f);
        place.LocalScale = new Vector3(data.scale, 1f);
    }

    /// <summary>An empty row for whoever says nothing.</summary>
    public cEmoteData GetEmoteData(int id)
    {
        if (DataBaseManager.Instance.LoadFromCache<cEmoteDataTable>("unit_emote_data.asset")?.GetData(id) is { } row) return row;

        Log.Error($"id is {id} emote data is not found");
        return new cEmoteData();
    }
}
