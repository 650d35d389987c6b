/*
 * Combines a unit's card and class with the player's progress into the values that screens and the
 * battle read. The constructor caps the level, creates the worn equipment and then runs Setup,
 * which computes cost and stats into fields that the properties return. Afterwards
 * OverrideResourceId can swap the pictures and ChangeCost can shift the cost, and neither computes
 * the stats again. The class change checks join level, next class and equipment, while
 * GetAbilityDataList gathers abilities from the base class, class, tribe, sub skills and
 * awakening.
 */
namespace kvo.client.player;

/// <summary>
/// A unit's card, its class, and what the player has made of it, as one: level, stats and costs are computed when it is made.
/// </summary>
public class PlayerData : CharacterData<cUnitCard>
{
    const int EquipmentSlots = 4;
    const int MaxAwakePoint = 4;

    readonly cJobData m_jobData;
    /// <summary>
    /// One entry per slot, null where no equipment was created. Setup skips the null ones.
    /// </summary>
    readonly EquipmentData?[] m_equipmentData = new EquipmentData?[EquipmentSlots];
    readonly int[] m_attachAbilityIds;
    readonly int[] m_awakeAbilityIds;
    int m_level;
    int m_maxLevel;
    int m_cost, m_life, m_power, m_defense, m_magicDefense, m_attackRange, m_attackSpeed, m_attackInterval;
    int m_overrideResourceId;

    public PlayerData(cUnitCard card, cJobData jobData, long levelExp, int skillId, int skillLevel, int rank, int maxAwakingCost = 0, int useAwakingCost = 0,
        EquipmentBasisData[]? equipmentBasisData = null, int[]? attachAbilityIds = null, int[]? awakeAbilityIds = null,
        CharacterType.DrawIllust pictureDrawIllust = default, CharacterType.DrawIllust sdCharaDrawIllust = default, CharacterType.DrawIllust iconDrawIllust = default)
        : base(card)
    {
        m_jobData = jobData;
        m_attachAbilityIds = attachAbilityIds ?? [];
        m_awakeAbilityIds = awakeAbilityIds ?? [];
        PictureDrawIllust = pictureDrawIllust;
        SdCharaDrawIllust = sdCharaDrawIllust;
        IconDrawIllust = iconDrawIllust;
        Rank = rank;
        LevelExp = levelExp;
        MaxAwakingCost = maxAwakingCost;
        UseAwakingCost = useAwakingCost;

        var tables = GameDataFactory.Instance;
        // Comes before the level, which is capped by it. The maximum depends on the rank, so a
        // class change can raise it without new experience.
        m_maxLevel = UnitCommonDataManager.Instance.GetMaxLevel(card.rarityId, rank);
        // Experience beyond the cap doesn't count: if it is enough for level 55 and the maximum is
        // 50, the level is 50.
        m_level = Math.Min(tables.UnitExperience.GetLevel(card.rarityId, levelExp), m_maxLevel);
        SkillId = skillId;
        // An unknown skill is looked up as recipe 0, and the skill level is then capped by what
        // that returns.
        MaxSkillLevel = SkillDataBase.Instance.GetMaxLevel(SkillDataBase.Instance.GetSkillData(skillId)?.recipeId ?? 0);
        SkillLevel = Math.Min(skillLevel, MaxSkillLevel);
        // Zero at the maximum level, which NextLevelExpText shows as a dash.
        NextLevelExp = m_maxLevel > m_level ? tables.UnitExperience.GetDifferenceExp(card.rarityId, m_level + 1, levelExp) : 0;
        NeedMaxLevelExp = m_level == m_maxLevel ? 0 : tables.UnitExperience.GetDifferenceExp(card.rarityId, m_maxLevel, levelExp);
        // Entries beyond the fourth are ignored, and a missing array gives no rounds, so the index
        // below never meets null.
        for (int i = 0; i < Math.Min(EquipmentSlots, equipmentBasisData?.Length ?? 0); i++)
            m_equipmentData[i] = EquipmentManager.Instance.CreateData(equipmentBasisData![i]);
        // Has to come last, because it reads the level, the maximum level and the equipment set
        // above.
        Setup();
    }

    public override eBattleObjectType ObjectType => eBattleObjectType.Player;
    /// <summary>
    /// Zero means that no costume is set, and the card's own pictures are used.
    /// </summary>
    public override int ResourceId => m_overrideResourceId != 0 ? m_overrideResourceId : m_baseData.resource;
    public override int OriginResourceId => m_baseData.resource;
    public override int ClassId => m_jobData.id;
    public override string FullName => $"【{Nickname}】{Name}";
    public override int Rarity => m_baseData.rarityId;
    public override int Life => m_life;
    public override int Power => m_power;
    public override int Defense => m_defense;
    public override int MagicDefense => m_magicDefense;
    public override eDamageCalcType HitType => m_jobData.hitType;
    public override int AttackRange => m_attackRange;
    public override int AttackSpeed => m_attackSpeed;
    public override int AttackInterval => m_attackInterval;
    public override int AttackCount => m_jobData.attackCount;
    public override int TargetNum => m_jobData.targetNum;
    public override eEngageType TargetType => m_jobData.targetType;
    public override eEngageType ReceiveType => m_baseData.receiveType;
    /// <summary>
    /// A missile on the card goes before that of the class.
    /// </summary>
    public override int MissileIndex => m_baseData.missileId > 0 ? m_baseData.missileId : m_jobData.missile;
    public override int MoveSpeed => m_jobData.moveSpeed;
    public override CharacterType.Move MoveType => m_baseData.moveAction is eMoveActionType.Fly or eMoveActionType.FlyShoot ? CharacterType.Move.Fly : CharacterType.Move.Ground;
    public override int Level => m_level;
    public override int MaxLevel => m_maxLevel;
    public override CharacterType.DrawIllust PictureDrawIllust { get; }
    public override CharacterType.DrawIllust SdCharaDrawIllust { get; }
    public override CharacterType.DrawIllust IconDrawIllust { get; }
    public override eSummonPointType SummonType => m_jobData.summonType;
    public override int BlockNum => m_jobData.blockNum;

    /// <summary>
    /// ChangeCost is added on each read, so it can change at any time. The sum never goes below
    /// zero: a cost of 12 with a change of -15 gives 0.
    /// </summary>
    public virtual int Cost => Math.Max(0, m_cost + ChangeCost);
    public int ChangeCost { get; set; }

    public string JobName => m_jobData.name;
    public int JobSystemId => m_jobData.system_id;
    public int MoveCost => m_jobData.moveCost;
    public eMoveActionType moveAction => m_baseData.moveAction;
    public int SkillId { get; }
    public int SkillLevel { get; }
    public int MaxSkillLevel { get; }
    public int Rank { get; }
    public long LevelExp { get; }
    public long NextLevelExp { get; }
    public long NeedMaxLevelExp { get; }
    public int MaxAwakingCost { get; }
    public int UseAwakingCost { get; }
    public string NextLevelExpText => NextLevelExp < 1 ? "-" : $"{NextLevelExp}";
    public int InitialSubSkillSlotCount => m_baseData.subSkillSlot;

    /// <summary>Each class change opens one more.</summary>
    public int ExtendedSubSkillSlotCount => Rank;
    public int[] SubSkillSlots => m_attachAbilityIds;
    public int[] GetAwakeAbility() => m_awakeAbilityIds;
    public int ReSortieInterval => m_baseData.reSortieInterval;
    public bool IsClassChanged => Rank > 0;
    public bool IsLevelMax => Level == MaxLevel;
    public bool IsMaxClassChange => !GameDataFactory.Instance.AnyNextJob(ClassId, 1);
    public bool IsMaxAwakePoint => MaxAwakingCost > MaxAwakePoint;
    /// <summary>
    /// At the maximum level there is no next level to measure against, so the table isn't asked.
    /// </summary>
    public float GetNowExpRate => IsLevelMax ? 100f : GameDataFactory.Instance.UnitExperience.GetNextExpRate(Rarity, m_level, LevelExp);

    /// <summary>The pictures of a costume. A restricted one can't be shown.</summary>
    public int OverrideResourceId
    {
        get => m_overrideResourceId;
        // A restricted costume is stored as 0, so ResourceId falls back to the card. Without a
        // skin table the value is taken as it is.
        set => m_overrideResourceId = Array.Exists(GameDataFactory.Instance.UnitSkinTable?.table ?? [], skin => skin.resource_id == value && skin.is_restricted) ? 0 : value;
    }

    /// <summary>The equipment that the next class asks for.</summary>
    public cEquipmentRankPattern? GetTargetEquipmentPatterns() => GameDataFactory.Instance.GetTargetEquipmentPatterns(Id, Rank);

    /// <summary>
    /// Compares slot by slot, so the right items in the wrong order don't fit. Zip stops at the
    /// shorter list, and without a pattern the answer is false.
    /// </summary>
    public bool IsMuchAllEquipPattern() =>
        GetTargetEquipmentPatterns() is { } wanted && m_equipmentData.Zip(wanted.pattern, static (worn, id) => worn?.ItemId == id).All(static fits => fits);

    /// <summary>
    /// All three must hold: a further class exists, the level is at the maximum of the present
    /// rank, and the worn items fit the pattern.
    /// </summary>
    public bool CanClassChange() => !IsMaxClassChange && IsLevelMax && IsMuchAllEquipPattern();

    /// <summary>What a friend pays for it.</summary>
    public long GetRentalCost()
    {
        // The weight of each rank by rarity. Rarities not named here get 0, so their rank doesn't
        // change the price.
        float factor = RarityData.ToRarity() switch
        {
            CharacterType.RarityType.R or CharacterType.RarityType.HR => 0.8f,
            CharacterType.RarityType.SR => 0.9f,
            CharacterType.RarityType.SSR => 1f,
            _ => 0f,
        };
        // The cast drops the fraction. An SSR unit of level 50 and rank 2 gives 4.9 + 30 + 1 =
        // 35.9, so 35.
        return (long)((Level - 1) * 0.1 + 30.0 + factor * (Rank - 1));
    }

    /// <summary>
    /// Runs lazily, so the abilities are looked up as the caller enumerates, and again on each new
    /// pass. Lookups that return null are left out.
    /// </summary>
    public override IEnumerable<cAbilityData> GetAbilityDataList()
    {
        var tables = AbilityDataBase.Instance;
        foreach (var ability in base.GetAbilityDataList()) yield return ability;
        if (tables.GetLoadData(eAbilityType.Normal, m_jobData.ability) is { } ofClass) yield return ofClass;
        if (tables.GetLoadData(eAbilityType.Normal, m_mainTribeData?.ability ?? 0) is { } ofTribe) yield return ofTribe;
        foreach (var ability in GetActivateSubSkillAbilityDataList()) yield return ability;
        // ObjectType can be overridden, so a subclass that reports Bom ends here, without
        // awakening abilities.
        if (IsBom) yield break;

        foreach (var ability in GetAwakingAbilityDataList()) yield return ability;
    }

    /// <summary>
    /// Looks up each attached id in slot order. OfType drops those without data, so positions in
    /// the result may differ from the slots.
    /// </summary>
    public IEnumerable<cAttachAbilityData> GetSubSkillAbilityDataList() => m_attachAbilityIds.Select(AbilityDataBase.Instance.GetAttachAbilityData).OfType<cAttachAbilityData>();

    /// <summary>Of one family, named by the first word, only the rarest acts; of equal ones the first.</summary>
    public IEnumerable<cAttachAbilityData> GetActivateSubSkillAbilityDataList()
    {
        // Keeps the order in which families first appear. A rarer ability takes over the place of
        // the one it replaces.
        var byFamily = new OrderedDictionary<string, cAttachAbilityData>();
        foreach (var ability in GetSubSkillAbilityDataList())
        {
            // Splits at the first white space: "Guard I" and "Guard II" both belong to "Guard",
            // and a name without a space is its own family.
            string family = ability.name.Split((char[]?)null, 2)[0];
            if (!byFamily.TryGetValue(family, out var held) || ability.rarity > held.rarity) byFamily[family] = ability;
        }
        return byFamily.Values;
    }

    /// <summary>
    /// The numbers count from 1 and point into the card's list, so 3 reads index 2. Numbers outside
    /// 1 to 5 are dropped before they can be used as an index.
    /// </summary>
    public IEnumerable<cAbilityData> GetAwakingAbilityDataList() => m_awakeAbilityIds
        .Where(static number => number is >= 1 and <= 5)
        .Select(number => AbilityDataBase.Instance.GetLoadData(eAbilityType.Normal, m_baseData.AwakingAbilities[number - 1])).OfType<cAbilityData>();

    /// <summary>
    /// Every restriction has to allow the unit. The class is compared by JobSystemId, not ClassId,
    /// and a unit without an attribute counts as 0, which fails any element restriction.
    /// </summary>
    public bool CanAttachSubSkill(cAttachAbilityData? subSkill) =>
        subSkill != null && Allows(subSkill.restrictionForClass, JobSystemId) && Allows(subSkill.restrictionForTribe, MainTribe) &&
        Allows(subSkill.restrictionForElement, Attribute?.Id ?? 0) && Allows(subSkill.restrictionForFamily, m_baseData.familyId);

    /// <summary>One stat: between the class's lowest and highest, in percent of the card's.</summary>
    public static int CalcBaseParam(int defaultNum, int maxNum, float levelRate, int revisionNum) =>
        (int)(((maxNum - defaultNum) * levelRate + defaultNum) * revisionNum / 100f);

    /// <summary>
    /// A restriction below 1 means that there is none.
    /// </summary>
    static bool Allows(int restriction, int value) => restriction < 1 || restriction == value;

    /// <summary>
    /// Computes the stats from class, card and level, then adds the equipment. It adds onto values
    /// set at its start, so running it again doesn't count equipment twice.
    /// </summary>
    void Setup()
    {
        var job = m_jobData;
        // Level 1 gives 0, which is the lowest value of the class. The test for 0 avoids a
        // division by zero.
        float t = MaxLevel == 0 ? 0f : Math.Clamp((Level - 1) / (float)MaxLevel, 0f, 1f);
        m_cost = job.cost + m_baseData.cost;
        m_life = CalcBaseParam(job.minLife, job.maxLife, t, m_baseData.life);
        m_power = CalcBaseParam(job.minPower, job.maxPower, t, m_baseData.power);
        m_defense = CalcBaseParam(job.minDefense, job.maxDefense, t, m_baseData.defense);
        m_magicDefense = CalcBaseParam(job.minMagicDefense, job.maxMagicDefense, t, m_baseData.magicDefense);
        m_attackRange = job.attackRange;
        m_attackSpeed = GenericAttackSpeed + job.attackSpeed;
        m_attackInterval = job.attackInterval;
        // Equipment counts in full at any level, because its amounts are added after the level and
        // the card's percentage have been applied.
        foreach (var equipment in m_equipmentData)
        {
            if (equipment == null) continue;

            m_life += equipment.Life;
            m_power += equipment.Power;
            m_defense += equipment.Defense;
            m_magicDefense += equipment.MagicResist;
            m_attackRange += equipment.Range;
            m_attackSpeed += equipment.AttackSpeed;
            m_attackInterval += equipment.AttackInterval;
        }
    }
}
