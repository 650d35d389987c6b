/*
 * Pairs a mission's fixed data with a status and counter that can be replaced by newer ones.
 */
namespace kvo.client.events;

/// <summary>How far the player is with one mission.</summary>
public sealed class MissionItemState(cMissionData? missionData)
{
    public cMissionData? MissionData => missionData;
    public int Status { get; set; }
    public MissionProgressCounter? Counter { get; set; }

    /// <summary>
    /// 0 when there is no mission data.
    /// </summary>
    public int MissionId => missionData?.id ?? 0;
    public bool IsOfBeginnerPanel => missionData?.category == (int)eMissionType.BeginnerPanel;

    /// <summary>Its reward waits.</summary>
    public bool IsAchieved => Status == (int)MissionStatus.Achieved;
    public bool IsReceived => Status == (int)MissionStatus.Received;

    /// <summary>
    /// The ids aren't compared, so the caller must pass the same mission's state.
    /// </summary>
    public void Update(MissionItemState other) => (Status, Counter) = (other.Status, other.Counter);
}
