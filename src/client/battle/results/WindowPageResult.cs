using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.battle;

/// <summary>
/// Leads through everything after a run: the result page, the choice to play the quest again, and finally the callback
/// of whoever opened the results. It lives until then, and its pages close with it.
/// </summary>
public sealed partial class WindowPageResult : Component
{
    const string TemplatePath = "UI/Result/Result_Base.prefab";

    cResultData m_data = null!;
    WindowPage? m_page;

    /// <param name="popupMessage">Shown after everything else.</param>
    public static void OpenResult(cResultData data, eMessage? popupMessage) =>
        ResultAnimation.Load(TemplatePath, template =>
        {
            if (template != null)
                template.Copy(
                    SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main)).Get<WindowPageResult>()!.Setup(
                        data, popupMessage);
            else
            {
                // The server has stored the result already, so the player can go on without a page.
                cToastTypeExpand.SayNotLoaded();
                data.FinishCallback?.Invoke();
            }
        });

    public void Setup(cResultData data, eMessage? popupMessage)
    {
        m_data = data;
        ResultAnimation.Load(data.CallType.GetPrefabPath(), template =>
        {
            if (!IsAlive) return;

            if (template != null) Show(template, popupMessage);
            else
            {
                cToastTypeExpand.SayNotLoaded();
                OnClose();
            }
        });
    }

    /// <summary>Closes the results, whichever page is open, and goes on.</summary>
    public void OnClose()
    {
        if (Life.IsAlive(m_page)) m_page.Close();
        UserData.Instance.FriendState.ClearNotFollowingFriends();
        Object.Destroy();
        m_data.FinishCallback?.Invoke();
    }

    void Show(SceneObject template, eMessage? popupMessage)
    {
        switch (m_data.CallType)
        {
            case eResultPagePrefabData.Victory:
                template.Copy().Get<WindowPageResultVictory>()!.Setup(
                    showAnimation: true, () => ShowSummary(popupMessage));
                break;
            case eResultPagePrefabData.TrainingEventVictory:
                template.Copy().Get<WindowPageResultTrainingEventVictory>()!.Setup(() => ShowSummary(popupMessage));
                break;
            case eResultPagePrefabData.EndlessVictory:
                template.Copy().Get<WindowPageResultEndlessVictory>()!.Setup(
                    m_data.EndlessKillCount, m_data.EndlessMaxKillCount, popupMessage, OnClose);
                break;
            case eResultPagePrefabData.Defeat:
                var defeat = WindowPageManager.Instance.CopyWindow<WindowPageResultDefeat>(template);
                defeat.Setup(popupMessage, OnClose);
                Open(defeat, eVoiceType.Lose);
                break;
            case eResultPagePrefabData.Summary or eResultPagePrefabData.Delegate:
                var summary = WindowPageManager.Instance.CopyWindow<WindowPageResultSummary>(template);
                summary.Setup(m_data, popupMessage, OnClose);
                summary.SetupAgain(Retry, DelegateRetry);
                Open(summary, m_data.CallType == eResultPagePrefabData.Delegate ? null : BattleStars.IsMax
                    ? eVoiceType.Victory_1 : eVoiceType.Victory_2);
                break;
        }
    }

    void ShowSummary(eMessage? popupMessage)
    {
        m_data.ChangeType(eResultPagePrefabData.Summary);
        Setup(m_data, popupMessage);
    }

    void Open(WindowPage page, eVoiceType? voice)
    {
        m_page = page;
        if (voice is { } words) DeckDataUtil.PlayVoiceAtRandom(m_data.Deck, words, null);
        // These pages fill the screen, so nothing behind them needs to be dimmed.
        WindowPageManager.Instance.OpenPage(page, ParentType.Result);
    }
}
