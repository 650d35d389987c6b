namespace kvo.battle;

/// <summary>
/// A unit: its card, its class, and its growth. All values are calculated once. To see a unit after it has grown,
/// create another one from a changed <see cref="UnitBasisData"/>.
/// </summary>
public partial class PlayerData : CharacterData<cUnitCard>
{
    public const int EquipmentSlots = 4;

    readonly cJobData m_jobData;
    readonly EquipmentData?[] m_equipmentData = new EquipmentData?[EquipmentSlots];
    readonly int[] m_attachAbilityIds;
    readonly int[] m_awakeAbilityIds;
    int m_overrideResourceId;

    /// <param name="equipmentBasisData">The pieces in the places A to D.</param>
    /// <param name="attachAbilityIds">By place; 0 for an empty one.</param>
    /// <param name="awakeAbilityIds">Which of the card's five abilities are awakened.</param>
    public PlayerData(
        BattleTables tables, cUnitCard card, cJobData jobData, long levelExp, int skillId, int skillLevel, int rank,
        int maxAwakingCost, int useAwakingCost,
        EquipmentBasisData?[]? equipmentBasisData, int[]? attachAbilityIds, int[]? awakeAbilityIds,
        CharacterType.DrawIllust pictureDrawIllust, CharacterType.DrawIllust sdCharaDrawIllust,
        CharacterType.DrawIllust iconDrawIllust) : base(tables, card)
    {
        m_jobData = jobData;
        PictureDrawIllust = pictureDrawIllust;
        SdCharaDrawIllust = sdCharaDrawIllust;
        IconDrawIllust = iconDrawIllust;
        Rank = rank;
        MaxAwakingCost = maxAwakingCost;
        UseAwakingCost = useAwakingCost;
        m_attachAbilityIds = attachAbilityIds ?? [];
        m_awakeAbilityIds = awakeAbilityIds ?? [];
        SetupLevel(levelExp);
        SetupSkills(skillId, skillLevel);
        for (int i = 0; i < EquipmentSlots; i++)
            m_equipmentData[i] = EquipmentData.Create(tables, equipmentBasisData?.ElementAtOrDefault(i));
        Setup();
    }

    public override eBattleObjectType ObjectType => eBattleObjectType.Player;
    public override int ResourceId => m_overrideResourceId != 0 ? m_overrideResourceId : m_baseData.resource;
    public override int OriginResourceId => m_baseData.resource;
    public override string FullName => $"【{Nickname}】{Name}";
    public override int Rarity => m_baseData.rarityId;
    public override CharacterType.DrawIllust PictureDrawIllust { get; }
    public override CharacterType.DrawIllust SdCharaDrawIllust { get; }
    public override CharacterType.DrawIllust IconDrawIllust { get; }

    /// <summary>The number of a costume's pictures; 0 for none. Some costumes may not be shown.</summary>
    public int OverrideResourceId
    {
        get => m_overrideResourceId;
        set => m_overrideResourceId = Tables.IsRestrictedCostumeResourceId(value) ? 0 : value;
    }

    public int OverrideVoiceResourceId { get; set; }

    // The class
    public override int ClassId => m_jobData.id;
    public string JobName => m_jobData.name;
    public int JobSystemId => m_jobData.system_id;
    public int Rank { get; }
    public bool IsClassChanged => Rank > 0;
    public bool IsMaxClassChange => Tables.GetJobData(ClassId, 1) == null;

    /// <summary>The description of the class's ability; empty when it has none.</summary>
    public string JobText => ClassAbilityData is { } row ? new Ability(Tables, row, this).GetText(this) : "";

    /// <summary>
    /// Whether the unit can change its class: at the highest level, with all gear that its class asks for.
    /// </summary>
    public bool CanClassChange() => !IsMaxClassChange && IsLevelMax && IsMuchAllEquipPattern();

    public cEquipmentRankPattern? GetTargetEquipmentPatterns() => Tables.GetTargetEquipmentPatterns(Id, Rank);

    public bool IsMuchAllEquipPattern() =>
        GetTargetEquipmentPatterns()?.pattern is { } wanted
        && m_equipmentData.Zip(wanted, static (worn, itemId) => worn?.ItemId == itemId).All(static fits => fits);

    // Awakening
    public int MaxAwakingCost { get; }
    public int UseAwakingCost { get; }
    public bool IsMaxAwakePoint => MaxAwakingCost >= MostAwakePoints;
    public bool IsAwakingCompleted => UseAwakingCost == MostAwakePoints;
    int MostAwakePoints => Tables.GetDefineData(ExtraDefine.Int.Game_UnitPrimalAbility_PersonalPointLimit);

    // Values that the battle can change
    public bool IsLookAtRight { get; set; } = true;
    public int ChangeCost { get; set; }
    public int ChangeSortieCount { get; set; } = 1;

    /// <summary>Whether the quest has added the unit to the player's team.</summary>
    public bool IsAddBattleMember { get; set; }

    public virtual int Cost => Math.Max(0, m_cost + ChangeCost);

    /// <summary>How many frames have to pass before it can be sent for the first time.</summary>
    public virtual int Standby => 0;

    /// <summary>How many times it can be sent.</summary>
    public virtual int Stock => 1;

    /// <summary>How many places it takes on the field.</summary>
    public virtual int SortieCount => ChangeSortieCount;

    /// <summary>Whether another one can be sent while it is on the field.</summary>
    public virtual bool WithinSimultaneous => true;

    /// <summary>Takes one from the stock. True when it was the last.</summary>
    public virtual bool ReduceAndCheckExhaustTheStock() => true;

    /// <summary>The token that it brings; null when there is none.</summary>
    public TokenData? TokenData =>
        GetAbilityList()
            .Select(static ability => ability.GetExtraTokenIndexes())
            .FirstOrDefault(static tokens => tokens.Length > 0) is [var first, ..]
                ? Tables.CreateTokenData(first, this)
                : null;

    /// <summary>The price for players who borrow the unit.</summary>
    public long GetRentalCost()
    {
        float perRank = RarityData.ToRarity() switch
        {
            CharacterType.RarityType.R or CharacterType.RarityType.HR => 0.8f,
            CharacterType.RarityType.SR => 0.9f,
            CharacterType.RarityType.SSR => 1f,
            _ => 0f,
        };
        return (long)((Level - 1) * 0.1 + 30.0 + perRank * (Rank - 1));
    }

    /// <summary>
    /// A copy for a battle. Whatever happens to the unit and its skills there doesn't change the original.
    /// </summary>
    public PlayerData Clone()
    {
        var copy = (PlayerData)MemberwiseClone();
        copy.SeparateValues();
        copy.SetSkill(GetSkill()?.Clone());
        copy.SetSpecialSkill((SpecialSkill?)GetSpecialSkill()?.Clone());
        return copy;
    }
}
