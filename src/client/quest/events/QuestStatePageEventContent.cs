namespace kvo.client.quest;

/// <summary>
/// Stands in front of a festival's background: its quests, and whatever else this kind of festival shows.
/// </summary>
public class QuestStatePageEventContent : Component
{
    /// <summary>How much shorter the list is when the growth of the festival's unit is shown below it.</summary>
    const float GrowthHeight = 96f;

    [Template] QuestViewController m_list = null!;

    public QuestViewController QuestViewController => m_list;

    public virtual void Setup(int eventId)
    {
        if (EventDataBase.Instance.GetEventData(eventId) is { } festival
            && EventDataBase.Instance.IsEventCharacterGrowth(festival))
            m_list.Place.Size -= new Vector2(0f, GrowthHeight);
    }
}
