/*
 * Keeps the cards of units, boms and enemies in dictionaries by id, next to the tables that are
 * read together with them. Init replaces all of this from master data that was loaded before:
 * first the tables, then the cards, then family ids and shared voices, which build on the cards.
 * Until then the tables are new instances and the dictionaries are empty, so card lookups give
 * null. It can run again, as the dictionaries are cleared and refilled and the voice changes are
 * registered anew.
 */
namespace kvo.client.resources;

/// <summary>
/// All cards and the tables around them. Beside this file: how characters are made from them, how they are shown, and what
/// texts go with them.
/// </summary>
public sealed partial class GameDataFactory : Singleton<GameDataFactory>
{
    /// <summary>
    /// Units and boms share the card type but not the dictionary, so an id is only clear together
    /// with its kind; GetUnitCard chooses by that kind.
    /// </summary>
    readonly Dictionary<int, cUnitCard> m_unitCards = [];
    readonly Dictionary<int, cUnitCard> m_bomCards = [];
    readonly Dictionary<int, cEnemyData> m_enemyCards = [];

    /// <summary>
    /// Init puts another object here, so read the table through the property; a kept reference
    /// would go on showing the earlier one.
    /// </summary>
    public RarityTable RarityTable { get; private set; } = new();
    /// <summary>
    /// Has the same type as RarityTable but comes from the wallet's rarities. GetRarity and
    /// GetRarityId don't look here.
    /// </summary>
    public RarityTable GearRarityTable { get; private set; } = new();
    public cJobDataTable JobDataTable { get; private set; } = new();
    public cEnemySummonDataTable EnemySummonDataTable { get; private set; } = new();
    public cTokenDataTable TokenDataTable { get; private set; } = new();
    public BomDataTable BomDataTable { get; private set; } = new();
    public UnitRarityExperienceTable UnitExperience { get; private set; } = new();
    public cUnitRankInfoTable UnitRankInfoTable { get; private set; } = new();
    public cMissileDataTable MissileInfoTable { get; private set; } = new();
    public cEffectDataTable EffectInfoTable { get; private set; } = new();
    public cTribeDataTable TribeTable { get; private set; } = new();
    public cHeaderMessageDataTable HeaderTable { get; private set; } = new();
    public cAbilityDataTable SummonPointTable { get; private set; } = new();
    public AttributeDataTable AttrTable { get; private set; } = new();
    public cWeatherDataTable WeatherTable { get; private set; } = new();
    public cDamageFieldDataTable DamageFieldTable { get; private set; } = new();
    public cSoundVoiceDataTable VoiceTable { get; private set; } = new();
    public cUnitSkinTable UnitSkinTable { get; private set; } = new();
    public cItemUnitAwakeTable ItemUnitAwakeTable { get; private set; } = new();

    /// <summary>Takes everything anew from the master data that was loaded.</summary>
    public void Init()
    {
        RarityTable = MasterData.Table<RarityTable>(MasterDataTables.FILE_NAME_RARITY_TABLE);
        GearRarityTable = MasterData.Table<RarityTable>(MasterDataTables.FILE_NAME_WALLET_RARITY);
        JobDataTable = MasterData.Table<cJobDataTable>(MasterDataTables.FILE_NAME_JOB_DATA_TABLE);
        EnemySummonDataTable = MasterData.Table<cEnemySummonDataTable>(MasterDataTables.FILE_NAME_ENEMY_SUMMON_DATA_TABLE);
        TokenDataTable = MasterData.Table<cTokenDataTable>(MasterDataTables.FILE_NAME_TOKEN_DATA_TABLE);
        BomDataTable = MasterData.Table<BomDataTable>(MasterDataTables.FILE_NAME_BOM_DATA_TABLE);
        UnitExperience = MasterData.Table<UnitRarityExperienceTable>(MasterDataTables.FILE_NAME_UNIT_EXP_TABLE);
        UnitRankInfoTable = MasterData.Table<cUnitRankInfoTable>(MasterDataTables.FILE_NAME_UNIT_RANK_INFO);
        MissileInfoTable = MasterData.Table<cMissileDataTable>(MasterDataTables.FILE_NAME_MISSILE);
        EffectInfoTable = MasterData.Table<cEffectDataTable>(MasterDataTables.FILE_NAME_EFFECT);
        TribeTable = MasterData.Table<cTribeDataTable>(MasterDataTables.FILE_NAME_TRIBE);
        HeaderTable = MasterData.Table<cHeaderMessageDataTable>(MasterDataTables.FILE_NAME_HEADER_DATA);
        SummonPointTable = MasterData.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_SUMMON_POINT_DATA);
        AttrTable = MasterData.Table<AttributeDataTable>(MasterDataTables.FILE_NAME_ATTRIBUTE_DATA);
        WeatherTable = MasterData.Table<cWeatherDataTable>(MasterDataTables.FILE_NAME_WEATHER_DATA);
        DamageFieldTable = MasterData.Table<cDamageFieldDataTable>(MasterDataTables.FILE_NAME_DAMAGE_FIELD);
        VoiceTable = MasterData.Table<cSoundVoiceDataTable>(MasterDataTables.FILE_NAME_SOUND_VOICE_DATA);
        UnitSkinTable = MasterData.Table<cUnitSkinTable>(MasterDataTables.FILE_NAME_UNIT_SKIN_DATA);
        ItemUnitAwakeTable = MasterData.Table<cItemUnitAwakeTable>(MasterDataTables.FILE_NAME_ITEM_UNIT_AWAKE);
        FillCards(m_unitCards, MasterDataTables.DATA_FOLDER_CARD_UNIT);
        FillCards(m_bomCards, MasterDataTables.DATA_FOLDER_CARD_BOM);
        // A card without a family becomes its own: id 40 with family 0 gets family 40. This writes
        // into the card objects themselves, and has to come after both dictionaries are filled.
        // Enemy cards are left out.
        foreach (var card in m_unitCards.Values.Concat(m_bomCards.Values))
            if (card.familyId == 0) card.familyId = card.id;
        FillCards(m_enemyCards, MasterDataTables.DATA_FOLDER_CARD_ENEMY);
        // Needs the new costume table and the new unit cards, so it can't move above them.
        ShareVoices();
    }

    /// <summary>In the order in which they were loaded.</summary>
    public IEnumerable<cUnitCard> UnitCards => m_unitCards.Values;

    /// <summary>Only units and support units have such cards.</summary>
    public cUnitCard? GetUnitCard(int unitId, eBattleObjectType type) => type switch
    {
        eBattleObjectType.Player => m_unitCards.GetValueOrDefault(unitId),
        eBattleObjectType.Bom => m_bomCards.GetValueOrDefault(unitId),
        _ => null,
    };

    /// <summary>
    /// Null for an unknown id, unlike GetAttribute, which gives an empty row.
    /// </summary>
    public cEnemyData? GetEnemyData(int id) => m_enemyCards.GetValueOrDefault(id);
    public cEnemySummonData? GetEnemySummonData(int id) => EnemySummonDataTable.GetData(id);

    /// <summary>An empty row for whoever has none.</summary>
    public AttributeData GetAttribute(int id) => AttrTable.GetData(id) ?? new AttributeData();

    public Rarity GetRarity(int rarityId) => RarityTable[rarityId];
    /// <summary>
    /// Goes from the enum value over its name to the row's id, and from there to the row.
    /// </summary>
    public Rarity GetRarity(CharacterType.RarityType rarity) => GetRarity(GetRarityId(rarity));

    /// <summary>What has no rarity counts as the lowest one.</summary>
    public int GetRarityId(CharacterType.RarityType rarity)
    {
        // The table is searched by the name of the enum member, so renaming a member without its
        // row breaks the lookup. Unknown is looked up as R. A number that no member has gives a
        // null name, which is logged.
        var name = Enum.GetName(rarity == CharacterType.RarityType.Unknown ? CharacterType.RarityType.R : rarity);
        if (name == null) Log.Error($"存在しないレアリティ{(int)rarity}");
        return RarityTable[name ?? ""].id;
    }

    /// <summary>
    /// The ranks of a class lie one after another: class 300 at rank 2 is row 302. Null means that
    /// the class has no such rank, which AnyNextJob and the makers of characters rely on. The id
    /// after a class's last rank must therefore stay free, or another class's row would be taken
    /// for its next rank.
    /// </summary>
    internal cJobData? GetJobData(int id, int rank) => JobDataTable.GetData(id + rank);

    static void FillCards<T>(Dictionary<int, T> cards, string set) where T : cCharacterBase
    {
        // The dictionary itself stays and only its content changes. Without clearing, cards that
        // are gone from the master data would survive another Init.
        cards.Clear();
        // Empty entries are skipped, so the dictionaries hold no null cards. If an id comes twice,
        // the later card replaces the earlier one instead of failing.
        foreach (var (id, card) in DataBaseManager.Instance.LoadFromCacheSet<T>(set))
            if (card != null) cards[id] = card;
    }

    /// <summary>A costume without a voice of its own speaks with the unit's.</summary>
    void ShareVoices()
    {
        // Drops the changes of an earlier Init, which might name costumes that are no longer
        // silent.
        SoundManager.Instance.ClearVoiceChangeResource();
        // A change_voice of 0 or less means no voice of its own. Costumes of unknown units are
        // dropped here, so the card lookup in the loop can't fail.
        var silent = UnitSkinTable.table.Where(skin => skin.change_voice <= 0 && m_unitCards.ContainsKey(skin.unit_card_id));
        // Several costumes can share a resource, which is registered once, with the unit of the
        // first silent costume in table order. Filtering comes before this, so a costume with its
        // own voice can't take that place.
        foreach (var skin in silent.DistinctBy(static skin => skin.resource_id))
            SoundManager.Instance.AddVoiceChangeResource(skin.resource_id, m_unitCards[skin.unit_card_id].resource);
    }
}
