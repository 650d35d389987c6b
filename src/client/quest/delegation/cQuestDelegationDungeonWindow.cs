namespace kvo.client.quest;

/// <summary>Asks whether the units shall win a cave alone. They play it once at a time.</summary>
public sealed class cQuestDelegationDungeonWindow : DelegationWindow
{
    protected override int Runs => 1;

    public override void Setup(QuestData quest, Action<QuestData, int> decide)
    {
        base.Setup(quest, decide);
        ShowCosts(Math.Min(Runs, quest.MostRuns));
    }
}
