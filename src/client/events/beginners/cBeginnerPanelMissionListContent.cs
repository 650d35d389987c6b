namespace kvo.client.events;

/// <summary>A mission of a panel for new players.</summary>
public sealed class cBeginnerPanelMissionListContent : cMissionListContent
{
    /// <summary>Shown in place of the progress when the mission is done.</summary>
    [Template] TextLabel m_ProgressComplete = null!;

    protected override void DoSetup(cMissionUIData mission)
    {
        m_ProgressComplete.Object.IsActive = !mission.IsInProgress;
        m_ProgressCount.Object.IsActive = mission.IsInProgress;
    }

    /// <summary>Only the number is written, because the icon shows what it is.</summary>
    protected override string RewardText(IReadOnlyList<cReward> rewards) =>
        rewards.Count == 0 ? "" : rewards[^1].Count.ToString();
}
