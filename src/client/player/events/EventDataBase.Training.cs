/*
 * Joins the event table with quests, shops, wallets, missions and training menus to work out what
 * the player sees of a training event. No result is stored here, so each call reflects the
 * player's present state. An event leads to its quests by chapter and to its currency by shop,
 * while a quest finds its event back by the same chapter. The two methods that return view data
 * gather the results of the smaller ones for a whole screen.
 */
namespace kvo.client.player;

/// <summary>Training events: quests that the player can make harder, to win points for a shop.</summary>
public sealed partial class EventDataBase
{
    /// <summary>
    /// An unknown id gives null, which fails the pattern, so the answer is false.
    /// </summary>
    public bool IsTrainingEvent(int eventId) => GetEventData(eventId) is { event_type: cEventData.TrainingEvent };
    public bool IsTrainingEventForChapter(int chapter) => m_eventDataTable.HasTraining(chapter);

    // The player's progress

    public int GetTrainingEventQuestMaxRank(int questId) =>
        QuestDataBase.Instance.GetDataFromId(questId).TrainingEventMaxRank;

    /// <summary>
    /// Adds up the best ranks over the quests of the event's chapter: ranks 3, 0 and 5 give 8.
    /// </summary>
    public int GetTrainingEventTotalMaxRank(int eventId) => GetEventData(eventId) is { } found
        ? QuestDataBase.Instance.GetQuestFromChapter(eQuestCategory.Event, found.chapter)
            .Sum(static quest => quest.TrainingEventMaxRank)
        : 0;

    /// <summary>How much of the currency of the event's shop the player has.</summary>
    public long GetEventPoint(int eventId) => ShopTabOf(GetEventData(eventId)) is { } tab
        ? cWalletManager.Instance.GetValue(tab.main_draw_wallet_category, tab.main_draw_wallet_name)
        : 0;

    /// <summary>
    /// A shop_id of 0 means no shop and ends the check before the shop is asked.
    /// </summary>
    public bool CanExchangeEventRewards(int eventId) =>
        GetEventData(eventId) is { shop_id: not 0 } found
            && ShopDataBase.Instance.GetTabTermShopData(found.shop_id).Any(static row => row.CanPurchase);

    /// <summary>How many points a victory brings, without those that depend on chance.</summary>
    public long GetClearRewardEventPoints(QuestData quest) => ShopTabOf(FindEventData(quest)) is { } tab
        ? quest.GetClearRewardArrays()
            .Where(reward => reward.IsCategoryItemMuch(tab.main_draw_wallet_category, tab.main_draw_wallet_name))
            .Sum(static reward => reward.Count)
        : 0;

    /// <summary>
    /// The arguments go by position and three of them are bool, so a swapped pair would still
    /// compile.
    /// </summary>
    public TrainingEventContentViewData GetTrainingEventContentViewData(int eventId) => new(
        GetEventPoint(eventId), GetTrainingEventTotalMaxRank(eventId), CanExchangeEventRewards(eventId),
        MissionDataBase.Instance.IsReleasedEventMission(eventId),
        MissionDataBase.Instance.CanReceiveEventMissionRewards(eventId));

    // Menus

    public IEnumerable<cTrainingEventMenuData> GetTrainingData(IEnumerable<int> ids) =>
        m_TrainingEventMenuTable.GetData(ids);

    /// <summary>
    /// Menus with an equal sort value keep the order of the table, because OrderBy is stable.
    /// </summary>
    public TrainingEventDetailViewData GetTrainingEventDetailViewData(int questId)
    {
        var quest = QuestDataBase.Instance.GetDataFromId(questId);
        return new(questId, quest.TrainingEventMaxRank, GetClearRewardEventPoints(quest),
        [
            .. m_TrainingEventMenuTable.GetMenuListData(questId).OrderBy(static menu => menu.sort)
            .Select(menu => new TrainingEventDetailViewData.Menu(
                menu.id, menu.rank, menu.type, IsLockedTrainingEventMenu(menu), menu.name, menu.description,
                GetTrainingEventMenuOpenTermsText(menu), menu.icon)),
        ]);
    }

    /// <summary>
    /// A premise of 0 leaves the menu open. A premise that is missing from the table counts as not
    /// beaten, so the menu stays locked.
    /// </summary>
    public bool IsLockedTrainingEventMenu(cTrainingEventMenuData menu) =>
        menu.premise_menu_id != 0 && !IsClearedTrainingEventMenu(menu.premise_menu_id);

    /// <summary>The name of the menu that has to be beaten first.</summary>
    public string GetTrainingEventMenuOpenTermsText(cTrainingEventMenuData menu) =>
        m_TrainingEventMenuTable.GetData(menu.premise_menu_id)?.name ?? "";

    /// <summary>
    /// Beaten menus are kept per quest, so the menu's row is needed first to find the quest.
    /// </summary>
    public bool IsClearedTrainingEventMenu(int menuId) =>
        m_TrainingEventMenuTable.GetData(menuId) is { } menu
            && QuestDataBase.Instance.GetDataFromId(menu.quest_id).TrainingEventClearedMenuIds.Contains(menuId);

    /// <summary>
    /// Null covers both an unknown event and one without a shop, and the callers turn it into 0
    /// points.
    /// </summary>
    static cShopTab? ShopTabOf(cEventData? data) =>
        data is { shop_id: not 0 } ? ShopDataBase.Instance.GetShopTabData(data.shop_id) : null;
}
