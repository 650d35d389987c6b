/*
 * Runs the client's data classes over the game's own tables from RealContent, which the
 * constructor hands to PlayerTest. Each test walks whole tables and names the offending row in its
 * message, so that a failure points to the content at fault. Most end by requiring that Complaints
 * is empty, after the last look-up has run. Grown, Rows, Ask and Complete are the shared steps:
 * create a unit at a level, fetch a table, read every property, and check a text.
 */
using System.Collections;
using kvo.server.players;
using ServerData;

namespace kvo.client.tests.player;

/// <summary>All units, enemies and items of the game itself can be created, named and shown.</summary>
public sealed class RealContentTests() : PlayerTest(RealContent.Assets)
{
    static GameDataFactory Factory => GameDataFactory.Instance;

    [Fact]
    public void Every_unit_grows_with_its_level_and_has_complete_texts()
    {
        Assert.NotEmpty(Factory.UnitCards);
        foreach (var card in Factory.UnitCards)
        {
            // The same card at two levels: life and power must both be strictly higher at 60 than
            // at 1.
            var young = Grown(card.id, 1);
            var old = Grown(card.id, 60);
            Assert.True(young.Life > 0 && old.Life > young.Life && old.Power > young.Power, card.charaName);
            Assert.True(young.GetSkill() != null, card.charaName);
            Complete(young.GetSkill()!.GetText(young.RarityData), card.charaName);
            foreach (var ability in young.GetAbilityList()) Complete(ability.GetText(young), card.charaName);
            Complete(young.JobText + young.TribeAbilityDesc, card.charaName);
        }
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// The support units and tokens come from their own tables, while the enemies are read as a set
    /// from a folder.
    /// </summary>
    [Fact]
    public void Every_support_unit_and_every_enemy_can_be_created()
    {
        foreach (var row in Factory.Tables.BomDataTable.table)
            Assert.True(Factory.CreateBomData(row.summonIndex) is { Life: > 0 }, row.name);
        // The expected life uses integer arithmetic, so a life of 33 at 150 percent is 4950 / 100
        // = 49. The factory has to round down in the same way.
        foreach (var (id,
            card) in DataBaseManager.Instance.LoadFromCacheSet<cEnemyData>(MasterDataTables.DATA_FOLDER_CARD_ENEMY))
            Assert.True(Factory.CreateEnemyData(id, 150)!.Life == card!.life * 150 / 100, card.charaName);
        // A row with summonIndex -1 takes its card from the unit that summons it. Without such a
        // unit CreateTokenData returns null, so these rows are left out.
        foreach (var row in Factory.Tables.TokenDataTable.table.Where(static row => row.summonIndex != -1))
            Assert.True(Factory.CreateTokenData(row.id, null) != null, row.name);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Every_reward_has_an_icon_and_a_name()
    {
        // Collects rewards from the tables of quests, missions, shop, login bonus, bingo, stories
        // and gacha. Gacha prizes have no cReward of their own, so one is made with count 1, which
        // also gets them past the filter on Count. Entries with count 0 are empty places and are
        // dropped, and DistinctBy checks each reward id once, however many tables give it.
        var rewards = ((IEnumerable<cReward>)
        [
            .. Rows<cQuestData>(MasterDataTables.FILE_NAME_QUEST_DATA)
                .SelectMany(
                    static quest => quest.beginningRewardtable.Rewards.Concat(quest.highLevelRewardtable.Rewards)),
            .. Rows<cQuestData>(MasterDataTables.FILE_NAME_QUEST_DATA)
                .SelectMany(static quest => quest.cleartable.Rewards.Concat(quest.droptable.Rewards)),
            .. Rows<cMissionData>(MasterDataTables.FILE_NAME_MISSION).SelectMany(static mission => mission.Rewards),
            .. Rows<cShopData>(MasterDataTables.FILE_NAME_SHOP).SelectMany(static goods => goods.shopItems.Rewards),
            .. Rows<cLoginBonusCellList>(MasterDataTables.FILE_NAME_LOGIN_BONUS_CELL)
                .SelectMany(static sheet => sheet.dayData).SelectMany(static day => day.rewards.Rewards),
            .. Rows<cBingoData>(MasterDataTables.FILE_NAME_BINGO_DATA)
                .SelectMany(static bingo => bingo.rewards.Rewards),
            .. Rows<UnitStoryData>(MasterDataTables.FILE_NAME_STORY_DATA_UNIT)
                .SelectMany(static story => story.rewardtable.Rewards),
            .. Rows<cGachaPrizeDataGroup>(MasterDataTables.FILE_NAME_GACHA_PRIZE_DATA)
                .SelectMany(static group => group.Prizes)
                .Select(static prize => new cReward(prize.prize_type, prize.prize_name, 1)),
            .. Rows<cGachaExtraPrizeDataGroup>(MasterDataTables.FILE_NAME_GACHA_EXTRA_PRIZE_DATA)
                .SelectMany(static group => group.Prizes)
                .Select(static prize => new cReward(prize.prize_type, prize.prize_name, 1)),
        ]).Where(static reward => reward.Count > 0).DistinctBy(static reward => reward.GetRid()).ToList();
        Assert.NotEmpty(rewards);
        foreach (var reward in rewards)
        {
            // The pattern fails for a null icon as well as for an empty name.
            Assert.True(cWalletManager.Instance.CreateIconData(reward) is { IconName.Length: > 0 }, reward.GetRid());
            Assert.True(cWalletManager.Instance.GetWalletName(reward.Category, reward.Name)?.Length > 0,
                reward.GetRid());
            // Going from reward to id and back through ItemData must lead to the same reward.
            Assert.True(reward.IsSame(new ItemData(reward.Id(), 1)), reward.GetRid());
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void All_look_ups_for_quests_units_and_stories_work_with_the_sample_game()
    {
        // These look-ups are filled here, before the first record is asked, because properties of
        // quests, units and stories may read them.
        EventDataBase.Instance.Init();
        TermDataBase.Instance.Init();
        SubSkillPrizeTableDataBase.Instance.Init();
        StoryDataBase.Instance.Init();
        // Gives the player one unit of each card. Instance ids count from 1, because 0 stands for
        // no unit.
        Player.SetUnitData(
            Factory.UnitCards.Select(static (card, i) => new PlayerUnit { invId = i + 1, cardId = card.id }));

        foreach (var quest in QuestDataBase.Instance.GetAllReleasedQuests()) Ask(quest);
        foreach (var card in Factory.UnitCards) Ask(new cIconKeysDataUnit(eIconType.Unit, Grown(card.id, 1), card.id));
        foreach (var unit in Player.GetAllPossUnitInvIds()) Ask(Factory.CreatePossUnitFromInvId(unit)!);
        foreach (var story in StoryDataBase.Instance.GetUnitStory())
        {
            Assert.True(story.GetTitle().Length > 0 && (!story.IsRequestItem || story.RequestItemName.Length > 0),
                $"story {story.id}");
            Ask(story);
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void The_stars_of_a_quest_still_count_after_its_last_try()
    {
        // The tries equal the quest's own maximum, so none is left, and yet its rank of 3 must
        // still count as three stars for the chapter.
        var limited = Rows<cQuestData>(MasterDataTables.FILE_NAME_QUEST_DATA)
            .First(static quest => quest.questlimit_timing == "game_try");
        QuestDataBase.Instance.Update(
            [new PlayerQuest { questId = limited.id, rank = 3, trys = (int)limited.questlimit_max_times }]);
        Assert.Equal(3, QuestDataBase.Instance.CountStars(limited.Chapter));
    }

    /// <summary>Reads all properties of a record, and all its lists.</summary>
    static void Ask(object record)
    {
        // Reading a property runs its getter, and the loop over a list runs iterators that would
        // otherwise stay unevaluated. An exception in either fails the test. GetValue passes no
        // index, so a record type with a public indexer can't be asked.
        foreach (var property in record.GetType().GetProperties())
            if (property.GetValue(record) is IEnumerable list) foreach (object? _ in list) { }
    }

    /// <summary>
    /// The name must belong to a table whose rows are TRow. A missing table ends in an exception
    /// here and not in an empty array, which would let a test pass without checking a row.
    /// </summary>
    static TRow[] Rows<TRow>(string name) where TRow : class =>
        DataBaseManager.Instance.LoadFromCache<DataTable<TRow>>(name)!.table;

    /// <summary>
    /// Level isn't set directly but follows from experience and rank. Both are derived from the
    /// wanted level, because class changes raise the highest level: experience for 60 alone
    /// wouldn't suffice where rank 0 ends at 50.
    /// </summary>
    static PlayerData Grown(int cardId, int level) => Factory.CreatePlayerData(new UnitBasisData(new PlayerUnit
    {
        cardId = cardId,
        totalExp = Factory.GetUnitExp(cardId, level, eBattleObjectType.Player),
        evoRank = Factory.GetUnitRank(cardId, level, eBattleObjectType.Player),
    }), isRental: false)!;

    /// <summary>
    /// Ability texts hold placeholders such as [NUM,0,0]. A bracket or brace that is left over
    /// means that one wasn't replaced.
    /// </summary>
    static void Complete(string text, string whose) =>
        Assert.False(text.Contains('[') || text.Contains('{'), $"{whose}: {text}");
}
