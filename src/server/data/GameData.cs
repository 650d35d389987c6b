/*
 * Reads the master data once, when the object is created, and then hands out the same table
 * instances to every caller. Cards are indexed by id from two folders, and the other tables are
 * fetched from the source by file name. JobOf and RarityOf combine these loaded tables to answer
 * questions about a card or a reward id. EnemiesOf works differently: it asks the source again at
 * each call, because the file name depends on the quest, so the source must stay usable after
 * construction.
 */
using kvo.database;
using static kvo.database.MasterDataTables;

namespace kvo.server.data;

/// <summary>The tables that the rules read, each under a name of its own.</summary>
public sealed class GameData(IMasterData source)
{
    /// <summary>
    /// ToDictionary throws if two cards in the folder share an id. World creates this object before
    /// it opens the store, so such data stops the start before any player is touched.
    /// </summary>
    readonly Dictionary<int, cUnitCard> m_units = source.Cards(DATA_FOLDER_CARD_UNIT).ToDictionary(card => card.id);
    /// <summary>
    /// A dictionary of its own lets a support unit have the same id as a unit: "unit.5" and "bom.5"
    /// lead to different cards.
    /// </summary>
    readonly Dictionary<int, cUnitCard> m_supportUnits = source.Cards(DATA_FOLDER_CARD_BOM)
        .ToDictionary(card => card.id);

    /// <summary>
    /// The indexer throws for an unknown id. RarityOf uses it that way, so a "unit." id must name
    /// an existing card, while JobOf takes the card itself.
    /// </summary>
    public IReadOnlyDictionary<int, cUnitCard> UnitCards => m_units;
    public IReadOnlyDictionary<int, cUnitCard> SupportUnitCards => m_supportUnits;

    /// <summary>
    /// The initializer runs once. With "=&gt;" instead, each access would ask the source again, and
    /// could get a new object each time if the table is missing.
    /// </summary>
    public Property Settings { get; } = source.Table<Property>(FILE_NAME_PROPERTY_SHEET);

    /// <summary>
    /// RarityOf asks this table first, then Items, then Equipment. An id that is in several of them
    /// gets its rarity from the first.
    /// </summary>
    public cWalletTemplateTable Wallets { get; } = source.Table<cWalletTemplateTable>(FILE_NAME_WALLET_TEMPLATE);
    public cItemTemplateTable Items { get; } = source.Table<cItemTemplateTable>(FILE_NAME_ITEM_TEMPLATE);
    public cEquipmentTable Equipment { get; } = source.Table<cEquipmentTable>(FILE_NAME_EQUIPMENT_FILE);
    public cEquipmentRankPatternTable EquipmentPatterns { get; } =
        source.Table<cEquipmentRankPatternTable>(FILE_NAME_EQUIPMENT_RANK_PATTERN);

    public RarityTable Rarities { get; } = source.Table<RarityTable>(FILE_NAME_RARITY_TABLE);
    /// <summary>
    /// RarityOf uses this table for each id that isn't exactly "unit" or "bom" with one part behind
    /// it. "unit.12" takes the rarityId of card 12 to Rarities, but an id of three parts comes
    /// here, and one that no table knows counts as rarity 1.
    /// </summary>
    public RarityTable GoodsRarities { get; } = source.Table<RarityTable>(FILE_NAME_WALLET_RARITY);
    public UnitRarityExperienceTable UnitExperience { get; } =
        source.Table<UnitRarityExperienceTable>(FILE_NAME_UNIT_EXP_TABLE);
    public cUnitRankInfoTable UnitRanks { get; } = source.Table<cUnitRankInfoTable>(FILE_NAME_UNIT_RANK_INFO);
    /// <summary>
    /// JobOf looks up a card's classId here and returns the system_id of the entry, or -1 if there
    /// is no entry.
    /// </summary>
    public cJobDataTable Jobs { get; } = source.Table<cJobDataTable>(FILE_NAME_JOB_DATA_TABLE);
    public ClassChangeCostTable ClassChangeCosts { get; } =
        source.Table<ClassChangeCostTable>(FILE_NAME_CLASS_CHANGE_COST_TABLE);
    public cUnitSkinTable Skins { get; } = source.Table<cUnitSkinTable>(FILE_NAME_UNIT_SKIN_DATA);
    public cSkillDataTable Skills { get; } = source.Table<cSkillDataTable>(FILE_NAME_SKILL_DATA);
    public cSkillRecipeTable SkillRecipes { get; } = source.Table<cSkillRecipeTable>(FILE_NAME_SKILL_RECIPE_DATA);
    public cAbilityDataTable Abilities { get; } = source.Table<cAbilityDataTable>(FILE_NAME_ABILITY_DATA);
    /// <summary>
    /// The type is the same as that of SkillRecipes, so only the file name tells them apart, and
    /// the compiler wouldn't notice a mix-up.
    /// </summary>
    public cSkillRecipeTable AbilityRecipes { get; } = source.Table<cSkillRecipeTable>(FILE_NAME_ABILITY_RECIPE_DATA);
    public cAttachAbilityDataTable AttachAbilities { get; } =
        source.Table<cAttachAbilityDataTable>(FILE_NAME_ABILITY_ATTACH_DATA);
    public cItemUnitAwakeTable AwakeItems { get; } = source.Table<cItemUnitAwakeTable>(FILE_NAME_ITEM_UNIT_AWAKE);

    public PlayerRankExperienceTable PlayerExperience { get; } =
        source.Table<PlayerRankExperienceTable>(FILE_NAME_PLAYER_EXP_TABLE);
    public PlayerRankInfoTable PlayerRanks { get; } = source.Table<PlayerRankInfoTable>(FILE_NAME_PLAYER_RANK_INFO);

    /// <summary>
    /// The mapDataIndex of a quest leads to its enemies: for 12, EnemiesOf loads "entries_12.asset"
    /// and adds up the deployments of its entries, so entries with 2 and 3 deployments give 5.
    /// </summary>
    public cQuestDataTable Quests { get; } = source.Table<cQuestDataTable>(FILE_NAME_QUEST_DATA);
    public cSubSkillPrizeTableCollection SubSkillPrizes { get; } =
        source.Table<cSubSkillPrizeTableCollection>(FILE_NAME_SUB_SKILL_PRIZE_TABLE);
    public cTrainingEventMenuDataTable TrainingMenus { get; } =
        source.Table<cTrainingEventMenuDataTable>(FILE_NAME_TRAINING_MENU_DATA);
    public cTermTemplateTable Terms { get; } = source.Table<cTermTemplateTable>(FILE_NAME_TERM_TEMPLATE);
    public cEventDataTable Events { get; } = source.Table<cEventDataTable>(FILE_NAME_EVENT_LIST_DATA);
    public cSubStoryDataTable SubStories { get; } = source.Table<cSubStoryDataTable>(FILE_NAME_SUB_STORY_DATA);
    public EventCharacterGrowthDataTable Growth { get; } =
        source.Table<EventCharacterGrowthDataTable>(FILE_NAME_EVENT_CHARACTER_GROWTH_DATA);

    public MainStoryDataTable MainStories { get; } = source.Table<MainStoryDataTable>(FILE_NAME_STORY_DATA_MAIN);
    public StoryDataTable EventStories { get; } = source.Table<StoryDataTable>(FILE_NAME_STORY_DATA_EVENT);
    public OtherStoryDataTable OtherStories { get; } = source.Table<OtherStoryDataTable>(FILE_NAME_STORY_DATA_OTHER);
    public UnitStoryDataTable UnitStories { get; } = source.Table<UnitStoryDataTable>(FILE_NAME_STORY_DATA_UNIT);

    public cGachaEnclosureDataTable Banners { get; } =
        source.Table<cGachaEnclosureDataTable>(FILE_NAME_GACHA_ENCLOSURE_DATA);
    public cGachaStepupDataTable BannerSteps { get; } =
        source.Table<cGachaStepupDataTable>(FILE_NAME_GACHA_STEPUP_DATA);
    public cGachaPrizeDataTable Prizes { get; } = source.Table<cGachaPrizeDataTable>(FILE_NAME_GACHA_PRIZE_DATA);
    public cGachaExtraPrizeDataTable ExtraPrizes { get; } =
        source.Table<cGachaExtraPrizeDataTable>(FILE_NAME_GACHA_EXTRA_PRIZE_DATA);

    public cShopDataTable Shop { get; } = source.Table<cShopDataTable>(FILE_NAME_SHOP);
    public cMissionDataTable Missions { get; } = source.Table<cMissionDataTable>(FILE_NAME_MISSION);
    public cLoginBonusTable LoginSheets { get; } = source.Table<cLoginBonusTable>(FILE_NAME_LOGIN_BONUS);
    public cLoginBonusCellTable LoginDays { get; } = source.Table<cLoginBonusCellTable>(FILE_NAME_LOGIN_BONUS_CELL);
    public cBingoTable Bingo { get; } = source.Table<cBingoTable>(FILE_NAME_BINGO_DATA);
    public cBingoLineTable BingoLines { get; } = source.Table<cBingoLineTable>(FILE_NAME_BINGO_LINE_DATA);
    public cSerialCodeCampaignDataTable SerialCodes { get; } =
        source.Table<cSerialCodeCampaignDataTable>(FILE_NAME_SERIAL_CODE_CAMPAIGN_DATA);

    /// <summary>
    /// The names of this group come from ServerTables, not from the statically imported
    /// MasterDataTables.
    /// </summary>
    public PrizeRateTable PrizeRates { get; } = source.Table<PrizeRateTable>(ServerTables.PRIZE_RATES);
    public LuckyPrizeTable LuckyPrizes { get; } = source.Table<LuckyPrizeTable>(ServerTables.LUCKY_PRIZES);
    public SubSkillWeightTable SubSkillWeights { get; } =
        source.Table<SubSkillWeightTable>(ServerTables.SUB_SKILL_WEIGHTS);
    public LootBoxTable LootBoxes { get; } = source.Table<LootBoxTable>(ServerTables.LOOT_BOXES);
    public SerialCodeTable SerialCodeWords { get; } = source.Table<SerialCodeTable>(ServerTables.SERIAL_CODES);

    /// <summary>The system id of a unit's class, which stays the same when the class changes; -1 for none.</summary>
    public int JobOf(cUnitCard card) => Jobs.GetData(card.classId)?.system_id ?? -1;

    /// <summary>Units and support units have other rarities than things.</summary>
    public Rarity RarityOf(string rid) => rid.Split('.') switch
    {
        ["unit", var card] => Rarities[UnitCards[int.Parse(card)].rarityId],
        ["bom", var card] => Rarities[SupportUnitCards[int.Parse(card)].rarityId],
        _ => GoodsRarities[Wallets.GetData(rid)?.rarity ?? Items.GetData(rid)?.rarity
            ?? Equipment.GetData(rid)?.rarity ?? 1],
    };

    /// <summary>The number of enemies in a quest.</summary>
    public int EnemiesOf(cQuestData quest) =>
        source.Table<oMapEntryContainerData>(
            $"entries_{quest.mapDataIndex}.asset").Entries.Sum(entry => entry.Deploy.Deployments.Count);
}
