namespace kvo.client;

/// <summary>
/// The cards of all characters and the tables that belong to them. Its other files hold growth, pictures and texts.
/// </summary>
public sealed partial class GameDataFactory : TableSingleton<GameDataFactory>
{
    /// <summary>The tables from which battles and records are made. This is their only copy in the client.</summary>
    public BattleTables Tables { get; private set; } = new();

    public RarityTable GearRarityTable { get; private set; } = new();
    public cHeaderMessageDataTable HeaderTable { get; private set; } = new();
    public cSoundVoiceDataTable VoiceTable { get; private set; } = new();
    public cItemUnitAwakeTable ItemUnitAwakeTable { get; private set; } = new();

    public RarityTable RarityTable => Tables.RarityTable;
    public cJobDataTable JobDataTable => Tables.JobDataTable;
    public UnitRarityExperienceTable UnitExperience => Tables.UnitExperience;
    public cTribeDataTable TribeTable => Tables.TribeTable;
    public cUnitSkinTable UnitSkinTable => Tables.UnitSkinTable;

    /// <summary>Reads everything again from the master data that was loaded last.</summary>
    public override void Init()
    {
        var loaded = DataBaseManager.Instance;
        Tables = new BattleTables(loaded.LoadFromCache<object>,
            folder => loaded.LoadFromCacheSet<cCharacterBase>(folder).Select(static entry => entry.Card));
        GearRarityTable = MasterData.Table<RarityTable>(MasterDataTables.FILE_NAME_WALLET_RARITY);
        HeaderTable = MasterData.Table<cHeaderMessageDataTable>(MasterDataTables.FILE_NAME_HEADER_DATA);
        VoiceTable = MasterData.Table<cSoundVoiceDataTable>(MasterDataTables.FILE_NAME_SOUND_VOICE_DATA);
        ItemUnitAwakeTable = MasterData.Table<cItemUnitAwakeTable>(MasterDataTables.FILE_NAME_ITEM_UNIT_AWAKE);
    }

    /// <summary>All units' cards, in the order in which they were loaded.</summary>
    public IEnumerable<cUnitCard> UnitCards => Tables.UnitCards;

    /// <summary>The card of a unit or support unit; null for all others.</summary>
    public cUnitCard? GetUnitCard(int unitId, eBattleObjectType type) => Tables.GetUnitCard(unitId, type);

    public cEnemyData? GetEnemyData(int id) => Tables.GetEnemyData(id);

    /// <summary>The attribute with that id, or an empty row when there is none.</summary>
    public AttributeData GetAttribute(int id) => Tables.GetAttribute(id);

    public Rarity GetRarity(int rarityId) => Tables.GetRarity(rarityId);
    public Rarity GetRarity(CharacterType.RarityType rarity) => GetRarity(GetRarityId(rarity));

    /// <summary>The row of a rarity. Cards without one count as the lowest.</summary>
    public int GetRarityId(CharacterType.RarityType rarity) => Tables.GetRarityId(rarity);

    // Characters that don't belong to the player. Those that do are created in <c>player/</c>.
    public PlayerData? CreatePlayerData(int id) => Tables.CreatePlayerData(id);
    public BomData? CreateBomData(int id) => Tables.CreateBomData(id);
    public PlayerData? CreatePlayerData(cBattleMemberData member) => Tables.CreatePlayerData(member);
    public TokenData? CreateTokenData(int id, CharacterDataBase? ownerData) => Tables.CreateTokenData(id, ownerData);
    public TokenData? CreateTokenData(cBattleMemberData member) => Tables.CreateTokenData(member);
    public EnemyData? CreateEnemyData(int id, int statusRevision) => Tables.CreateEnemyData(id, statusRevision);

    cUnitCard? CardOf(int unitId) => GetUnitCard(unitId, eBattleObjectType.Player);
}
