/*
 * Supplies a set of master data tables, with helpers for cards, buffs and classes, from which test
 * classes build their own content. A test passes Tables to the PlayerTest constructor and adds its
 * cards and any ability or token rows. The constants are the ids by which the tables refer to each
 * other, so a changed id has to change in every row that uses it. Expected values in the tests are
 * worked out from these numbers, and changing one here changes results there.
 */
using static kvo.client.tests.player.PlayerTest;

namespace kvo.client.tests.player;

/// <summary>Small tables with round numbers, so that results can be calculated by hand.</summary>
static class SmallWorld
{
    /// <summary>
    /// The m_id values in the JSON of the attribute table below.
    /// </summary>
    public const int Fire = 1, Water = 2;
    /// <summary>
    /// Row ids of the tribe table. An owl has ability 9, whose row isn't among Tables;
    /// TokenAndEnemyTests adds it.
    /// </summary>
    public const int Fox = 1, Owl = 2;
    /// <summary>
    /// These are values of system_id, the kind of a class, and not class ids: both guard classes
    /// share Guard.
    /// </summary>
    public const int Guard = 1, Archer = 2;

    /// <summary>The highest level is 50, and ten more for each class change.</summary>
    public const int R = 1, SR = 3;

    // The class of a guard at rank 0. The next id is that of rank 1.
    public const int GuardClass = 10, ArcherClass = 20;

    /// <summary>
    /// Builds new table objects at each access, so a test that alters a row doesn't affect the
    /// next. In the experience table the entry at index n is the total for level n + 1: 2450 points
    /// lie between 2400 and 2500, which is level 25. Rank 1 adds 10 to the highest level, so a card
    /// of rarity R goes from 50 to 60.
    /// </summary>
    public static IEnumerable<(string Path, DataAsset Data)> Tables =>
    [
        Table(MasterDataTables.FILE_NAME_RARITY_TABLE, new RarityTable
        {
            table =
            [
                new() { id = R, idName = "R", maxLevel = 50, exp = 100, expBonus = 10, skillLevelExp = 3,
                    costDownExp = 2, skillFirstRate = 50 },
                new() { id = 2, idName = "HR", maxLevel = 50 },
                new() { id = SR, idName = "SR", maxLevel = 50 },
                new() { id = 4, idName = "SSR", maxLevel = 90 },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_WALLET_RARITY, new RarityTable { table = [new() { id = 1, idName = "C1" }] }),
        Table(MasterDataTables.FILE_NAME_UNIT_RANK_INFO,
            new cUnitRankInfoTable { table = [new(), new() { rank = 1, addMaxLevel = 10 }] }),
        Table(MasterDataTables.FILE_NAME_UNIT_EXP_TABLE, new UnitRarityExperienceTable
        {
            // Each level needs a hundred more than the one before.
            tables = [.. ((int[])[R, 2, SR, 4])
                .Select(static rarity => new ExpTableWithRarity { rarityId = rarity,
                table = [.. Enumerable.Range(0, 100).Select(static level => (uint)level * 100)] })],
        }),
        Table(MasterDataTables.FILE_NAME_JOB_DATA_TABLE, new cJobDataTable
        {
            table =
            [
                Job(GuardClass, Guard), Job(GuardClass + 1, Guard),
                Job(ArcherClass, Archer),
            ],
        }),
        Table(MasterDataTables.FILE_NAME_TRIBE,
            new cTribeDataTable { table = [new() { id = Fox, tribe = "狐" },
            new() { id = Owl, tribe = "梟", ability = 9 }] }),
        Table(MasterDataTables.FILE_NAME_ATTRIBUTE_DATA, JsonMapper.Read<AttributeDataTable>(
            """{"m_table":[{"m_id":1,"m_attr_name":"火"},{"m_id":2,"m_attr_name":"水"}]}""")),
        Settings(
            (ExtraDefine.Int.Game_PlayerProp_BlockRange, 30), (ExtraDefine.Int.Game_PlayerProp_ReinforceUnitGold, 3),
            (ExtraDefine.Int.Game_PlayerProp_ReinforceAttributeBonus, 150),
            (ExtraDefine.Int.Game_UnitPrimalAbility_PersonalPointLimit, 5)),
    ];

    /// <summary>Creates a card with life 100 to 200 and power 10 to 110, and with all percentages at 100.</summary>
    public static cUnitCard Card(int id, int classId = GuardClass, int rarity = R, int tribe = Fox, int element = Fire,
        int[]? ability = null) => new()
        {
            id = id,
            charaName = $"No. {id}",
            nickname = "small",
            classId = classId,
            rarityId = rarity,
            mainTribe = tribe,
            element = element,
            resource = id,
            life = 100,
            power = 100,
            defense = 100,
            magicDefense = 100,
            cost = 3,
            drawSize = 100,
            ability = ability ?? [],
        };

    /// <summary>
    /// Makes a talent with one parameter that holds one number. Without any onWhom the buff has no
    /// further condition; otherwise the triggers narrow down who gets it within the range.
    /// </summary>
    public static cAbilityTalent Buff(eBuffType type, int value, TalentDefine.TriggerTiming timing,
        TalentDefine.RangeType range, params cAbilityTrigger[] onWhom) => new()
        {
            talentId = (int)type,
            param = [new() { num = [value] }],
            timing = (int)timing,
            range = (int)range,
            activeData = onWhom,
        };

    /// <summary>
    /// Cards multiply these values by percentages, which Card leaves at 100, so life runs from 100
    /// to 200 as written. The summon type follows from the kind: a guard stands near and any other
    /// kind far.
    /// </summary>
    static cJobData Job(int id, int systemId) => new()
    {
        id = id,
        name = $"class {id}",
        system_id = systemId,
        cost = 7,
        minLife = 100,
        maxLife = 200,
        minPower = 10,
        maxPower = 110,
        attackRange = 40,
        attackSpeed = 5,
        attackInterval = 60,
        blockNum = 1,
        moveSpeed = 20,
        equipmentPattern = 1,
        summonType = systemId == Guard ? eSummonPointType.Near : eSummonPointType.Far,
    };
}
