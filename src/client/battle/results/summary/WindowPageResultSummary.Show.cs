using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The methods that the page's timeline calls, one after the other. They pause the timeline when the player has to see
/// or close something.
/// </summary>
public sealed partial class WindowPageResultSummary
{
    const float SkipSpeed = 100f;

    bool m_endItemAnim;

    public void ShowLevelupDialogEvent()
    {
        if (!UserData.Instance.IsLevelup) return;

        m_skipButton.Interactable = false;
        m_animation.Pause();
        WindowPlayerRankupPage.UpdateRank(
            CloseLevelupDialog, WindowPageController.ParentType.Result, CanvasOrder.TopPopup);
    }

    public void ShowReward() => (HasSkillRewards ? m_skillRewardRoot : m_rewardRoot).IsActive = true;

    /// <summary>Reveals one icon after the other: each starts the next one.</summary>
    public void ShowItemAnimation()
    {
        if (m_icons.Count == 0 || m_endItemAnim) return;

        m_animation.Pause();
        for (int i = 0; i < m_icons.Count - 1; i++) m_icons[i].CompleteAnimationAction = m_icons[i + 1].Play;
        m_icons[^1].CompleteAnimationAction = () =>
        {
            m_endItemAnim = true;
            m_animation.Play();
        };
        m_icons[0].Play();
    }

    public void ShowOtherDialog() => SceneChanger.Instance.StartInScene(ExecOtherDialog());

    public void OnSkipButton()
    {
        ShowReward();
        m_endItemAnim = true;
        foreach (var icon in m_icons) icon.Skip();
        m_animation.Speed = SkipSpeed;
        m_animation.Play();
    }

    void CloseLevelupDialog()
    {
        m_skipButton.Interactable = true;
        m_animation.Play();
    }

    IEnumerator ExecOtherDialog()
    {
        m_skipButton.Object.IsActive = false;
        try
        {
            yield return Celebration.Welcome(m_data.GetAllRewards().Select(static item =>
                (cWalletManager.Instance.CreateIconData(item), item.count)));
            yield return FestivalGrowth.Show(
                EventDataBase.Instance.FindEventData(QuestDataBase.Instance.GetDataFromId(m_data.Res.quest_id)),
                WindowPageController.ParentType.Result);
            yield return ResultFollow.Show();
            if (m_popupMessage is { } message) yield return ResultMessage.Show(message);
        }
        finally
        {
            // Also after an error, because there is no other way on.
            if (IsAlive) SetWaysOpen(true);
        }
    }
}
