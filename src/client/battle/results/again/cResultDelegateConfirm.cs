using System.Globalization;

namespace kvo.client.battle;

/// <summary>Asks how many times the units shall play the quest by themselves.</summary>
public sealed class cResultDelegateConfirm : WindowCreatePage
{
    [Template] TextLabel m_trialNum = null!;
    [Template] TextLabel m_staminaLeft = null!;
    [Template] TextLabel m_staminaRight = null!;
    [Template] TextLabel m_ticketLeft = null!;
    [Template] TextLabel m_ticketRight = null!;
    [Template] Button m_decideButton = null!;
    [Template] cCounter m_counter = null!;
    QuestData m_questData = null!;
    int m_ticketUseCount = 1;
    Action<int> m_delegateCallback = null!;

    public void Setup(Action<int> delegateCallback)
    {
        m_delegateCallback = delegateCallback;
        m_questData = QuestAgain.SelectedQuest;
        AddStartOpenFunction(
            () => UserData.Instance.SubScribe(_ => SetTicketCount(m_ticketUseCount), this, UserData.Param.Stamina));
        long affordable = m_questData.mana == 0 ? 0 : QuestAgain.GetFunds(m_questData) / m_questData.mana;
        m_counter.OnCountAction = SetTicketCount;
        m_counter.Setup(count: 1, min: 0, max: (int)Math.Min(affordable, WindowPageResult.TicketCount));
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
        m_decideButton.Interactable = ticketNum > 0;
        m_trialNum.Text = Text(ticketNum);
        ShowChange(m_staminaLeft, m_staminaRight, QuestAgain.GetFunds(m_questData), (long)m_questData.mana * ticketNum);
        ShowChange(m_ticketLeft, m_ticketRight, WindowPageResult.TicketCount, ticketNum);
    }

    static void ShowChange(TextLabel left, TextLabel right, long now, long cost)
    {
        left.Text = Text(now);
        right.Text = Text(Math.Max(0, now - cost));
    }

    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
