namespace kvo.client.player;

/// <summary>All festivals. Some of them become permanent: they can be played as side stories.</summary>
public sealed partial class EventDataBase : TableSingleton<EventDataBase>
{
    cEventDataTable m_eventDataTable = new();
    cSubStoryDataTable m_subStoryDataTable = new();
    EventCharacterGrowthDataTable m_eventCharacterGrowth = new();
    cTrainingEventMenuDataTable m_TrainingEventMenuTable = new();

    public override void Init()
    {
        m_eventDataTable = MasterData.Table<cEventDataTable>(MasterDataTables.FILE_NAME_EVENT_LIST_DATA);
        m_subStoryDataTable = MasterData.Table<cSubStoryDataTable>(MasterDataTables.FILE_NAME_SUB_STORY_DATA);
        m_eventCharacterGrowth =
            MasterData.Table<EventCharacterGrowthDataTable>(MasterDataTables.FILE_NAME_EVENT_CHARACTER_GROWTH_DATA);
        m_TrainingEventMenuTable =
            MasterData.Table<cTrainingEventMenuDataTable>(MasterDataTables.FILE_NAME_TRAINING_MENU_DATA);
    }

    public cEventDataTable GetEventDataTable() => m_eventDataTable;
    public cSubStoryDataTable GetSubStoryDataTable() => m_subStoryDataTable;

    public cEventData? GetEventData(int eventId) => m_eventDataTable.GetData(eventId);
    public cEventData? FindEventData(QuestData quest) => FindEventData(data => data.chapter == quest.Chapter);
    public cEventData? FindEventData(Predicate<cEventData> match) => Array.Find(m_eventDataTable.table, match);
    public List<cEventData> FindReleaseEventDataList() =>
        [.. m_eventDataTable.table.Where(static data => data.IsReleased)];

    public bool IsPermanentEvent(int eventId) => m_subStoryDataTable.HasEvent(eventId);
    public bool IsChapterOfPermanentEvent(int chapter) => m_subStoryDataTable.HasChapter(chapter);

    /// <summary>
    /// Whether a shop belongs to a permanent festival. 0 means no shop, even if a side story has that number.
    /// </summary>
    public bool IsShopOfPermanentEvent(int shopTabId) =>
        shopTabId != 0 && Array.Exists(m_subStoryDataTable.table, story => story.shop_id == shopTabId);

    /// <summary>The shop of a festival. That of a side story may have moved to another number.</summary>
    public int? GetEventShopId(int eventId) =>
        Array.Find(m_subStoryDataTable.table, story => story.event_id == eventId)?.shop_id
        ?? GetEventData(eventId)?.shop_id;

    /// <summary>The unit that the festival is about: the one that grows, or else the first one in its shop.</summary>
    public int? GetEventUnitId(int eventId)
    {
        if (Array.Find(m_eventCharacterGrowth.table, row => row.event_id == eventId) is { } growth)
            return growth.card_id;
        if (GetEventShopId(eventId) is not { } shopId) return null;

        foreach (var reward in ShopDataBase.Instance.GetTabShopData(shopId)
            .SelectMany(static row => row.shopItems.Rewards))
            if (reward.Category == cWalletManager.WalletCategory_Unit && int.TryParse(reward.Name, out int unitId))
                return unitId;
        return null;
    }
}
