namespace kvo.client.battle;

/// <summary>Asks before a quest is played again, and says what it costs.</summary>
public sealed class cResultRetryConfirm : WindowCreatePage
{
    [Template] CostViewDiv m_staminaContent = null!;

    /// <summary>How often the quest can still be tried, where that has an end.</summary>
    [Template] CostViewDiv m_challengeContent = null!;
    Action m_decideCallback = null!;

    public void Setup(QuestData questData, bool useStamina, Action decideCallback)
    {
        m_decideCallback = decideCallback;
        // Without the change beside it, the player's stamina would look like the price of a quest that costs nothing.
        m_staminaContent.Object.IsActive = useStamina && questData.mana > 0;
        QuestAgain.ShowCost(m_staminaContent, questData, times: 1);
        m_challengeContent.Object.IsActive = questData.TriesLeft != null;
        if (questData.TriesLeft is { } tries) m_challengeContent.SetCost(tries, tries - 1);
    }

    public void OnDecideButton()
    {
        m_decideCallback();
        Close();
    }

    public void OnCancelButton() => Close();
}
