namespace kvo.client.quest;

/// <summary>What stands beside a festival's background: its quests, and whatever else its kind needs.</summary>
public class QuestStatePageEventContent : Component
{
    [Template] QuestViewController m_list = null!;

    public QuestViewController QuestViewController => m_list;

    public virtual void Setup(int eventId) { }
}
