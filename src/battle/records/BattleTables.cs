using static kvo.database.MasterDataTables;

namespace kvo.battle;

/// <summary>
/// All master data that battles and their records need. It is created once from the loaded tables and never changes,
/// so that several battles can share it. A table that the content lacks is empty.
/// </summary>
/// <param name="table">Finds a table by its name.</param>
/// <param name="cards">Finds all rows of a folder of cards by its name.</param>
[NotState]
public sealed partial class BattleTables(Func<string, object?> table, Func<string, IEnumerable<cCharacterBase?>> cards)
{
    readonly OrderedDictionary<int, cUnitCard> m_unitCards =
        WithFamilies(Cards<cUnitCard>(cards, DATA_FOLDER_CARD_UNIT));
    readonly OrderedDictionary<int, cUnitCard> m_bomCards = WithFamilies(Cards<cUnitCard>(cards, DATA_FOLDER_CARD_BOM));
    readonly OrderedDictionary<int, cEnemyData> m_enemyCards = Cards<cEnemyData>(cards, DATA_FOLDER_CARD_ENEMY);

    /// <summary>Tables without any content.</summary>
    public BattleTables() : this(static _ => null, static _ => []) { }

    /// <summary>The values that designers set.</summary>
    public Property Property { get; } = Table<Property>(table, FILE_NAME_PROPERTY_SHEET);

    // Characters
    public RarityTable RarityTable { get; } = Table<RarityTable>(table, FILE_NAME_RARITY_TABLE);
    public AttributeDataTable AttrTable { get; } = Table<AttributeDataTable>(table, FILE_NAME_ATTRIBUTE_DATA);
    public cTribeDataTable TribeTable { get; } = Table<cTribeDataTable>(table, FILE_NAME_TRIBE);
    public cJobDataTable JobDataTable { get; } = Table<cJobDataTable>(table, FILE_NAME_JOB_DATA_TABLE);
    public UnitRarityExperienceTable UnitExperience { get; } =
        Table<UnitRarityExperienceTable>(table, FILE_NAME_UNIT_EXP_TABLE);
    public cUnitRankInfoTable UnitRankInfoTable { get; } = Table<cUnitRankInfoTable>(table, FILE_NAME_UNIT_RANK_INFO);
    public cUnitSkinTable UnitSkinTable { get; } = Table<cUnitSkinTable>(table, FILE_NAME_UNIT_SKIN_DATA);
    public cTokenDataTable TokenDataTable { get; } = Table<cTokenDataTable>(table, FILE_NAME_TOKEN_DATA_TABLE);
    public BomDataTable BomDataTable { get; } = Table<BomDataTable>(table, FILE_NAME_BOM_DATA_TABLE);
    public cEnemySummonDataTable EnemySummonDataTable { get; } =
        Table<cEnemySummonDataTable>(table, FILE_NAME_ENEMY_SUMMON_DATA_TABLE);
    public cBattleMemberDataTable BattleMemberTable { get; } =
        Table<cBattleMemberDataTable>(table, FILE_NAME_BATTLE_MEMBER_DATA);
    public cBattleNPCDataTable BattleNPCTable { get; } = Table<cBattleNPCDataTable>(table, FILE_NAME_BATTLE_NPC_DATA);

    // Gear
    public cEquipmentTable EquipmentTable { get; } = Table<cEquipmentTable>(table, FILE_NAME_EQUIPMENT_FILE);
    public cEquipmentRankPatternTable EquipmentRankPatternTable { get; } =
        Table<cEquipmentRankPatternTable>(table, FILE_NAME_EQUIPMENT_RANK_PATTERN);
    public cEquipmentCostExpTable EquipmentCostExpTable { get; } =
        Table<cEquipmentCostExpTable>(table, FILE_NAME_EQUIPMENT_COST_EXP_TABLE);

    // Effects and abilities
    public cMissileDataTable MissileInfoTable { get; } = Table<cMissileDataTable>(table, FILE_NAME_MISSILE);
    public cEffectDataTable EffectInfoTable { get; } = Table<cEffectDataTable>(table, FILE_NAME_EFFECT);
    public cMotionDataTable MotionTable { get; } = Table<cMotionDataTable>(table, FILE_NAME_MOTION_DATA);
    public cDamageFieldDataTable DamageFieldTable { get; } =
        Table<cDamageFieldDataTable>(table, FILE_NAME_DAMAGE_FIELD);

    /// <summary>The order in which an attack chooses its targets.</summary>
    public cSortConfigTable SortConfigTable { get; } = Table<cSortConfigTable>(table, FILE_NAME_SORT_CONFIG_DATA);

    // Stages
    /// <summary>What circles do to those who stand on them.</summary>
    public cAbilityDataTable SummonPointTable { get; } = Table<cAbilityDataTable>(table, FILE_NAME_SUMMON_POINT_DATA);
    public cAbilityDataTable BattleEventTable { get; } = Table<cAbilityDataTable>(table, FILE_NAME_BATTLE_EVENT);

    /// <summary>The abilities of quests, and the training that the player can choose for some of them.</summary>
    public cQuestTrainingDataTable QuestTrainingTable { get; } =
        Table<cQuestTrainingDataTable>(table, FILE_NAME_QUEST_TRAINING_DATA);
    public cTrainingEventMenuDataTable TrainingMenuTable { get; } =
        Table<cTrainingEventMenuDataTable>(table, FILE_NAME_TRAINING_MENU_DATA);
    public cWeatherDataTable WeatherTable { get; } = Table<cWeatherDataTable>(table, FILE_NAME_WEATHER_DATA);

    public AbilityTables Abilities { get; } = new(
        Table<cAbilityDataTable>(table, FILE_NAME_ABILITY_DATA),
        Table<cAbilityDataTable>(table, FILE_NAME_ABILITY_PRAY_DATA),
        Table<cAbilityDataTable>(table, FILE_NAME_ABILITY_EXTRA_DATA),
        Table<cAttachAbilityDataTable>(table, FILE_NAME_ABILITY_ATTACH_DATA),
        Table<cSkillRecipeTable>(table, FILE_NAME_ABILITY_RECIPE_DATA));

    public SkillDataBase Skills { get; } = new(
        Table<cSkillDataTable>(table, FILE_NAME_SKILL_DATA),
        Table<cSkillRecipeTable>(table, FILE_NAME_SKILL_RECIPE_DATA));

    public SpecialActionDatabase SpecialActions { get; } = new(
        Table<cSpecialActionDataTable>(table, FILE_NAME_SPECIAL_ACTION_DATA),
        Table<cSpecialActionGroupDataTable>(table, FILE_NAME_SPECIAL_ACTION_GROUP_DATA),
        Table<cMissileDataTable>(table, FILE_NAME_SPECIAL_MISSILE_DATA),
        Table<cAbilityDataTable>(table, FILE_NAME_SPECIAL_ABILITY_DATA),
        Table<cSpecialAttackDataTable>(table, FILE_NAME_SPECIAL_ATTACK_DATA));

    public EndlessChallengeBuffDataBase EndlessChallengeBuffs { get; } = new(
        Table<cEndlessChallengeBuffDataTable>(table, FILE_NAME_ENDLESS_CHALLENGE_BUFF_DATA));

    /// <summary>In the order in which they were loaded.</summary>
    public IEnumerable<cUnitCard> UnitCards => m_unitCards.Values;

    /// <summary>The card of a unit or support unit; null for all others.</summary>
    public cUnitCard? GetUnitCard(int unitId, eBattleObjectType type) => type switch
    {
        eBattleObjectType.Player => m_unitCards.GetValueOrDefault(unitId),
        eBattleObjectType.Bom => m_bomCards.GetValueOrDefault(unitId),
        _ => null,
    };

    public cEnemyData? GetEnemyData(int id) => m_enemyCards.GetValueOrDefault(id);
    public int GetDefineData(ExtraDefine.Int key) => Property.GetData(key);

    static T Table<T>(Func<string, object?> table, string name) where T : class, new() => table(name) as T ?? new T();

    static OrderedDictionary<int, T> Cards<T>(Func<string, IEnumerable<cCharacterBase?>> cards, string folder)
        where T : cCharacterBase
    {
        var byId = new OrderedDictionary<int, T>();
        foreach (var card in cards(folder).OfType<T>()) byId[card.id] = card;
        return byId;
    }

    /// <summary>Gives every card a family. One that names none is a family by itself.</summary>
    static OrderedDictionary<int, cUnitCard> WithFamilies(OrderedDictionary<int, cUnitCard> cards)
    {
        foreach (var card in cards.Values)
            if (card.familyId == 0) card.familyId = card.id;
        return cards;
    }
}
