namespace kvo.battle;

/// <summary>
/// A unit: its card, its class, and what its player made of it. All values are computed once, here and in the files
/// beside it; to see a unit grown, make another one from a changed <see cref="UnitBasisData"/>.
/// </summary>
public partial class PlayerData : CharacterData<cUnitCard>
{
    public const int EquipmentSlots = 4;

    readonly cJobData m_jobData;
    readonly EquipmentData?[] m_equipmentData = new EquipmentData?[EquipmentSlots];
    readonly int[] m_attachAbilityIds;
    readonly int[] m_awakeAbilityIds;
    int m_overrideResourceId;

    /// <param name="equipmentBasisData">Of the slots A to D.</param>
    /// <param name="attachAbilityIds">By slot, 0 for an empty one.</param>
    /// <param name="awakeAbilityIds">Which of the card's five it has enabled.</param>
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

    /// <summary>A costume's pictures, 0 for none. Some costumes may be owned, but not shown.</summary>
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

    /// <summary>What the class can do, or nothing.</summary>
    public string JobText => ClassAbilityData is { } row ? new Ability(Tables, row, this).GetText(this) : "";

    /// <summary>At its highest level, in exactly the gear that its class asks for.</summary>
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

    // For the battle, which may change some of it
    public bool IsLookAtRight { get; set; } = true;
    public int ChangeCost { get; set; }
    public int ChangeSortieCount { get; set; } = 1;

    /// <summary>The quest brought it, not the player.</summary>
    public bool IsAddBattleMember { get; set; }

    public virtual int Cost => Math.Max(0, m_cost + ChangeCost);

    /// <summary>Frames before it can come again.</summary>
    public virtual int Standby => 0;

    /// <summary>How often it can come.</summary>
    public virtual int Stock => 1;

    /// <summary>How many places it takes among those on the field.</summary>
    public virtual int SortieCount => ChangeSortieCount;

    /// <summary>Another one may come beside those that are there.</summary>
    public virtual bool WithinSimultaneous => true;

    /// <summary>Takes one from the stock; true when it was the last.</summary>
    public virtual bool ReduceAndCheckExhaustTheStock() => true;

    /// <summary>The support unit that it can call, if it has one.</summary>
    public TokenData? TokenData =>
        GetAbilityList().Select(static ability => ability.GetExtraTokenIndexes())
        .FirstOrDefault(static tokens => tokens.Length > 0) is [var first, ..]
            ? Tables.CreateTokenData(first, this)
            : null;

    /// <summary>What another player pays for taking it along.</summary>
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

    /// <summary>Another one to fight with: whatever becomes of it and its skills in a battle stays there.</summary>
    public PlayerData Clone()
    {
        var copy = (PlayerData)MemberwiseClone();
        copy.SeparateValues();
        copy.SetSkill(GetSkill()?.Clone());
        copy.SetSpecialSkill((SpecialSkill?)GetSpecialSkill()?.Clone());
        return copy;
    }
}
