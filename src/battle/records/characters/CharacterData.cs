/*
 * Serves a character's values straight from its table row, which stays the single source, so
 * nothing is copied here. The constructor resolves the two tribe rows once, while abilities are
 * looked up by id through the tables when asked for. Skills are not created here: they stay null
 * until somebody hands them over through the setters. Derived classes can widen the ability list
 * by overriding GetAbilityDataList, and GetAbilityList follows that override.
 */
namespace kvo.battle;

/// <summary>The values from a character's row. Derived classes add what depends on class, level and player.</summary>
public abstract class CharacterData<TRow> : CharacterDataBase where TRow : cCharacterBase
{
    /// <summary>
    /// Belongs to the tables, which several battles share, so treat it as read-only: a change would
    /// show in every character made from the same row.
    /// </summary>
    protected readonly TRow m_baseData;
    readonly cTribeData? m_mainTribeData;
    readonly cTribeData? m_subTribeData;
    Skill? m_skill;
    SpecialSkill? m_specialSkill;
    /// <summary>
    /// Both tribe abilities are filled by LoadTribeAbility, so call that before reading them.
    /// </summary>
    Ability? m_mainTribeAbility;
    Ability? m_subTribeAbility;

    protected CharacterData(BattleTables tables, TRow baseData) : base(tables)
    {
        m_baseData = baseData;
        // Null for a tribe without a row; the texts below then fall back to an empty string.
        m_mainTribeData = tables.TribeTable.GetData(baseData.mainTribe);
        m_subTribeData = tables.TribeTable.GetData(baseData.subTribe);
    }

    public override int Id => m_baseData.id;
    public override int ResourceId => m_baseData.resource;
    public override int PictureTextId => m_baseData.picture;
    public override string Nickname => m_baseData.nickname;
    public override string FullName => m_baseData.charaName;
    public override string Name => m_baseData.charaName;
    public override string Kana => m_baseData.kana;
    /// <summary>
    /// Not null even for an unknown element, because GetAttribute answers with an empty row.
    /// </summary>
    public override AttributeData Attribute => Tables.GetAttribute(m_baseData.element);
    public override CharacterType.Gender Gender => m_baseData.gender;
    public override int MainTribe => m_baseData.mainTribe;
    public override int SubTribe => m_baseData.subTribe;
    public override int DrawSize => m_baseData.drawSize;
    public override bool LookReversed => m_baseData.lookReversed;
    public override int DrawOrder => m_baseData.drawOrder;
    public override int Life => m_baseData.life;
    public override int Power => m_baseData.power;
    public override int Defense => m_baseData.defense;
    public override int MagicDefense => m_baseData.magicDefense;
    public override string Effect => m_baseData.effect;
    public override int AttackMotion => m_baseData.attackMotion;
    public override int AttackMotionBlock => m_baseData.attackMotionBlock;
    public override int AttackSkillMotion => m_baseData.attackSkillMotion;
    public override int AttackSkillMotionBlock => m_baseData.attackSkillMotionBlock;
    public override int AttackExtraMotion => m_baseData.attackExtraMotion;
    public override int ReceiveRange => m_baseData.receiveRange;

    /// <summary>
    /// A tint chosen by number: 1 to 4 have their own colour, and any other value, 0 included,
    /// leaves the picture white.
    /// </summary>
    public override Color ColorSetting => m_baseData.colorSetting switch
    {
        1 => new Color(1f, 0.5f, 0.5f),
        2 => new Color(0.5f, 1f, 0.5f),
        3 => new Color(0.5f, 0.5f, 1f),
        4 => new Color(0.5f, 0.5f, 0.5f),
        _ => Color.White,
    };

    public override string TribeName => Join(m_mainTribeData?.tribe ?? "", m_subTribeData?.tribe ?? "");
    public string AwakedBonusText => m_mainTribeData?.awakedBonusText ?? "";

    public override string TribeAbilityName
    {
        get
        {
            LoadTribeAbility();
            return Join(m_mainTribeAbility?.GetName() ?? "", m_subTribeAbility?.GetName() ?? "");
        }
    }

    public override string TribeAbilityDesc
    {
        get
        {
            LoadTribeAbility();
            return Join(m_mainTribeAbility?.GetText(this) ?? "", m_subTribeAbility?.GetText(this) ?? "");
        }
    }

    public override IEnumerable<cAbilityData> GetAbilityDataList() => OwnAbilityDataList;
    /// <summary>
    /// Built from the overridable list, so rows that a derived class adds come along. The query is
    /// lazy: each enumeration makes new abilities owned by this character.
    /// </summary>
    public override IEnumerable<Ability> GetAbilityList() =>
        GetAbilityDataList().Select(row => new Ability(Tables, row, this));

    /// <summary>The abilities that belong to this character alone, without those of its class or its gear.</summary>
    public IEnumerable<Ability> GetOwnAbilityList() =>
        OwnAbilityDataList.Select(row => new Ability(Tables, row, this));
    public override Skill? GetSkill() => m_skill;
    public override SpecialSkill? GetSpecialSkill() => m_specialSkill;
    public override void SetSkill(Skill? skill) => m_skill = skill;
    public override void SetSpecialSkill(SpecialSkill? skill) => m_specialSkill = skill;

    /// <summary>
    /// Looks only at the first id. When that has no row the result is null, even if a later id has
    /// one.
    /// </summary>
    public cAbilityData? GetFirstAbilityData() => m_baseData.ability is [var first, ..] ? NormalAbility(first) : null;
    public int GetSkillRecipeId() => m_skill?.GetRecipeId() ?? 0;

    /// <summary>
    /// Ids without a row give null, and OfType drops those, so the list can be shorter than the
    /// row's ids.
    /// </summary>
    IEnumerable<cAbilityData> OwnAbilityDataList => m_baseData.ability.Select(NormalAbility).OfType<cAbilityData>();

    protected cAbilityData? MainTribeAbilityData => NormalAbility(m_mainTribeData?.ability ?? 0);

    protected cAbilityData? NormalAbility(int id) => Tables.Abilities.GetLoadData(eAbilityType.Normal, id);

    void LoadTribeAbility()
    {
        // Creates each ability on first use and keeps it. A tribe without an ability stays null
        // and is looked up again next time.
        m_mainTribeAbility ??= Own(MainTribeAbilityData);
        m_subTribeAbility ??= Own(NormalAbility(m_subTribeData?.ability ?? 0));
    }

    Ability? Own(cAbilityData? row) => row == null ? null : new Ability(Tables, row, this);

    /// <summary>
    /// Puts the slash only between two non-empty texts: "A" and "B" give "A/B", "A" and "" give
    /// "A", and two empty ones give "".
    /// </summary>
    static string Join(string main, string sub) => main.Length > 0 && sub.Length > 0 ? $"{main}/{sub}" : main + sub;
}
