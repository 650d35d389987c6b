namespace kvo.client.quest;

/// <summary>What stands beside a festival's background: its quests, and whatever else its kind needs.</summary>
public class QuestStatePageEventContent : Component
{
    /// <summary>How much lower the list ends where a festival shows below it how its unit grows.</summary>
    const float GrowthHeight = 96f;

    [Template] QuestViewController m_list = null!;

    public QuestViewController QuestViewController => m_list;

    public virtual void Setup(int eventId)
    {
        if (EventDataBase.Instance.GetEventData(eventId) is { } happening
            && EventDataBase.Instance.IsEventCharacterGrowth(happening))
            m_list.Place.Size -= new Vector2(0f, GrowthHeight);
    }
}
