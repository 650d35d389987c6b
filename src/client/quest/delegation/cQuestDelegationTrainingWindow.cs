namespace kvo.client.quest;

/// <summary>Sends units into a training, with the highest rank that the player has beaten.</summary>
public sealed class cQuestDelegationTrainingWindow : cQuestDelegationWindow
{
    [Template] TextLabel m_subText = null!;

    public override void Setup(QuestData quest, Action<QuestData, int> decide)
    {
        base.Setup(quest, decide);
        m_subText.Text = cMessageExpand.GetText(eMessage.DELEGATE_TRAINING_SUB_TEXT);
    }

    protected override string StartText(string ticket, string cost) =>
        cMessageExpand.GetText(eMessage.DELEGATE_TRAINING_START_TEXT);
}
