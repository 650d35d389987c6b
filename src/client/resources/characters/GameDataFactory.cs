using ServerData;

namespace kvo.client.resources;

/// <summary>
/// All cards and the tables around them, and the records of characters that are made from both. A record is null when its
/// card or class is missing.
/// </summary>
public sealed partial class GameDataFactory : Singleton<GameDataFactory>
{
    readonly Dictionary<int, cUnitCard> m_unitCards = [];
    readonly Dictionary<int, cUnitCard> m_bomCards = [];
    readonly Dictionary<int, cEnemyData> m_enemyCards = [];

    public RarityTable RarityTable { get; private set; } = new();
    public RarityTable GearRarityTable { get; private set; } = new();
    public cJobDataTable JobDataTable { get; private set; } = new();
    public UnitRarityExperienceTable UnitExperience { get; private set; } = new();
    public cUnitRankInfoTable UnitRankInfoTable { get; private set; } = new();
    public cTribeDataTable? TribeTable { get; private set; }
    public cHeaderMessageDataTable? HeaderTable { get; private set; }
    public AttributeDataTable? AttrTable { get; private set; }
    public cSoundVoiceDataTable VoiceTable { get; private set; } = new();
    public cUnitSkinTable? UnitSkinTable { get; private set; }

    public IEnumerable<cUnitCard> UnitCards => m_unitCards.Values;

    public void Init()
    {
        RarityTable = MasterData.Table<RarityTable>(MasterDataTables.FILE_NAME_RARITY_TABLE);
        GearRarityTable = MasterData.Table<RarityTable>(MasterDataTables.FILE_NAME_WALLET_RARITY);
        JobDataTable = MasterData.Table<cJobDataTable>(MasterDataTables.FILE_NAME_JOB_DATA_TABLE);
        UnitExperience = MasterData.Table<UnitRarityExperienceTable>(MasterDataTables.FILE_NAME_UNIT_EXP_TABLE);
        UnitRankInfoTable = MasterData.Table<cUnitRankInfoTable>(MasterDataTables.FILE_NAME_UNIT_RANK_INFO);
        TribeTable = MasterData.Table<cTribeDataTable>(MasterDataTables.FILE_NAME_TRIBE);
        HeaderTable = MasterData.Table<cHeaderMessageDataTable>(MasterDataTables.FILE_NAME_HEADER_DATA);
        AttrTable = MasterData.Table<AttributeDataTable>(MasterDataTables.FILE_NAME_ATTRIBUTE_DATA);
        VoiceTable = MasterData.Table<cSoundVoiceDataTable>(MasterDataTables.FILE_NAME_SOUND_VOICE_DATA);
        UnitSkinTable = MasterData.Table<cUnitSkinTable>(MasterDataTables.FILE_NAME_UNIT_SKIN_DATA);
        FillCards(m_unitCards, DataBaseManager.DATA_FOLDER_CARD_UNIT);
        FillCards(m_bomCards, DataBaseManager.DATA_FOLDER_CARD_BOM);
        m_enemyCards.Clear();
        foreach (var (id, card) in DataBaseManager.Instance.LoadFromCacheSet<cEnemyData>(DataBaseManager.DATA_FOLDER_CARD_ENEMY))
            if (card != null) m_enemyCards[id] = card;

        // A costume without a voice of its own speaks with the unit's.
        SoundManager.Instance.ClearVoiceChangeResource();
        foreach (var skin in UnitSkinTable.table)
            if (skin.change_voice <= 0 && m_unitCards.TryGetValue(skin.unit_card_id, out var card)) SoundManager.Instance.AddVoiceChangeResource(skin.resource_id, card.resource);
    }

    public cUnitCard? GetUnitCard(int unitId, eBattleObjectType type) => type switch
    {
        eBattleObjectType.Player => m_unitCards.GetValueOrDefault(unitId),
        eBattleObjectType.Bom => m_bomCards.GetValueOrDefault(unitId),
        _ => null,
    };

    public cEnemyData? GetEnemyData(int id) => m_enemyCards.GetValueOrDefault(id);
    public bool AnyNextJob(int id, int addRank) => JobDataTable.GetData(id + addRank) != null;
    public cUnitRankInfo GetUnitRankInfo(int rank) => UnitRankInfoTable.GetData(rank);
    public Rarity GetRarity(int rarityId) => RarityTable[rarityId];
    public Rarity GetRarity(CharacterType.RarityType rarity) => RarityTable[rarity == CharacterType.RarityType.Unknown ? CharacterType.RarityType.R : rarity];

    public cEquipmentRankPattern? GetTargetEquipmentPatterns(int unitId, int evoRank) =>
        GetUnitCard(unitId, eBattleObjectType.Player) is { } card && JobDataTable.GetData(card.classId + evoRank) is { } job
            ? EquipmentManager.Instance.GetTargetEquipmentPatterns(job.equipmentPattern)
            : null;

    // Records

    public PlayerData? CreatePlayerData(UnitBasisData? data, bool isRental)
    {
        if (data == null || !m_unitCards.TryGetValue(data.CharaId, out var card) || JobDataTable.GetData(card.classId + data.Rank) is not { } job) return null;

        int skill = isRental ? data.ActiveRentalUnitSkillIndex : data.ActiveSkillIndex;
        var unit = new PlayerData(card, job, data.LevelExp, card.SkillIds.ElementAtOrDefault(skill), data.Skills.ElementAtOrDefault(skill)?.Level ?? 0, data.Rank,
            data.MaxAwakingCost, data.UseAwakingCost, data.Equipments, data.AttachAbilityIds, data.AwakeAbilityIds,
            data.PictureDrawIllust, data.SdCharaDrawIllust, data.IconDrawIllust);
        if (data.SkinId != 0 && UnitSkinTable?.GetData(data.CharaId, data.SkinId) is { } skin) unit.OverrideResourceId = skin.resource_id;
        return unit;
    }

    /// <summary>A card that the player needn't have.</summary>
    public PlayerData? CreatePlayerData(int id) => CreateRankPlayerData(id, 0);
    public PlayerData? CreateRankPlayerData(int id, int rank) => CreatePlayerData(new UnitBasisData(new PlayerUnit { cardId = id, evoRank = rank }), isRental: false);
    public PlayerData? CreatePossUnitFromInvId(int invId) => CreatePlayerData(UserData.Instance.GetPossUnitFromInvId(invId), isRental: false);

    public BomData? CreateBomData(UnitBasisData? data) =>
        data != null && m_bomCards.TryGetValue(data.CharaId, out var card) && JobDataTable.GetData(card.classId + data.Rank) is { } job
            ? new BomData(card, job, data.Skills[0].Level, data.Rank, data.AbilityLevel)
            : null;

    public BomData? CreateBomData(int id) => CreateBomData(new UnitBasisData(new PlayerUnit { cardId = id }));
    public BomData? CreatePossBomFromInvId(int invId) => CreateBomData(UserData.Instance.GetPossBomFromInvId(invId));

    /// <summary>A card without a family is one of its own.</summary>
    static void FillCards(Dictionary<int, cUnitCard> cards, string set)
    {
        cards.Clear();
        foreach (var (id, card) in DataBaseManager.Instance.LoadFromCacheSet<cUnitCard>(set))
        {
            if (card == null) continue;

            if (card.familyId == 0) card.familyId = card.id;
            cards[id] = card;
        }
    }
}
