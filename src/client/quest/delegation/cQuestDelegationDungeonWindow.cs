namespace kvo.client.quest;

/// <summary>Sends units into a cave, once for each key.</summary>
public sealed class cQuestDelegationDungeonWindow : DelegationWindow
{
    protected override int Runs => 1;

    public override void Setup(QuestData quest, Action<QuestData, int> decide)
    {
        base.Setup(quest, decide);
        ShowCosts(Math.Min(Runs, quest.MostRuns));
    }
}
