/*
 * Checks which quests are open, what they cost, and how chapters, stars and rare abilities are
 * counted. The constructor gives PlayerTest the tables, then sets the player's rank and quest
 * records and initialises the databases for events, terms and ability prizes; the tests ask
 * QuestDataBase afterwards. A quest's state combines its row with the player's record, so a
 * further call of Update changes the answers. Most expected lists depend on several rows together,
 * and a new quest row is likely to show up in more than one of them.
 */
using kvo.client.tests.player;
using ServerData;

namespace kvo.client.tests.quest;

/// <summary>It is Friday noon, and the player has rank 1.</summary>
public sealed class QuestTests : PlayerTest
{
    /// <summary>
    /// Chapter numbers as they stand in the quest rows. The chapter table lists the caves as 1003,
    /// so for that category the number of the chapter is 1000 higher than the one in its quests.
    /// </summary>
    const int Fire = 1, Caves = 3, Training = 6, OldSummer = 9;

    /// <summary>
    /// Quests 30 to 35 show how terms and weekdays interact. With an unknown term a quest is closed
    /// (30), unless unlockWeeks names today (31); index 5 is Friday, counted from Sunday as 0. A
    /// list with all seven days set doesn't open it (32). Without a term the weekdays have no
    /// effect, so 33 is open although it names Sunday alone. The weekend term runs from Friday
    /// 05:00 to Monday 05:00 and thus covers noon today (35).
    /// </summary>
    public QuestTests() : base(
        Ranks(0, 100),
        Settings((ExtraDefine.Int.Game_PlayerProp_FirstDiscountStaminaRate, 50)),
        Table(MasterDataTables.FILE_NAME_SUB_STORY_DATA,
            new cSubStoryDataTable { table = [new() { event_id = 1, chapter = OldSummer }] }),
        Table(MasterDataTables.FILE_NAME_EVENT_LIST_DATA,
            new cEventDataTable { table = [new() { id = 2, event_type = 3, chapter = Training }] }),
        Table(MasterDataTables.FILE_NAME_TERM_TEMPLATE, new cTermTemplateTable
        {
            templates =
            [
                new() { id = "monthly", termType = "every_month" },
                new() { id = "weekend", termType = "every_week", startDayOfWeek = 5, startTime = "05:00:00",
                    endDayOfWeek = 1, endTime = "05:00:00" },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_QUEST_CHAPTER_DATA, new cQuestChapterTable
        {
            table = [new() { id = 1003, quest_category = 8, sort_priority = 2 },
                new() { id = 2, quest_category = 1, sort_priority = 1 },
                new() { id = Fire, quest_category = 1, sort_priority = 1 }],
        }),
        Table(MasterDataTables.FILE_NAME_SUB_SKILL_PRIZE_TABLE, JsonMapper.Read<cSubSkillPrizeTableCollection>(
            """{"tables":[{"id":"a","prizes":[{"subSkillId":5,"limitation":1,"nextTableId":"b"}]},"""
                + """{"id":"b","prizes":[{"subSkillId":6,"limitation":1}]}]}""")),
        Table(MasterDataTables.FILE_NAME_QUEST_DATA, new cQuestDataTable
        {
            table =
            [
                new() { id = 1, category = 1, chapter = Fire, mana = 30 },
                new() { id = 2, category = 1, chapter = Fire, mana = 5, needRank = 1 },
                new() { id = 3, category = 1, chapter = Fire, needRank = 2 },
                new() { id = 4, category = 1, chapter = Fire, needQuestIndex = 1 },
                new() { id = 5, category = 1, chapter = Fire, needQuestIndex = 2 },
                new() { id = 10, questlimit_timing = "game_clear", questlimit_max_times = 1 },
                new() { id = 11, questlimit_timing = "game_try", questlimit_max_times = 3 },
                new() { id = 20, openTime = "2024-01-12 12:00:00" },
                new() { id = 21, closeTime = "2024-01-12 12:00:00" },
                new() { id = 22, closeTime = "2024-01-01 00:00:00", chapter = OldSummer },
                new() { id = 30, termId = "unknown" },
                new() { id = 31, termId = "unknown", unlockWeeks = [false, false, false, false, false, true, false] },
                new() { id = 32, termId = "unknown", unlockWeeks = [true, true, true, true, true, true, true] },
                new() { id = 33, unlockWeeks = [true, false, false, false, false, false, false] },
                new() { id = 34, termId = "monthly" }, // a kind that nobody knows
                new() { id = 35, termId = "weekend" },
                new() { id = 40, category = 8, chapter = Caves, mana = 30, consumption_category = "ticket",
                    consumption_name = "cave" },
                new() { id = 50, category = 7, subSkillPrizeTableId = "a" },
            ],
        }))
    {
        Player.SetExpData(new ExpModule());
        // Quest 1 is won, which unlocks quest 4. Quest 10 has used its one victory, and quest 11
        // two of its three tries.
        Quests.Update([new PlayerQuest { questId = 1, rank = 3, wins = 1, trys = 4 },
            new PlayerQuest { questId = 10, wins = 1 }, new PlayerQuest { questId = 11, trys = 2 }]);
        // These databases are initialised here, after the base constructor has received the
        // tables. Training chapters, terms and prize tables are looked up in them by the tests
        // below.
        EventDataBase.Instance.Init();
        TermDataBase.Instance.Init();
        SubSkillPrizeTableDataBase.Instance.Init();
    }

    static QuestDataBase Quests => QuestDataBase.Instance;

    /// <summary>
    /// The result is sorted by falling id. Missing are 3 (rank 2), 5 (quest 2 is not won), 10 (its
    /// limit is used up), 21, 30, 32 and 34. The opening time is inclusive and the closing time
    /// exclusive: at noon sharp 20 is open and 21 is closed. Quest 22 closed days ago but belongs
    /// to the chapter of a sub story, which keeps it available.
    /// </summary>
    [Fact]
    public void Quests_are_unlocked_by_rank_victories_limits_and_dates() =>
        Assert.Equal([50, 40, 35, 33, 31, 22, 20, 11, 4, 2, 1], Quests.GetAllUnlockedQuests()
            .Select(static quest => quest.Id));

    /// <summary>
    /// Quest 3 is listed though the rank is too low, and LacksRank marks it. Quest 5 stays out, as
    /// it lacks a victory and not a rank.
    /// </summary>
    [Fact]
    public void Lists_also_contain_quests_that_need_only_a_higher_rank()
    {
        Assert.Equal([4, 3, 2, 1], Quests.GetListedQuests(eQuestCategory.StoryNormal, Fire)
            .Select(static quest => quest.Id));
        Assert.Equal([3], Quests.GetListedQuests(eQuestCategory.StoryNormal, Fire)
            .Where(static quest => quest.LacksRank).Select(static quest => quest.Id));
    }

    /// <summary>
    /// The timing decides what is counted: "game_clear" takes victories (1 - 1 = 0), "game_try"
    /// takes tries (3 - 2 = 1). A quest without a limit has null, which is different from 0.
    /// </summary>
    [Theory]
    [InlineData(10, 0L)]
    [InlineData(11, 1L)]
    [InlineData(1, null)]
    public void A_quest_knows_how_often_it_can_still_be_tried(int quest, long? left) =>
        Assert.Equal(left, Quests.GetDataFromId(quest).TriesLeft);

    /// <summary>
    /// A story quest needs three stars and at least one victory. For the training chapter,
    /// recognised through its row in the event table, one victory is enough whatever the stars. The
    /// caves don't qualify even with three stars.
    /// </summary>
    [Theory]
    [InlineData(eQuestCategory.StoryNormal, Fire, 2, 1, false)]
    [InlineData(eQuestCategory.StoryNormal, Fire, 3, 1, true)]
    [InlineData(eQuestCategory.StoryNormal, Fire, 3, 0, false)] // its victories are counted anew
    [InlineData(eQuestCategory.Event, Training, 1, 1, true)]
    [InlineData(eQuestCategory.SpecialChallenge, Caves, 3, 1, false)]
    public void Quests_with_all_stars_and_won_trainings_can_be_left_to_the_units(
        eQuestCategory category, int chapter, int stars, int wins, bool isMastered) =>
        Assert.Equal(isMastered, new QuestData(
            new cQuestData { category = (int)category, chapter = chapter },
            new PlayerQuest { rank = stars, wins = wins }).IsMastered);

    /// <summary>
    /// The discount of 50 % holds for stamina and until the first victory; 5 becomes 2.5 and is cut
    /// to 2. Quest 40 is paid with tickets and keeps its full price. An unknown id gives a quest
    /// that costs 0 instead of null.
    /// </summary>
    [Theory]
    [InlineData(1, 30)]     // won before
    [InlineData(2, 2)]      // half of 5
    [InlineData(40, 30)]    // no stamina
    [InlineData(99, 0)]
    public void The_first_victory_costs_less_stamina(int quest, int cost) =>
        Assert.Equal(cost, Quests.GetDataFromId(quest).mana);

    [Fact]
    public void Chapters_have_an_order_quests_and_won_stars()
    {
        // Chapters are sorted by sort_priority and then by id, so 1 comes before 2 although its
        // row is the last.
        Assert.Equal([Fire, 2, 1003], Quests.GetQuestChapterData().Select(static row => row.id));
        // Chapter 2 has the same category but no quest in the table, and is left out.
        Assert.Equal([Fire], Quests.GetCategoryQuestChapterData(eQuestCategory.StoryNormal)
            .Select(static row => row.id));
        Assert.Equal([40], Quests.GetQuestFromChapter(eQuestCategory.SpecialChallenge, 1003)
            .Select(static quest => quest.Id));
        // An unknown chapter gives null here, not an empty list, so callers have to check.
        Assert.Null(Quests.GetDataListByChapter(77));

        // 3 and 2 of 15 stars. The locked quest is included.
        Quests.Update([new PlayerQuest { questId = 2, rank = 2 }]);
        // Five quests with three stars each make 15, and 5 of 15 is 33.3 %, cut to 33. Quest 1
        // keeps its record, as the update above names quest 2 alone.
        Assert.Equal(33, Quests.GetAchievementRateChapterNormal(eQuestCategory.StoryNormal, Fire));
        // A chapter without quests counts as 0 % and doesn't fail on a division by zero.
        Assert.Equal(0, Quests.GetAchievementRateChapterNormal(eQuestCategory.StoryNormal, 77));
    }

    /// <summary>
    /// TemporaryData is told about a quest before the battle and afterwards reports whether its
    /// unique ability has been won since. CheckQuestClear ends the announcement.
    /// </summary>
    [Fact]
    public void A_new_rare_ability_is_announced_once()
    {
        var memory = new SceneObject("TemporaryData").Add<TemporaryData>();
        // Must come before the victory is recorded, as the check compares with the state at this
        // moment.
        memory.SetQuest(Quests.GetDataFromId(50));
        Assert.False(memory.CheckAfterAcquiredUniqueSubSkill);

        // A victory without the ability leaves the story for the next one.
        Quests.Update([new PlayerQuest { questId = 50, wins = 1, rank = 3 }]);
        Assert.True(Quests.GetDataFromId(50).IsStoryNew);

        // Prize table "a" offers ability 5 once. Having one reaches that limit, which is why the
        // next table, "b", is returned further down.
        var won = new PlayerQuest { questId = 50, subskills = { [5] = 1 } };
        Quests.Update([won]);
        Assert.True(memory.CheckAfterAcquiredUniqueSubSkill);
        Assert.False(Quests.GetDataFromId(50).IsStoryNew);
        Assert.Equal("b", Quests.GetDataFromId(50).GetSubSkillPrizeTable(useNextTable: true)!.Id);

        // The player fights again before coming home, where abilities are announced.
        memory.SetQuest(Quests.GetDataFromId(50));
        // The ability is already owned when SetQuest runs this time, yet the pending announcement
        // must not get lost.
        Assert.True(memory.CheckAfterAcquiredUniqueSubSkill);

        // Without this call the next SetQuest would keep the announcement, as it did just above.
        memory.CheckQuestClear();
        memory.SetQuest(Quests.GetDataFromId(50));
        Assert.False(memory.CheckAfterAcquiredUniqueSubSkill);
    }

    /// <summary>
    /// Among endless quests the nearest closing date comes first, and quest 3, which has none,
    /// follows those with a date. The two others come last, in the order in which they were given.
    /// </summary>
    [Fact]
    public void Endless_battles_are_listed_before_other_bosses_and_those_that_close_soon_first()
    {
        var sorted = cQuestStatePageBossChallenge.SortQuestData(
            [Boss(50102), Boss(50101), Boss(3, "", isEndless: true), Boss(1, "2030-02-01 00:00:00", isEndless: true),
                Boss(2, "2030-01-10 00:00:00", isEndless: true)]);
        Assert.Equal([2, 1, 3, 50102, 50101], sorted.Select(static quest => quest.Id));

        static QuestData Boss(int id, string closeTime = "", bool isEndless = false) =>
            new(new cQuestData { id = id, closeTime = closeTime, isEndless = isEndless }, record: null);
    }
}
