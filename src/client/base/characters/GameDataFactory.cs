namespace kvo.client;

/// <summary>
/// All cards and the tables around them. Beside this file: how characters are made from them, how they are shown, and
/// what texts go with them.
/// </summary>
public sealed partial class GameDataFactory : TableSingleton<GameDataFactory>
{
    /// <summary>What battles and records are made from. This class hands it on; nobody else keeps one.</summary>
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

    /// <summary>Takes everything anew from the master data that was loaded.</summary>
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

    /// <summary>The card of a unit or support unit; others have none.</summary>
    public cUnitCard? GetUnitCard(int unitId, eBattleObjectType type) => Tables.GetUnitCard(unitId, type);

    /// <summary>The attribute with that id, or an empty row when there is none.</summary>
    public AttributeData GetAttribute(int id) => Tables.GetAttribute(id);

    public Rarity GetRarity(int rarityId) => Tables.GetRarity(rarityId);
    public Rarity GetRarity(CharacterType.RarityType rarity) => GetRarity(GetRarityId(rarity));

    /// <summary>The row of a rarity. Whoever has none counts as the lowest one.</summary>
    public int GetRarityId(CharacterType.RarityType rarity) => Tables.GetRarityId(rarity);

    // Characters who belong to no player. The player's own ones are made in his folder.
    public PlayerData? CreatePlayerData(int id) => Tables.CreatePlayerData(id);
    public BomData? CreateBomData(int id) => Tables.CreateBomData(id);
    public PlayerData? CreatePlayerData(cBattleMemberData member) => Tables.CreatePlayerData(member);
    public TokenData? CreateTokenData(int id, CharacterDataBase? ownerData) => Tables.CreateTokenData(id, ownerData);
    public TokenData? CreateTokenData(cBattleMemberData member) => Tables.CreateTokenData(member);
    public EnemyData? CreateEnemyData(int id, int statusRevision) => Tables.CreateEnemyData(id, statusRevision);

    cUnitCard? CardOf(int unitId) => GetUnitCard(unitId, eBattleObjectType.Player);
}
