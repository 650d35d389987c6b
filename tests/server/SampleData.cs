/*
 * Holds master data in memory, so that server tests need no game files. The constructor fills a
 * dictionary from file name to table, either with objects or with JSON that is parsed at once.
 * With replaces a table before the server gets the data, and Table and Cards are the lookups
 * through which the server reads it. The tables refer to each other by ids and item names, so a
 * changed id has to be changed in each table that names it.
 */
using kvo.database;
using kvo.engine.formats;
using kvo.server.data;
using static kvo.database.MasterDataTables;

namespace kvo.server.tests;

/// <summary>Small tables with round numbers. Tests replace those that they are about.</summary>
sealed class SampleData : IMasterData
{
    /// <summary>The stones of a new player: half a million, and those of the tutorial's quests.</summary>
    public const int Stones = 500_050;

    /// <summary>
    /// The values are objects of different table types; Table casts them back, so a name has to be
    /// stored with the type that is asked for later.
    /// </summary>
    readonly Dictionary<string, object> m_tables = [];
    readonly Dictionary<string, cUnitCard[]> m_cards = new()
    {
        [DATA_FOLDER_CARD_UNIT] =
        [
            Card(1, rarity: 3, job: 101), Card(2, rarity: 2, job: 201), Card(6, rarity: 3, job: 101),
            Card(16, rarity: 3, job: 201), Card(17, rarity: 4, job: 101),
        ],
        [DATA_FOLDER_CARD_BOM] = [Card(201, rarity: 2, job: 0)],
    };

    public SampleData()
    {
        // The string under key 1 lists category, name and count, separated by semicolons. Its
        // 500000 free_coin are the larger part of Stones, so the two have to change together.
        Set(FILE_NAME_PROPERTY_SHEET, """
            {"m_propertyInt":[
                {"m_key":6,"m_value":100},{"m_key":13,"m_value":180},{"m_key":17,"m_value":50},
                {"m_key":18,"m_value":50},{"m_key":39,"m_value":4},{"m_key":46,"m_value":5},{"m_key":53,"m_value":16}],
             "m_propertyIntArray":[{"m_key":1,"m_value":[1,2]}],
             "m_propertyString":[
                 {"m_key":1,"m_value":"point free_coin 500000; point gold 3000; unit_exp firefly_s 5"}]}
            """, typeof(Property));
        // Wallets without a cap of their own get the 9,999,999 from the helper, well above the
        // 500,000 free_coin in the property sheet. A unit of firefly_s has 100 experience points,
        // as much as one level needs below.
        Set(FILE_NAME_WALLET_TEMPLATE, new cWalletTemplateTable
        {
            table =
            [
                Wallet("point", "gold", 100_000), Wallet("point", "free_coin"), Wallet("point", "paid_coin"),
                Wallet("point", "unit_pt"),
                Wallet("unit_exp", "firefly_s", exp: 100), Wallet("instant", "stamina", 999_999),
                Wallet("ticket", "quest_skip", 9999),
            ],
        });
        Set(FILE_NAME_RARITY_TABLE, new RarityTable
        {
            table =
            [
                new Rarity { id = 1, idName = "R", maxLevel = 25, unitPoint = 1 },
                new Rarity { id = 2, idName = "HR", maxLevel = 30, unitPoint = 3 },
                new Rarity { id = 3, idName = "SR", maxLevel = 35, unitPoint = 10 },
                new Rarity { id = 4, idName = "SSR", maxLevel = 40, unitPoint = 50 },
            ],
        });
        // The larger addition of 40 and the maxLevel of 40 for rarity 4 make 80, which is also the
        // number of entries in each unit experience table below.
        Set(FILE_NAME_UNIT_RANK_INFO,
            new cUnitRankInfoTable
            {
                table = [new() { rank = 1, addMaxLevel = 15 },
            new() { rank = 2, addMaxLevel = 40 }]
            });
        // Each level needs 100.
        Set(FILE_NAME_UNIT_EXP_TABLE, new UnitRarityExperienceTable
        {
            tables = [.. Enumerable.Range(1, 4)
                .Select(rarity => new ExpTableWithRarity { rarityId = rarity,
                table = [.. Enumerable.Range(0, 80).Select(level => (uint)level * 100)] })],
        });
        // The entries run from 0 to 9900 in steps of 100. The JSON has one "table" inside another
        // because the list sits in a nested object.
        Set(FILE_NAME_PLAYER_EXP_TABLE,
            "{\"table\":{\"table\":[" + string.Join(',', Enumerable.Range(0, 100).Select(rank => rank * 100)) + "]}}",
            typeof(PlayerRankExperienceTable));
        // The formulas count from rank 1: it has a stamina cap of 60 and a follow cap of 20, and
        // rank 100 has 258 and 218. The stamina arithmetic in StoreTests relies on the round 60.
        Set(FILE_NAME_PLAYER_RANK_INFO, new PlayerRankInfoTable
        {
            table = [.. Enumerable.Range(1, 100).Select(static rank => new PlayerRankInfo
            {
                staminaCap = (uint)(58 + 2 * rank),
                followCap = (uint)(18 + 2 * rank),
            })],
        });
        // Jobs 101 and 102 share a system_id and differ in their pattern, while 201 belongs to
        // another system. The cards above use only 101 and 201.
        Set(FILE_NAME_JOB_DATA_TABLE, new cJobDataTable
        {
            table = [new() { id = 101, system_id = 1, equipmentPattern = 1 },
                new() { id = 102, system_id = 1, equipmentPattern = 2 },
                new() { id = 201, system_id = 2, equipmentPattern = 1 }],
        });
        // The position in the array is the gear slot. Both items occur twice, so a full set takes
        // two pieces of each.
        Set(FILE_NAME_EQUIPMENT_RANK_PATTERN,
            new cEquipmentRankPatternTable
            {
                table =
                [
                    new() { id = 1, pattern = ["item.equip.11", "item.equip.12", "item.equip.12", "item.equip.11"] },
                ],
            });
        Set(FILE_NAME_EQUIPMENT_FILE, new cEquipmentTable
        {
            table =
            [
                new() { id = 11, item_id = "item.equip.11", smelting_cost_1 = "item.equip_shard.ore",
                    smelting_count_1 = 2 },
                new() { id = 12, item_id = "item.equip.12", smelting_cost_1 = "item.equip_shard.wood",
                    smelting_count_1 = 3 },
            ],
        });
        Set(FILE_NAME_CLASS_CHANGE_COST_TABLE,
            new ClassChangeCostTable
            {
                table = [new() { rarity = 3, times = 1, cost_num = 2000, cost_resource = "wallet.point.gold" }],
            });
        // Skill 1011 is the one that Card gives to every card. Its recipeId leads to the recipes
        // below: level 1 costs one feather and level 2 costs two, and with these two steps it
        // reaches its maxLevel of 3.
        Set(FILE_NAME_SKILL_DATA, new cSkillDataTable { table = [new() { id = 1011, maxLevel = 3, recipeId = 1 }] });
        Set(FILE_NAME_SKILL_RECIPE_DATA, new cSkillRecipeTable
        {
            table =
            [
                new() { id = 1,
                    recipes = [.. Enumerable.Range(1, 2).Select(static level => new RecipeSet
                    {
                        level = level,
                        recipe = [new RecipeBase { recipe = "wallet.material.feather", count = level }],
                    })] },
            ],
        });
        Set(FILE_NAME_ABILITY_ATTACH_DATA,
            new cAttachAbilityDataTable
            {
                table = [new() { id = 41 }, new() { id = 42 }, new() { id = 43, restrictionForClass = 2 }],
            });
        Set(FILE_NAME_QUEST_DATA, new cQuestDataTable
        {
            table =
            [
                new cQuestData
                {
                    // The two rewards of this quest, 20 and 30 free_coin, are the 50 that Stones
                    // has beyond the half million. The next quest needs this one and gives unit 6,
                    // which has to exist among the cards.
                    id = 10000, category = (int)eQuestCategory.StoryNormal, chapter = 10, playerExp = 40, unitExp = 70,
                    gold = 400, sortieCost = 10,
                    beginningRewardtable = new() { Rewards = [new cReward("point", "free_coin", 20)] },
                    highLevelRewardtable = new() { Rewards = [new cReward("point", "free_coin", 30)] },
                },
                new cQuestData
                {
                    id = 10001, category = (int)eQuestCategory.StoryNormal, chapter = 10, playerExp = 40, unitExp = 70,
                    gold = 400, sortieCost = 10, needQuestIndex = 10000,
                    beginningRewardtable = new() { Rewards = [new cReward("unit", "6", 1)] },
                },
            ],
        });
    }

    /// <summary>
    /// Changes this instance and returns it, so calls can be chained. It makes no copy: a server
    /// that already holds the instance would see the new table too.
    /// </summary>
    public SampleData With(string name, object table)
    {
        Set(name, table);
        return this;
    }

    /// <summary>
    /// T is the type that the JSON is read into. It has to be the one that Table is asked for under
    /// this name, or the cast there fails.
    /// </summary>
    public SampleData With<T>(string name, string json)
    {
        Set(name, json, typeof(T));
        return this;
    }

    /// <summary>
    /// A name without a table gives a new, empty one at each call, so a test needs to supply only
    /// what it is about. A table of another type throws an InvalidCastException.
    /// </summary>
    public T Table<T>(string name) where T : DataAsset, new() =>
        m_tables.TryGetValue(name, out object? table) ? (T)table : new T();

    /// <summary>
    /// Unlike Table, this throws for an unknown folder; only units and BOMs have cards.
    /// </summary>
    public IReadOnlyList<cUnitCard> Cards(string folder) => m_cards[folder];

    /// <summary>
    /// The indexer overwrites, where Add would throw for a name that the constructor has already
    /// set.
    /// </summary>
    void Set(string name, object table) => m_tables[name] = table;

    void Set(string name, string json, Type type) =>
        m_tables[name] = JsonMapper.Read(type, System.Text.Encoding.UTF8.GetBytes(json));

    static cUnitCard Card(int id, int rarity, int job) =>
        new() { id = id, rarityId = rarity, classId = job, skillId1 = 1011, skillId2 = 1011, subSkillSlot = 1 };

    static cWalletTemplate Wallet(string category, string name, int cap = 9_999_999, uint exp = 0) =>
        new() { category = category, name = name, val_cap = cap, exp_point = exp };
}
