/*
 * Joins a mission's row with the player's status and an optional counter, and derives from them
 * the progress to show. MissionState holds these by mission id, links their counters and passes
 * newer values in through Update.
 */
namespace kvo.client.player;

/// <summary>The player's progress in one mission.</summary>
public sealed class MissionItemState(cMissionData? missionData)
{
    public cMissionData? MissionData => missionData;
    public int Status { get; set; }
    public MissionProgressCounter? Counter { get; set; }

    public int MissionId => missionData?.id ?? 0;
    public bool IsOfBeginnerPanel => missionData?.category == (int)eMissionType.BeginnerPanel;

    /// <summary>Whether the mission's reward can be received.</summary>
    public bool IsAchieved => Status == (int)MissionStatus.Achieved;
    public bool IsReceived => Status == (int)MissionStatus.Received;

    /// <summary>
    /// The player's progress, to compare with the mission's goal. Only the server decides whether it is achieved.
    /// </summary>
    public int Progress
    {
        get
        {
            if (missionData == null) return 0;
            // A linked counter takes precedence over the condition, even when it stands at 0.
            if (Counter != null) return Counter.Progress;

            int target = cDataUtl.ToInt(missionData.Target);
            // Target names what to look up: for QuestClear it is the quest, and 1 win or 20 wins
            // both give 1. Conditions that aren't listed give 0.
            return (MissionConditionType)missionData.Condition switch
            {
                MissionConditionType.QuestClear => QuestDataBase.Instance.GetRecord(target) is { wins: > 0 } ? 1 : 0,
                MissionConditionType.PlayerRank => UserData.Instance.Level,
                MissionConditionType.BomSkilLevel => UserData.Instance.GetMissionBomSkilLevel(target),
                MissionConditionType.JobSystemMaxLevel => UserData.Instance.GetMissionJobSystemMaxLevel(target),
                MissionConditionType.EndlessChallengeBestSubjugation => Status == (int)MissionStatus.InProgress ? 0 : 1,
                _ => 0,
            };
        }
    }

    /// <summary>
    /// The counter is taken over by reference, so MissionState must link its own counters again
    /// afterwards.
    /// </summary>
    public void Update(MissionItemState other) => (Status, Counter) = (other.Status, other.Counter);
}
