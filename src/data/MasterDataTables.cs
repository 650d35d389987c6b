/*
 * Says which class each master-data asset fills, and sorts the assets by the moment they are
 * loaded. Each entry pairs a name with a class, and the name is what tells tables apart, because
 * several share a class: cAbilityDataTable stands in six entries of Preloaded. All joins Preloaded
 * and OnDemand, so a table belongs in exactly one of these two; Concat doesn't remove duplicates,
 * and a name in both would come up twice. BeforeTitle is left out of All because Preloaded repeats
 * its entries, and CardFolders because its entries name folders instead of single tables.
 */
namespace kvo.database;

/// <summary>All assets of the master data: their names, their classes, and when the game loads them.</summary>
public static partial class MasterDataTables
{
    /// <summary>
    /// The top of the folder path for master data. The names in the lists below don't contain it,
    /// so code that builds a path from an entry has to put the folders in front itself.
    /// </summary>
    public const string MASTER_DATA_FOLDER = "MasterData";

    /// <summary>The folder of the tables, below the one above.</summary>
    public const string DATA_FOLDER = "Data";

    /// <summary>
    /// The three card folders serve as names in CardFolders, where an entry's Name means a folder
    /// and its Type the class of each asset inside. They must therefore match the folders' real
    /// names, and a new kind of card needs both a constant here and an entry there. Since All
    /// doesn't include CardFolders, code that goes through All never meets the cards and has to
    /// handle this list separately.
    /// </summary>
    public const string DATA_FOLDER_CARD_UNIT = "UnitCard";
    /// <summary>
    /// Filled into cUnitCard just like the folder above, so the class of a loaded card doesn't tell
    /// which of the two folders it came from.
    /// </summary>
    public const string DATA_FOLDER_CARD_BOM = "BomCard";
    /// <summary>
    /// The one card folder with a class of its own, cEnemyData. CardFolders puts it last, after
    /// both folders of cUnitCard.
    /// </summary>
    public const string DATA_FOLDER_CARD_ENEMY = "EnemyData";

    /// <summary>The tables that the title screen needs. Both are loaded once more with all the others.</summary>
    public static readonly IReadOnlyList<MasterDataTable> BeforeTitle =
    [
        new(FILE_NAME_PROPERTY_SHEET, typeof(Property)),
        new(FILE_NAME_MESSAGE_DATA, typeof(cMessageDataTable)),
    ];

    /// <summary>The tables that are loaded at the title, one after another, in this order.</summary>
    public static readonly IReadOnlyList<MasterDataTable> Preloaded =
    [
        new(FILE_NAME_WALLET_TEMPLATE, typeof(cWalletTemplateTable)),
        new(FILE_NAME_ITEM_TEMPLATE, typeof(cItemTemplateTable)),
        new(FILE_NAME_WALLET_GEAR_RARITY, typeof(GearRarityInfoTable)),
        new(FILE_NAME_WALLET_RARITY, typeof(RarityTable)),
        new(FILE_NAME_DESC_HELP, typeof(cDescriptionDataTable)),
        new(FILE_NAME_DESC_FAQ, typeof(cDescriptionDataTable)),
        new(FILE_NAME_EQUIPMENT_FILE, typeof(cEquipmentTable)),
        new(FILE_NAME_EQUIPMENT_RANK_PATTERN, typeof(cEquipmentRankPatternTable)),
        new(FILE_NAME_EQUIPMENT_COST_EXP_TABLE, typeof(cEquipmentCostExpTable)),
        new(FILE_NAME_GACHA_ENCLOSURE_DATA, typeof(cGachaEnclosureDataTable)),
        new(FILE_NAME_GACHA_PRIZE_DATA, typeof(cGachaPrizeDataTable)),
        new(FILE_NAME_GACHA_EXTRA_PRIZE_DATA, typeof(cGachaExtraPrizeDataTable)),
        new(FILE_NAME_GACHA_DETAIL_DATA, typeof(cGachaDetailDataTable)),
        new(FILE_NAME_ABILITY_DATA, typeof(cAbilityDataTable)),
        new(FILE_NAME_ABILITY_PRAY_DATA, typeof(cAbilityDataTable)),
        new(FILE_NAME_ABILITY_EXTRA_DATA, typeof(cAbilityDataTable)),
        new(FILE_NAME_ABILITY_ATTACH_DATA, typeof(cAttachAbilityDataTable)),
        new(FILE_NAME_ABILITY_RECIPE_DATA, typeof(cSkillRecipeTable)),
        new(FILE_NAME_BATTLE_EVENT, typeof(cAbilityDataTable)),
        new(FILE_NAME_QUEST_DATA, typeof(cQuestDataTable)),
        new(FILE_NAME_QUEST_CHAPTER_DATA, typeof(cQuestChapterTable)),
        new(FILE_NAME_QUEST_TRAINING_DATA, typeof(cQuestTrainingDataTable)),
        new(FILE_NAME_ENDLESS_CHALLENGE_BUFF_DATA, typeof(cEndlessChallengeBuffDataTable)),
        new(FILE_NAME_TRAINING_MENU_DATA, typeof(cTrainingEventMenuDataTable)),
        new(FILE_NAME_SUB_SKILL_PRIZE_TABLE, typeof(cSubSkillPrizeTableCollection)),
        new(FILE_NAME_MISSILE, typeof(cMissileDataTable)),
        new(FILE_NAME_DAMAGE_FIELD, typeof(cDamageFieldDataTable)),
        new(FILE_NAME_EFFECT, typeof(cEffectDataTable)),
        new(FILE_NAME_COUNTRY, typeof(cCountryDataTable)),
        new(FILE_NAME_DEPARTMENT, typeof(cDepartmentDataTable)),
        new(FILE_NAME_TRIBE, typeof(cTribeDataTable)),
        new(FILE_NAME_GOD_TABLE, typeof(cGodDataTable)),
        new(FILE_NAME_SKILL_DATA, typeof(cSkillDataTable)),
        new(FILE_NAME_SKILL_RECIPE_DATA, typeof(cSkillRecipeTable)),
        new(FILE_NAME_SPECIAL_ACTION_DATA, typeof(cSpecialActionDataTable)),
        new(FILE_NAME_SPECIAL_MISSILE_DATA, typeof(cMissileDataTable)),
        new(FILE_NAME_SPECIAL_ABILITY_DATA, typeof(cAbilityDataTable)),
        new(FILE_NAME_SPECIAL_ACTION_GROUP_DATA, typeof(cSpecialActionGroupDataTable)),
        new(FILE_NAME_SPECIAL_ATTACK_DATA, typeof(cSpecialAttackDataTable)),
        new(FILE_NAME_SUMMON_POINT_DATA, typeof(cAbilityDataTable)),
        new(FILE_NAME_ATTRIBUTE_DATA, typeof(AttributeDataTable)),
        new(FILE_NAME_PICTURE_BOOK_DATA, typeof(cPictureBookDataTable)),
        new(FILE_NAME_UNIT_OFFSET_DATA, typeof(cUnitOffsetDataTable)),
        new(FILE_NAME_UNIT_UI_OFFSET_DATA, typeof(cCharacterUIOffsetDataTable)),
        new(FILE_NAME_MOTION_DATA, typeof(cMotionDataTable)),
        new(FILE_NAME_SORT_CONFIG_DATA, typeof(cSortConfigTable)),
        new(FILE_NAME_TIPS_DATA, typeof(cTipsDataTable)),
        new(FILE_NAME_LOGIN_BONUS, typeof(cLoginBonusTable)),
        new(FILE_NAME_LOGIN_BONUS_CELL, typeof(cLoginBonusCellTable)),
        new(FILE_NAME_LOGIN_BONUS_ADDITIONAL, typeof(cAdditionalLoginBonusDataTable)),
        new(FILE_NAME_MESSAGE_DATA, typeof(cMessageDataTable)),
        new(FILE_NAME_HEADER_DATA, typeof(cHeaderMessageDataTable)),
        new(FILE_NAME_MISSION, typeof(cMissionDataTable)),
        new(FILE_NAME_MISSION_CATEGORY, typeof(cMissionCategoryTable)),
        new(FILE_NAME_MISSION_DEFINE, typeof(cMissionDefineTable)),
        new(FILE_NAME_MISSION_CATEGORY_COLLECTIVE, typeof(cMissionCategoryCollectiveTable)),
        new(FILE_NAME_NEWS, typeof(cNewsDataTable)),
        new(FILE_NAME_BANNER, typeof(cBannerDataTable)),
        new(FILE_NAME_SHOP, typeof(cShopDataTable)),
        new(FILE_NAME_SHOP_TAB, typeof(cShopTabTable)),
        new(FILE_NAME_STORY_CHAPTER, typeof(cStoryDataTable)),
        new(FILE_NAME_STORY_MAIN, typeof(cStoryDataTable)),
        new(FILE_NAME_STORY_INTERACT, typeof(cStoryDataTable)),
        new(FILE_NAME_STORY_NOVEL, typeof(cStoryDataTable)),
        new(FILE_NAME_STORY_DATA_MAIN, typeof(MainStoryDataTable)),
        new(FILE_NAME_STORY_DATA_EVENT, typeof(StoryDataTable)),
        new(FILE_NAME_STORY_DATA_OTHER, typeof(OtherStoryDataTable)),
        new(FILE_NAME_STORY_DATA_UNIT, typeof(UnitStoryDataTable)),
        new(FILE_NAME_PLAYER_EXP_TABLE, typeof(PlayerRankExperienceTable)),
        new(FILE_NAME_RARITY_TABLE, typeof(RarityTable)),
        new(FILE_NAME_CLASS_CHANGE_COST_TABLE, typeof(ClassChangeCostTable)),
        new(FILE_NAME_UNIT_GUIDE, typeof(cUnitGuideDataTable)),
        new(FILE_NAME_UNIT_EMOTE, typeof(cEmoteDataTable)),
        new(FILE_NAME_UNIT_EXP_TABLE, typeof(UnitRarityExperienceTable)),
        new(FILE_NAME_UNIT_EXP_SKILL_TABLE, typeof(UnitRarityExperienceTable)),
        new(FILE_NAME_UNIT_EXP_COST_TABLE, typeof(UnitRarityExperienceTable)),
        new(FILE_NAME_JOB_DATA_TABLE, typeof(cJobDataTable)),
        new(FILE_NAME_ENEMY_SUMMON_DATA_TABLE, typeof(cEnemySummonDataTable)),
        new(FILE_NAME_ENEMY_UI_OFFSET_DATA, typeof(cCharacterUIOffsetDataTable)),
        new(FILE_NAME_TOKEN_DATA_TABLE, typeof(cTokenDataTable)),
        new(FILE_NAME_BOM_DATA_TABLE, typeof(BomDataTable)),
        new(FILE_NAME_PROPERTY_SHEET, typeof(Property)),
        new(FILE_NAME_UNIT_RANK_INFO, typeof(cUnitRankInfoTable)),
        new(FILE_NAME_BATTLE_MEMBER_DATA, typeof(cBattleMemberDataTable)),
        new(FILE_NAME_BATTLE_NPC_DATA, typeof(cBattleNPCDataTable)),
        new(FILE_NAME_WEATHER_DATA, typeof(cWeatherDataTable)),
        new(FILE_NAME_SOUND_VOICE_DATA, typeof(cSoundVoiceDataTable)),
        new(FILE_NAME_SOUND_BGM_DATA, typeof(cSoundBgmDataTable)),
        new(FILE_NAME_EVENT_LIST_DATA, typeof(cEventDataTable)),
        new(FILE_NAME_SUB_STORY_DATA, typeof(cSubStoryDataTable)),
        new(FILE_NAME_RESOURCE_CHANGE_PATH_DATA, typeof(cResourceChangePathRestricted)),
        new(FILE_NAME_EVENT_CHARACTER_GROWTH_DATA, typeof(EventCharacterGrowthDataTable)),
        new(FILE_NAME_TERM_TEMPLATE, typeof(cTermTemplateTable)),
        new(FILE_NAME_UNIT_SKIN_DATA, typeof(cUnitSkinTable)),
        new(FILE_NAME_ITEM_UNIT_AWAKE, typeof(cItemUnitAwakeTable)),
        new(FILE_NAME_GALLERY_DATA, typeof(cGalleryDataTable)),
        new(FILE_NAME_SERIAL_CODE_CAMPAIGN_DATA, typeof(cSerialCodeCampaignDataTable)),
        new(FILE_NAME_MOVIE_LINK_DATA, typeof(cMovieLinkDataTable)),
        new(FILE_NAME_ANNOUNCE_IMAGE_DATA, typeof(cAnnounceImageDataTable)),
        new(FILE_NAME_BINGO_DATA, typeof(cBingoTable)),
        new(FILE_NAME_BINGO_LINE_DATA, typeof(cBingoLineTable)),
        new(FILE_NAME_BINGO_SHEET_DATA, typeof(cBingoSheetTable)),
    ];

    /// <summary>
    /// Tables that are missing from Preloaded, so loading at the title doesn't cover them, and code
    /// that needs one must see to its loading first. They still come up in All, after the preloaded
    /// ones, so work that goes through All reaches them too. To move a table between the lists,
    /// take its entry out of one and put it into the other: left in both, All returns it twice;
    /// left in neither, All misses it. The order matters in Preloaded, which is loaded one after
    /// another, so choose the place there with care.
    /// </summary>
    public static readonly IReadOnlyList<MasterDataTable> OnDemand =
    [
        new(FILE_NAME_GACHA_STEPUP_DATA, typeof(cGachaStepupDataTable)),
        new(FILE_NAME_PLAYER_RANK_INFO, typeof(PlayerRankInfoTable)),
        new(FILE_NAME_HELP_WINDOW_DATA, typeof(cHelpWindowDataTable)),
    ];

    /// <summary>Folders that hold one asset for each card, in the order of loading.</summary>
    public static readonly IReadOnlyList<MasterDataTable> CardFolders =
    [
        new(DATA_FOLDER_CARD_UNIT, typeof(cUnitCard)),
        new(DATA_FOLDER_CARD_BOM, typeof(cUnitCard)),
        new(DATA_FOLDER_CARD_ENEMY, typeof(cEnemyData)),
    ];

    /// <summary>All tables, each once.</summary>
    public static IEnumerable<MasterDataTable> All => Preloaded.Concat(OnDemand);
}
