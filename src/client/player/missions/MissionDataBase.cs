/*
 * Looks up rows of the mission table and of the mission group table, and tells whether an event
 * has open missions or rewards waiting. Both event checks first find the group by event id, then
 * match missions against the group's own id.
 */
namespace kvo.client.player;

public sealed class MissionDataBase : Singleton<MissionDataBase>
{
    cMissionDataTable Missions => MasterData.Table<cMissionDataTable>(MasterDataTables.FILE_NAME_MISSION);
    cMissionCategoryCollectiveTable Collectives =>
        MasterData.Table<cMissionCategoryCollectiveTable>(MasterDataTables.FILE_NAME_MISSION_CATEGORY_COLLECTIVE);

    public cMissionData? GetData(int key) => Missions.GetData(key);
    public cMissionData[] GetArray() => Missions.table;
    /// <summary>
    /// Rows come in table order, not in the order of the ids; unknown or repeated ids add nothing.
    /// </summary>
    public cMissionData[] FindArray(IEnumerable<int> ids)
    {
        var wanted = ids.ToHashSet();
        return [.. Missions.table.Where(row => wanted.Contains(row.id))];
    }

    public cMissionCategoryCollectiveData? GetCategoryCollectiveData(int key) =>
        Array.Find(Collectives.table, row => row.id == key);
    public cMissionCategoryCollectiveData? GetCategoryCollectiveDataFromEventId(int eventId) =>
        Array.Find(Collectives.table, row => row.event_id == eventId);

    public bool IsReleasedEventMission(int eventId) =>
        GetCategoryCollectiveDataFromEventId(eventId) is { } collective
            && Array.Exists(Missions.table, row => row.IsMathCategoryCollective(collective.id) && row.IsReleased);

    /// <summary>
    /// Goes through the player's states instead of the table and ignores the mission's term, so an
    /// achieved mission still counts after its end.
    /// </summary>
    public bool CanReceiveEventMissionRewards(int eventId) =>
        GetCategoryCollectiveDataFromEventId(eventId) is { } collective
            && UserData.Instance.MissionState.MissionStates.Any(state => state.Status == (int)MissionStatus.Achieved
                && state.MissionData?.IsMathCategoryCollective(collective.id) == true);
}
