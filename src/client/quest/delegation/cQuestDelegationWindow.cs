namespace kvo.client.quest;

/// <summary>Asks how many times the units shall play a quest alone.</summary>
public class cQuestDelegationWindow : DelegationWindow
{
    [Template] Slider m_slider = null!;
    [Template] TextLabel m_useTicket = null!;
    [Template] TextLabel m_usableTicket = null!;

    // At least one run is asked for, even if the player can't pay, so that a message can say what is missing.
    protected override int Runs => Math.Max(1, Value);

    int Value => (int)m_slider.Value;

    public override void Setup(QuestData quest, Action<QuestData, int> decide)
    {
        base.Setup(quest, decide);
        ShowLimit();
        if (!quest.IsConsumption)
            UserData.Instance.SubScribe(_ => ShowLimit(), this, UserData.Param.Stamina);
    }

    public void OnValueCount(int count) => m_slider.Value = Value + count;
    public void OnValueChange() => ShowRuns();

    void ShowLimit()
    {
        int limit = Quest.MostRuns;
        m_slider.Max = limit;
        m_slider.Min = Math.Min(1, limit);
        cTextUtl.SetText(m_usableTicket, limit);
        ShowRuns();
    }

    void ShowRuns()
    {
        cTextUtl.SetText(m_useTicket, Value);
        ShowCosts(Value);
    }
}
