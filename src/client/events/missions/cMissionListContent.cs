/*
 * Setup fills the cell from a list node and keeps the mission, which the two button handlers later
 * hand to the callbacks of the list's owner. The status decides which controls are seen: receive,
 * challenge, or the mark of a finished mission. Derived classes can replace the reward text or add
 * their own display in DoSetup, which runs last.
 */
namespace kvo.client.events;

/// <summary>A mission in a list: its goal, its reward, and the button that belongs to its state.</summary>
public class cMissionListContent : ScrollContentBase<cMissionListNode>
{
    [Template] TextLabel m_MissionName = null!;
    [Template] TextLabel m_Reward = null!;
    [Template] protected TextLabel m_ProgressCount = null!;
    [Template] Button m_RecieveButton = null!;
    [Template] SceneObject m_ChallengeButton = null!;
    [Template] SceneObject m_DisableCover = null!;
    [Template] SceneObject m_Achieved = null!;
    [Template] cIconBase m_IconBase = null!;
    [Template] Slider m_slider = null!;
    cMissionData m_mission = null!;

    public Action<int>? OnReceiveAction { get; set; }
    public Action<cMissionData>? OnChallengeAction { get; set; }

    public void Setup(cMissionListNode node)
    {
        var mission = node.MissionData;
        m_mission = mission.MissionData;
        m_MissionName.Text = m_mission.Text;
        // Missions share their counters, so the number may be higher than the goal.
        m_ProgressCount.Text = cMessageExpand.GetText(
            eMessage.MISSION_PROGRESS, Math.Min(mission.Progress, m_mission.Count), m_mission.Count);
        // The slider gets the uncapped progress: at 7 of 5 the label is given 5 and 5, the slider
        // 7 with a maximum of 5.
        m_slider.Max = m_mission.Count;
        m_slider.Value = mission.Progress;
        m_RecieveButton.Object.IsActive = mission.IsAchieved;
        // A mission without a transition has nowhere to lead, so it shows no button while in
        // progress.
        m_ChallengeButton.IsActive = mission.IsInProgress && m_mission.Transition != (int)TransitionCategory.None;
        m_Achieved.IsActive = m_DisableCover.IsActive = mission.Status == MissionStatus.Received;

        // Rewards without a category are dropped first, so text and icon agree; the icon is that
        // of the first one left.
        cReward[] rewards = [.. m_mission.Rewards.Where(static reward => !string.IsNullOrEmpty(reward.Category))];
        m_Reward.Text = RewardText(rewards);
        ShowIcon(rewards.FirstOrDefault());
        DoSetup(mission);
    }

    public void OnChallengeButton() => OnChallengeAction?.Invoke(m_mission);
    public void OnReciveButton() => OnReceiveAction?.Invoke(m_mission.id);

    protected virtual void DoSetup(cMissionUIData mission) { }

    protected virtual string RewardText(IReadOnlyList<cReward> rewards) =>
        cMessageExpand.GetText(eMessage.MISSION_REWARD, string.Join(",", rewards.Select(static reward =>
            cWalletManager.Instance.GetWalletName(reward.Category, reward.Name)
                + cMessageExpand.GetText(eMessage.CROSS_COUNT, reward.Count))));

    /// <summary>
    /// Without a reward or icon data the icon is hidden, so none remains from an earlier Setup.
    /// </summary>
    void ShowIcon(cReward? reward)
    {
        var icon = reward == null ? null : cWalletManager.Instance.CreateIconData(reward.Category, reward.Name);
        m_IconBase.Object.IsActive = icon != null;
        if (icon == null) return;

        m_IconBase.Setup(icon);
        m_IconBase.OnIconSelectAction = m_IconBase.OnIconLongSelectAction = static icon => icon.OpenSimpleDetailPage();
    }
}
