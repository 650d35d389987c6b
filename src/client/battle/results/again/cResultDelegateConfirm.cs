/*
 * Lets the player choose a number of runs and hands it to the callback given to Setup. The counter
 * and changes of stamina both lead to SetTicketCount, which keeps the chosen number, the button
 * and the displayed costs in step.
 */
namespace kvo.client.battle;

/// <summary>Asks how many times the units shall play the quest by themselves.</summary>
public sealed class cResultDelegateConfirm : WindowCreatePage
{
    [Template] TextLabel m_trialNum = null!;
    [Template] CostViewDiv m_stamina = null!;
    [Template] CostViewDiv m_ticket = null!;
    [Template] Button m_decideButton = null!;
    [Template] cCounter m_counter = null!;
    QuestData m_questData = null!;
    int m_ticketUseCount = 1;
    Action<int> m_delegateCallback = null!;

    public void Setup(Action<int> delegateCallback)
    {
        m_delegateCallback = delegateCallback;
        m_questData = QuestAgain.SelectedQuest;
        AddStartOpenFunction(() => UserData.Instance.SubScribe(_ =>
        {
            // The new runs are paid for while the window closes. It keeps their price then.
            if (!IsLeaving) SetTicketCount(m_ticketUseCount);
        }, this, UserData.Param.Stamina));
        m_counter.OnCountAction = SetTicketCount;
        // Zero can be chosen, but SetTicketCount then blocks the decide button with a message.
        m_counter.Setup(count: 1, min: 0, max: m_questData.MostRuns);
    }

    public void OnDecideButton()
    {
        m_delegateCallback(m_ticketUseCount);
        Close();
    }

    public void OnCancelButton() => Close();

    void SetTicketCount(int ticketNum)
    {
        m_ticketUseCount = ticketNum;
        m_decideButton.AllowUnless(ticketNum > 0 ? null : eMessage.QUEST_DELEGATE_CHOOSE);
        cTextUtl.SetText(m_trialNum, ticketNum);
        QuestAgain.ShowCost(m_stamina, m_questData, ticketNum);
        // One ticket pays for one run: with 10 tickets and 3 runs, the view gets 10 and 7.
        m_ticket.SetCost(QuestData.DelegationTickets, QuestData.DelegationTickets - ticketNum);
    }
}
