/*
 * Turns one story record into a finished banner. Setup does all the work once: it looks up the
 * event, adds up the stars and fills the labels. The page then reads EventDate and IsCompleted to
 * sort and filter its banners. Both the banner's own button and the outline popup end in
 * OnVisitButton, so Setup must run before either is used.
 */
namespace kvo.client.quest;

/// <summary>
/// An old festival: its picture, how many of its stars the player has, and the unit that can be won there.
/// </summary>
public sealed class SubStoryBanner : Component
{
    [Template] TextLabel m_title = null!;
    [Template] TextLabel starText = null!;
    [Template] TextLabel eventUnitNameText = null!;
    [Template] ImageView bannerImage = null!;
    cSubStoryData m_story = null!;
    cEventData? m_event;
    Action<cEventData> m_visit = null!;

    /// <summary>Whether the player has won everything there.</summary>
    public bool IsCompleted { get; private set; }
    public DateTime EventDate { get; private set; }

    public void Setup(cSubStoryData story, Action<cEventData> visit)
    {
        (m_story, m_visit) = (story, visit);
        m_event = EventDataBase.Instance.GetEventData(story.event_id);
        // A date that can't be parsed becomes year 1, which sorts as the oldest.
        EventDate = ClientTime.Parse(story.event_date) ?? DateTime.MinValue;
        m_title.Text = m_event?.name ?? "";
        if (m_event != null)
            cImageUtl.LoadStockOfImageSprite(bannerImage, $"Banner/{m_event.resource_id}/banner_subevent");

        // The event's chapter goes first; the story's own chapter serves only when the event isn't
        // found.
        var quests = QuestDataBase.Instance.GetDataListByChapter(m_event?.chapter ?? story.chapter) ?? [];
        int stars = quests.Sum(static quest => quest.Rank), most = quests.Count * cQuestData.MostStars;
        starText.Text = $"{stars} / {most}";
        // Without the check on most, a festival with no quests would count as completed at 0 / 0.
        IsCompleted = most > 0 && stars >= most;
        eventUnitNameText.Text = GetEventUnitName(story.event_id);
    }

    public void OnVisitButton()
    {
        if (m_event != null) m_visit(m_event);
    }

    public void OnOutlineButton() =>
        cPopupSubStoryOutline.Open(m_title.Text, bannerImage.Sprite, m_story.outline_text, OnVisitButton);

    static string GetEventUnitName(int eventId) =>
        EventDataBase.Instance.GetEventUnitId(eventId) is { } unit
        && GameDataFactory.Instance.GetUnitCard(unit, eBattleObjectType.Player) is { } card
            ? cMessageExpand.GetText(eMessage.QUEST_REWARD_EVENT_UNIT_TEXT, card.nickname, card.charaName)
            : "";
}
