namespace kvo.client.quest;

/// <summary>The quest screens of the home: so far only how others ask for them.</summary>
public abstract class QuestStateController : WindowStateController
{
    public sealed class StateCmd : WindowStateManager.SceneStateCmd
    {
        public StateCmd(int id, bool redirectToDeck) : base(eHomeStateData.Quest)
        {
            Id = id;
            RedirectToDeck = redirectToDeck;
        }

        public StateCmd(eQuestCategory questCategory) : base(eHomeStateData.Quest) => QuestCategory = questCategory;

        public int Id { get; }
        public bool RedirectToDeck { get; }
        public eQuestCategory QuestCategory { get; }
        public bool ShowDetail { get; set; }
    }
}
