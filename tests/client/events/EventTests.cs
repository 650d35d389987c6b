/*
 * Tests which events are open, which shop and unit belong to them, and how a training event counts
 * ranks and currency. The constructor builds one small set of master tables for all tests, linked
 * by ids: events to shops, growth rows and quest chapters, shops to the wallet they take, and
 * training menus to their quest. It then initialises the shop and event databases. Each test adds
 * the player's side, such as quest results or wallets, and reads the outcome from EventDataBase.
 */
using kvo.client.tests.player;
using ServerData;

namespace kvo.client.tests.events;

public sealed class EventTests : PlayerTest
{
    /// <summary>
    /// Four events for four cases: Summer has no closing time, OldSummer is closed but has a side
    /// story, Gone is closed without one, and Training has its own event type.
    /// </summary>
    const int Summer = 1, OldSummer = 2, Gone = 3, Training = 4;

    public EventTests() : base(
        Table(MasterDataTables.FILE_NAME_EVENT_LIST_DATA, new cEventDataTable
        {
            table =
            [
                new() { id = Summer, chapter = 11, shop_id = 5 },
                new() { id = OldSummer, chapter = 12, shop_id = 6, close_time = "2023-01-01 00:00:00" },
                new() { id = Gone, chapter = 13, close_time = "2024-01-12 12:00:00" },
                new() { id = Training, chapter = 14, shop_id = 5, event_type = 3 },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_SUB_STORY_DATA,
            new cSubStoryDataTable
            {
                table =
                [
                    new() { event_id = OldSummer, chapter = 12, shop_id = 7 }, new() { event_id = 99, shop_id = 0 },
                ],
            }),
        Table(MasterDataTables.FILE_NAME_EVENT_CHARACTER_GROWTH_DATA, new EventCharacterGrowthDataTable
        {
            table =
            [
                new() { id = 1, event_id = OldSummer, card_id = 20, star_count = 3, category = "1" },
                new() { id = 2, event_id = OldSummer, card_id = 20, star_count = 9, category = "skin" },
                new() { id = 3, event_id = Gone, card_id = 30 },
                new() { id = 4, event_id = Training, card_id = 40 },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_SHOP_TAB,
            new cShopTabTable
            {
                table = [new() { id = 5, main_draw_wallet_category = "point", main_draw_wallet_name = "shell" }],
            }),
        Table(MasterDataTables.FILE_NAME_SHOP, new cShopDataTable
        {
            table =
            [
                new()
                {
                    // This item leads from Summer to its unit. Summer has no growth row, so the
                    // unit is looked for in tab 5 of the shop, where "unknown" is no card number
                    // and is passed over in favour of 40.
                    id = 1,
                    tab_category = 5,
                    price_category = "point",
                    price_name = "shell",
                    price = 10,
                    shopItems = new() { Rewards = [new cReward("unit", "unknown", 1), new cReward("unit", "40", 1)] },
                },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_WALLET_TEMPLATE,
            new cWalletTemplateTable { table = [new() { category = "point", name = "shell" }] }),
        Table(MasterDataTables.FILE_NAME_QUEST_DATA, new cQuestDataTable
        {
            table =
            [
                new() { id = 1, category = 4, chapter = 12 }, new() { id = 2, category = 4, chapter = 12 },
                new() { id = 3, category = 4, chapter = 14,
                    cleartable = new() { Rewards = [Brings("shell", 4), Brings("gold", 9), Brings("shell", 1)] } },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_TRAINING_MENU_DATA, new cTrainingEventMenuDataTable
        {
            table =
            [
                new() { id = 1, quest_id = 3, name = "no healing", rank = 2, sort = 2 },
                new() { id = 2, quest_id = 3, name = "no skills", rank = 5, sort = 1, premise_menu_id = 1,
                    training_id = 70 },
            ],
        }))
    {
        ShopDataBase.Instance.Init();
        Events.Init();
    }

    static EventDataBase Events => EventDataBase.Instance;

    [Fact]
    public void Events_end_unless_they_have_become_side_stories()
    {
        Assert.Equal([Summer, OldSummer, Training], Events.FindReleaseEventDataList().Select(static data => data.id));
        // A side story's shop comes before that of the event, so OldSummer gives 7 and not 6. Id
        // 99 exists only as a side story whose shop is 0, and 100 is unknown, which gives null.
        Assert.Equal((5, 7, 0, null),
            (Events.GetEventShopId(Summer), Events.GetEventShopId(OldSummer), Events.GetEventShopId(99),
            Events.GetEventShopId(100)));
        // Shop 0 stands in a side story too, but must not count as a shop.
        Assert.Equal((true, false, false),
            (Events.IsShopOfPermanentEvent(7), Events.IsShopOfPermanentEvent(5), Events.IsShopOfPermanentEvent(0)));
        // Summer gets its unit from the shop and OldSummer from its growth rows.
        Assert.Equal((40, 20, null),
            (Events.GetEventUnitId(Summer), Events.GetEventUnitId(OldSummer), Events.GetEventUnitId(100)));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void The_unit_of_a_side_story_can_grow_until_all_stars_are_won(int stars, bool canGrow)
    {
        // The two quests of chapter 12 bring 1 and stars - 1, which together make the number
        // given. The unit needs 3 stars, so 2 leave room to grow and 3 don't. The "skin" row with
        // its 9 stars must not raise that goal.
        QuestDataBase.Instance.Update(
            [new PlayerQuest { questId = 1, rank = 1 }, new PlayerQuest { questId = 2, rank = stars - 1 }]);
        Assert.Equal(canGrow, Events.IsEventGrowthTargetUnit(20));
        // Card 30 belongs to an event that is over, and 99 has no growth row.
        Assert.Equal((false, false), (Events.IsEventGrowthTargetUnit(30), Events.IsEventGrowthTargetUnit(99)));
    }

    /// <summary>
    /// Only an end with a full date counts. One with wildcards comes round again, and an empty one
    /// sets no end.
    /// </summary>
    [Theory]
    [InlineData("", "2099/01/01 05:00:00", true)]
    [InlineData("*/*/01", "*/*/31", false)]
    [InlineData("", "", false)]
    public void Only_a_festival_that_ends_for_good_holds_its_unit_back(string start, string end, bool isHeldBack)
    {
        var festival = Events.GetEventData(Training)!;
        (festival.open_time, festival.close_time) = (start, end);
        // The event is open in all three cases, so the different results below come from the kind
        // of end and not from an event that is closed.
        Assert.True(festival.IsReleased);
        Assert.Equal(isHeldBack, Events.IsEventGrowthTargetUnit(40));
    }

    [Fact]
    public void Training_menus_unlock_each_other_and_make_the_quest_harder()
    {
        var view = Events.GetTrainingEventDetailViewData(3);
        // The menus are ordered by sort and not by id. The first one needs menu 1, which isn't
        // cleared yet, so it is locked and names that menu. The other has no condition, hence the
        // empty text after the last space.
        Assert.Equal(["no skills True no healing", "no healing False "],
            view.Menus.Select(static menu => $"{menu.Name} {menu.Locked} {menu.UnlockDescription}"));
        // The quest brings 4 and 1 shells, which make 5. The 9 gold are left out, because the
        // event's shop tab takes shells. Without a quest record the best rank is 0.
        Assert.Equal((3, 5, 0), (view.QuestId, view.RewardEventPoint, view.MaxRank));

        QuestDataBase.Instance.Update(
            [new PlayerQuest { questId = 3, trainingEventBestRank = 2, trainingEventClearedMenuIds = [1] }]);
        // The view is fetched again to show the new quest record: menu 1 is now cleared, which
        // unlocks the first menu in the list.
        view = Events.GetTrainingEventDetailViewData(3);
        Assert.Equal((false, 2, 2),
            (view.Menus[0].Locked, view.MaxRank, Events.GetTrainingEventTotalMaxRank(Training)));

        // The ranks of the chosen menus are added up: 2 + 5 = 7.
        var battle = QuestDataBase.Instance.GetBattleDataFromId(3, [1, 2]);
        Assert.Equal((true, 7), (battle.IsTrainingEvent, battle.TrainingRank));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void The_training_event_shows_whether_its_currency_can_buy_something(int shells, bool canBuy)
    {
        // The only item costs 10 shells, so 9 are too few and exactly 10 are enough.
        cWalletManager.Instance.UpdateWalletData([new PlayerWallet("wallet.point.shell", shells)]);
        Assert.Equal(new TrainingEventContentViewData(shells, 0, canBuy, false, false),
            Events.GetTrainingEventContentViewData(Training));
    }

    static cProbabilityReward Brings(string wallet, int count) => new("point", wallet, count, 50, 0);
}
