using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.battle;

/// <summary>The same quest again: fought, or left to the units.</summary>
public sealed partial class WindowPageResult
{
    const string TicketCategory = "ticket", TicketName = "quest_skip";

    public static long TicketCount => cWalletManager.Instance.GetPossessCount(TicketCategory, TicketName);

    /// <param name="isStamina">The run costs what the quest costs.</param>
    public void Retry(bool isStamina)
    {
        var quest = QuestAgain.SelectedQuest;
        if (!QuestAgain.IsOpen(quest, CloseWithPage)
            || isStamina && !QuestAgain.CanPay(quest, times: 1, () => Retry(isStamina))) return;

        WindowPageManager.Instance.CreateWindowAsync<cResultRetryConfirm>(
            "UI/Result/Result_Confirm_Retry.prefab", page =>
        {
            page.Setup(quest, isStamina, GoBattle);
            OpenQuestion(page);
        }, ignoreIfStateChanged: true);
    }

    /// <summary>The opener's wish, the way home, is void now: the next battle ends with one of its own.</summary>
    public void GoBattle() => QuestAgain.Start(QuestAgain.SelectedQuest.Id, playStory: false, Object.Destroy);

    public void DelegateRetry() =>
        WindowPageManager.Instance.CreateWindowAsync<cResultDelegateConfirm>(
            "UI/Result/Result_Confirm_Delegate.prefab", page =>
        {
            page.Setup(ActDelegationStart);
            OpenQuestion(page);
        }, ignoreIfStateChanged: true);

    public void ActDelegationStart(int ticketUseCount) =>
        QuestDelegation.Begin(QuestAgain.SelectedQuest, ticketUseCount, m_data.FinishCallback, result =>
        {
            if (!IsAlive) return;

            // The page of the runs before would go on waiting below the new one, and lead home a second time.
            m_page?.Close();
            Setup(result, popupMessage: null);
        });

    void CloseWithPage()
    {
        m_page?.Close();
        OnClose();
    }

    static void OpenQuestion(WindowPage page) =>
        WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.PanelBack, ParentType.Result);
}
