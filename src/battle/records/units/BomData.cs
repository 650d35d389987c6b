namespace kvo.battle;

/// <summary>A support unit. A deck has one beside its ten units.</summary>
public sealed class BomData : TokenData
{
    public BomData(
        BattleTables tables, TokenBomData baseData, CharacterDataBase? owner, cUnitCard playerData, cJobData jobData,
        int skillLevel, int rank, int abilityLevel)
        : base(tables, baseData, owner, playerData, jobData, maxLevel: 0, level: 0, skillLevel, rank)
    {
        MaxAbilityLevel = tables.Abilities.GetMaxLevel(GetFirstAbilityData()?.recipeId ?? 0);
        SetAbilityLevel(abilityLevel);
    }

    public override eBattleObjectType ObjectType => base.ObjectType | eBattleObjectType.Bom;
    public override int Rarity => m_baseData.rarityId;
    public int AbilityLevel { get; private set; }
    public int MaxAbilityLevel { get; }

    /// <summary>
    /// Sets the level of its ability, and returns the result: the level can't exceed the highest one.
    /// </summary>
    public int SetAbilityLevel(int abilityLevel) => AbilityLevel = Math.Min(abilityLevel, MaxAbilityLevel);

    /// <summary>The ability that works all the time.</summary>
    public Ability? GetAbility() => GetFirstAbilityData() is { } row ? new Ability(Tables, row, this) : null;
}
