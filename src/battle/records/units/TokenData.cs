namespace kvo.battle;

/// <summary>
/// A fighter with a unit's card that isn't part of the deck: it is called by a unit, put on one, or stands on the
/// field.
/// </summary>
public class TokenData : PlayerData
{
    public const int DefaultMaxLevel = 150;

    readonly cTokenData m_tokenBaseData;
    readonly CharacterDataBase? m_owner;
    int m_useCount;
    int m_stock;
    int m_stockMax;

    /// <param name="owner">The token has the same level.</param>
    /// <param name="maxLevel">Below 1 for <see cref="DefaultMaxLevel"/>.</param>
    public TokenData(
        BattleTables tables, cTokenData baseData, CharacterDataBase? owner, cUnitCard playerData, cJobData jobData,
        int maxLevel, int level, int skillLevel, int rank)
        : base(tables, playerData, jobData, levelExp: 0, playerData.skillId1, skillLevel, rank, maxAwakingCost: 0,
            useAwakingCost: 0,
            equipmentBasisData: null, attachAbilityIds: null, awakeAbilityIds: null,
            CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal)
    {
        m_tokenBaseData = baseData;
        m_owner = owner;
        m_stock = m_stockMax = baseData.stock;
        SetLevel(level);
        SetMaxLevel(maxLevel < 1 ? DefaultMaxLevel : maxLevel);
        Setup();
    }

    public override eBattleObjectType ObjectType => eBattleObjectType.Player | eBattleObjectType.Token;
    public override string FullName => Name;
    public override int Rarity => Tables.GetRarityId(CharacterType.RarityType.Unknown);
    public override int Level => m_owner?.Level ?? base.Level;

    /// <summary>Abilities read this while the base class is still being created and there is no row yet.</summary>
    public override eSummonPointType SummonType =>
        m_tokenBaseData is { summonType: not eSummonPointType.None } row ? row.summonType : base.SummonType;

    public CharacterDataBase? Owner => m_owner;
    public eTokenCategory TokenType => m_tokenBaseData.category;
    public eBoneType EnchantBone => m_tokenBaseData.enchantBone;
    public float OffsetX => m_tokenBaseData.offsetX;
    public float OffsetY => m_tokenBaseData.offsetY;
    public bool DirectionLock => m_tokenBaseData.directionLock;
    public eTokenDamageType DamageType => m_tokenBaseData.damageType;
    public bool IsAttack => m_tokenBaseData.isAttack;
    public int Exclude => m_tokenBaseData.exclude;
    public int Simultaneous => m_tokenBaseData.simultaneous;

    // In frames
    public int Time => m_tokenBaseData.time;
    public int Interval => m_tokenBaseData.interval;
    public override int Standby => m_tokenBaseData.standby;

    // In seconds
    public int StandbyTime => Standby / Clock.FramesPerSecond;
    public int IntervalTime => Interval / Clock.FramesPerSecond;

    public override int Cost => m_tokenBaseData.cost >= 0 ? m_tokenBaseData.cost : base.Cost;
    public override int Stock => m_stock;

    /// <summary>The first tokens may take no place.</summary>
    public override int SortieCount => m_useCount >= Exclude ? 1 : 0;
    public override bool WithinSimultaneous => Simultaneous < 1 || m_useCount <= Simultaneous;

    public override bool ReduceAndCheckExhaustTheStock() => --m_stock < 1;

    /// <summary>Called when one has come onto the field.</summary>
    public void Use() => m_useCount++;

    /// <summary>Called when one has left.</summary>
    public void Disuse() => m_useCount--;

    public void IncreaseStock(int stock, bool isLimitOver)
    {
        if (isLimitOver) m_stockMax += stock;
        m_stock = Math.Min(m_stock + stock, m_stockMax);
    }
}
