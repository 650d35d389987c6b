namespace kvo.battle;

/// <summary>
/// One character as battle, icons and screens see it. A unit on the field is made from one of its kinds:
/// <see cref="PlayerData"/> for units, <see cref="TokenData"/>,
/// <see cref="BomData"/> for support units, <see cref="EnemyData"/>.
/// </summary>
public abstract class CharacterDataBase(BattleTables tables)
{
    /// <summary>The content from which it is made.</summary>
    public BattleTables Tables => tables;

    Rarity? m_rarity;

    // Who it is
    public abstract eBattleObjectType ObjectType { get; }
    public abstract int Id { get; }

    /// <summary>Names its pictures, those of the costume that it wears.</summary>
    public abstract int ResourceId { get; }

    /// <summary>The same without a costume.</summary>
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

    // How it looks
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

    // How it fights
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

    // How it moves and stands
    public abstract int MoveSpeed { get; }
    public abstract CharacterType.Move MoveType { get; }
    public virtual float AirFloating => 0f;
    public abstract eSummonPointType SummonType { get; }
    public abstract eSummonPointType AdditionalSummonType { get; }

    /// <summary>How many enemies it stops.</summary>
    public abstract int BlockNum { get; }

    /// <summary>How many must stand in its way to stop it.</summary>
    public abstract int NeedBlockNum { get; }

    /// <summary>Looked up anew each time it is walked.</summary>
    public abstract IEnumerable<cAbilityData> GetAbilityDataList();

    /// <summary>New ones each time it is walked, owned by this record.</summary>
    public abstract IEnumerable<Ability> GetAbilityList();
    public abstract Skill? GetSkill();
    public abstract SpecialSkill? GetSpecialSkill();
    public abstract void SetSkill(Skill? skill);
    public abstract void SetSpecialSkill(SpecialSkill? skill);

    public Rarity RarityData => m_rarity ??= tables.GetRarity(Rarity);
    public CharacterStatistics Statistics { get; private set; } = new();
    public CharacterStatusResistance StatusResistance { get; private set; } = new();

    /// <summary>For a copy, which has its own from then on.</summary>
    protected void SeparateValues()
    {
        Statistics = new CharacterStatistics();
        StatusResistance = StatusResistance.Clone();
    }

    public bool IsPureUnit => (ObjectType & (eBattleObjectType.Bom | eBattleObjectType.Token)) == 0;

    /// <summary>Support units are tokens too.</summary>
    public bool IsToken => ObjectType.Has(eBattleObjectType.Token);
    public bool IsBom => ObjectType.Has(eBattleObjectType.Bom);
}
