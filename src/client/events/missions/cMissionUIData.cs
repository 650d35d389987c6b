namespace kvo.client.events;

/// <summary>A mission as a list shows it.</summary>
public sealed record cMissionUIData(cMissionData MissionData, int Progress, MissionStatus Status)
{
    public bool IsAchieved => Status == MissionStatus.Achieved;
    public bool IsInProgress => Status == MissionStatus.InProgress;

    /// <summary>All missions with the player's progress.</summary>
    public static IEnumerable<cMissionUIData> All()
    {
        var missions = UserData.Instance.MissionState;
        foreach (var row in MissionDataBase.Instance.GetArray())
        {
            var state = missions.GetMissionState(row.id);
            yield return new cMissionUIData(row, state?.Progress ?? 0, (MissionStatus)(state?.Status ?? 0));
        }
    }
}

/// <summary>The entry of a mission in a list.</summary>
public sealed class cMissionListNode(cMissionUIData mission, Vector2 size) : IRecycleScrollNode
{
    public cMissionUIData MissionData => mission;

    public Vector2 GetNodeSize() => size;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
