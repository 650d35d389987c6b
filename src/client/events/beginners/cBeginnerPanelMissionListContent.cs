using System.Globalization;

namespace kvo.client.events;

/// <summary>A mission on a beginner's panel.</summary>
public sealed class cBeginnerPanelMissionListContent : cMissionListContent
{
    /// <summary>Stands in place of the progress when the mission is done.</summary>
    [Template] TextLabel m_ProgressComplete = null!;

    protected override void DoSetup(cMissionUIData mission)
    {
        m_ProgressComplete.Object.IsActive = !mission.IsInProgress;
        m_ProgressCount.Object.IsActive = mission.IsInProgress;
    }

    /// <summary>The icon tells what it is.</summary>
    protected override string RewardText(IReadOnlyList<cReward> rewards) =>
        rewards.Count == 0 ? "" : rewards[^1].Count.ToString(CultureInfo.InvariantCulture);
}
