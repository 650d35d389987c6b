namespace kvo.client.player;

/// <summary>Units that grow with the stars of a festival's quests, step by step.</summary>
public sealed partial class EventDataBase
{
    /// <summary>The kinds of steps that stay available when a festival becomes permanent.</summary>
    static readonly string[] LastingKinds = ["1", "2", "3", "4"];

    public EventCharacterGrowthDataTable GetEventCharacterGrowthDataTable() => m_eventCharacterGrowth;

    public List<EventCharacterGrowthData> FindEventCharacterGrowthData(cEventData eventData) =>
        [.. m_eventCharacterGrowth.table.Where(row => row.event_id == eventData.id)];

    /// <summary>The steps with these ids, in order. Ids that don't exist are left out.</summary>
    public List<EventCharacterGrowthData> FindEventCharacterGrowthData(IEnumerable<int> characterGrowthIds) =>
        [.. characterGrowthIds.Select(m_eventCharacterGrowth.GetData).OfType<EventCharacterGrowthData>()];

    public bool IsEventCharacterGrowth(cEventData eventData) =>
        Array.Exists(m_eventCharacterGrowth.table, row => row.event_id == eventData.id);

    /// <summary>The units that can grow now: the first one of each open festival.</summary>
    public IEnumerable<int> FindReleaseEventCharacterGrowthTargetUnitIds() => FindReleaseEventDataList()
        .Select(data => Array.Find(m_eventCharacterGrowth.table, row => row.event_id == data.id))
        .OfType<EventCharacterGrowthData>().Select(static row => row.card_id);

    public bool IsEventUnitOfPermanentEvent(int unitId) =>
        Array.Find(m_eventCharacterGrowth.table, row => row.card_id == unitId) is { } row
        && IsPermanentEvent(row.event_id);

    /// <summary>
    /// Whether a unit still grows with its festival, so that it can't be raised in other ways. That ends with the
    /// festival; if it is permanent, it ends when all stars have been won. Festivals without an end and those that come
    /// again would hold their unit back for ever, so they don't.
    /// </summary>
    public bool IsEventGrowthTargetUnit(int unitCardId)
    {
        EventCharacterGrowthData[] steps = [.. m_eventCharacterGrowth.table.Where(row => row.card_id == unitCardId)
            .OrderByDescending(static row => row.star_count)];
        if (steps.Length == 0 || GetEventData(steps[0].event_id) is not { IsReleased: true } found) return false;
        if (!IsPermanentEvent(found.id)) return GameCalendar.IsLastEnd(found.close_time);

        return Array.Find(steps, static row => LastingKinds.Contains(row.category)) is { } last
            && QuestDataBase.Instance.CountStars(found.chapter) < last.star_count;
    }

    /// <summary>Why a unit can't eat fruits now: it awakens with its festival. Null for all other units.</summary>
    public eMessage? WhyNoFruit(int unitCardId) => !IsEventGrowthTargetUnit(unitCardId) ? null
        : IsEventUnitOfPermanentEvent(unitCardId) ? eMessage.UNIT_SUBSTORY_TARGET_NOT_USE_AWAKE_POINT
        : eMessage.UNIT_EVENT_TARGET_NOT_USE_AWAKE_POINT;
}
