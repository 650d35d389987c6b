namespace kvo.battle;

/// <summary>
/// A character for battles, icons and screens. Fighters are created from one of its kinds: <see cref="PlayerData"/>
/// for units, <see cref="TokenData"/> for tokens, <see cref="BomData"/> for support units, <see cref="EnemyData"/> for
/// enemies.
/// </summary>
public abstract class CharacterDataBase(BattleTables tables)
{
    /// <summary>The tables from which it is created.</summary>
    public BattleTables Tables => tables;

    Rarity? m_rarity;

    // Identity
    public abstract eBattleObjectType ObjectType { get; }
    public abstract int Id { get; }

    /// <summary>The number of its pictures, including those of its costume.</summary>
    public abstract int ResourceId { get; }

    /// <summary>The number of its pictures without a costume.</summary>
    public virtual int OriginResourceId => ResourceId;
    public abstract int PictureTextId { get; }
    public abstract int ClassId { get; }
    public abstract string Nickname { get; }
    public abstract string FullName { get; }
    public abstract string Name { get; }
    public abstract string Kana { get; }
    public abstract AttributeData Attribute { get; }
    public abstract CharacterType.Gender Gender { get; }
    public abstract int MainTribe { get; }
    public abstract int SubTribe { get; }
    public abstract string TribeName { get; }
    public abstract string TribeAbilityName { get; }
    public abstract string TribeAbilityDesc { get; }
    public abstract int Rarity { get; }
    public abstract int Level { get; }
    public abstract int MaxLevel { get; }

    // Looks
    public abstract int DrawSize { get; }
    public abstract bool LookReversed { get; }
    public abstract Color ColorSetting { get; }
    public abstract int DrawOrder { get; }
    public abstract CharacterType.DrawIllust PictureDrawIllust { get; }
    public abstract CharacterType.DrawIllust SdCharaDrawIllust { get; }
    public abstract CharacterType.DrawIllust IconDrawIllust { get; }
    public abstract string Effect { get; }
    public abstract int AttackMotion { get; }
    public abstract int AttackMotionBlock { get; }
    public abstract int AttackSkillMotion { get; }
    public abstract int AttackSkillMotionBlock { get; }
    public abstract int AttackExtraMotion { get; }

    // Fighting
    public abstract int Life { get; }
    public abstract int Power { get; }
    public abstract int Defense { get; }
    public abstract int MagicDefense { get; }
    public abstract eDamageCalcType HitType { get; }
    public abstract int AttackRange { get; }

    /// <summary>Percent.</summary>
    public virtual int AttackSpeed => 100;

    /// <summary>Frames.</summary>
    public abstract int AttackInterval { get; }
    public abstract int AttackCount { get; }
    public abstract int TargetNum { get; }
    public abstract eEngageType TargetType { get; }
    public abstract eEngageType ReceiveType { get; }
    public abstract int ReceiveRange { get; }
    public abstract int MissileIndex { get; }
    public abstract ExtraDefine.AttackSortConfig SortConfig { get; }
    public abstract int ModeChangeId { get; }

    // Movement and place
    public abstract int MoveSpeed { get; }
    public abstract CharacterType.Move MoveType { get; }
    public virtual float AirFloating => 0f;
    public abstract eSummonPointType SummonType { get; }
    public abstract eSummonPointType AdditionalSummonType { get; }

    /// <summary>How many enemies it can block.</summary>
    public abstract int BlockNum { get; }

    /// <summary>Units that can block fewer enemies than this can't block it.</summary>
    public abstract int NeedBlockNum { get; }

    /// <summary>Evaluated again each time it is read.</summary>
    public abstract IEnumerable<cAbilityData> GetAbilityDataList();

    /// <summary>Creates new abilities each time it is read. They belong to this record.</summary>
    public abstract IEnumerable<Ability> GetAbilityList();
    public abstract Skill? GetSkill();
    public abstract SpecialSkill? GetSpecialSkill();
    public abstract void SetSkill(Skill? skill);
    public abstract void SetSpecialSkill(SpecialSkill? skill);

    public Rarity RarityData => m_rarity ??= tables.GetRarity(Rarity);
    public CharacterStatistics Statistics { get; private set; } = new();
    public CharacterStatusResistance StatusResistance { get; private set; } = new();

    /// <summary>Called for a copy, so that it gets its own values.</summary>
    protected void SeparateValues()
    {
        Statistics = new CharacterStatistics();
        StatusResistance = StatusResistance.Clone();
    }

    public bool IsPureUnit => (ObjectType & (eBattleObjectType.Bom | eBattleObjectType.Token)) == 0;

    /// <summary>Whether it is a token. Support units count as tokens too.</summary>
    public bool IsToken => ObjectType.Has(eBattleObjectType.Token);
    public bool IsBom => ObjectType.Has(eBattleObjectType.Bom);
}
