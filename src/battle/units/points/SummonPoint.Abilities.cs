namespace kvo.battle;

/// <summary>What a circle does to whoever stands on it, and what he finds there.</summary>
public sealed partial class SummonPoint
{
    /// <summary>Of the circles' abilities the one for somebody whose attribute fits.</summary>
    const int MatchAttributeAbilityId = 1;

    readonly List<Ability> m_ability = [];
    readonly List<Ability> m_treasureAbility = [];
    readonly TalentExecutor m_talentExecutor = new();

    /// <summary>Somebody stands there, and doesn't only pass.</summary>
    bool m_isLanding;
    bool m_evenOnceLand;

    public eTreasureBoxRarity TreasureRarity { get; init; }

    /// <summary>Somebody has found the treasure.</summary>
    public bool IsAcquired { get; private set; }

    /// <summary>Units that its abilities can call.</summary>
    public IEnumerable<int> GetExtraPlayerIndexes() =>
        m_ability.SelectMany(static ability => ability.GetExtraPlayerIndexes());

    // Hot: every circle, every step.
    internal void Action()
    {
        bool wasLanding = m_isLanding;
        m_isLanding = m_character is { IsMovingOrMoveStandby: false };
        if (!m_isLanding) return;

        if (!wasLanding) Land(m_character!);
        LoadAbility(m_ability, Trigger.PointLanding, new(battle, m_character, null, null));
    }

    void Land(Player unit)
    {
        IsSealed = false;
        var call = new TalentCall(battle, unit, null, null);
        LoadAbility(m_ability, Trigger.PointJustLand, call);
        FindTreasure();
        if (!m_evenOnceLand)
        {
            m_evenOnceLand = true;
            LoadAbility(m_ability, Trigger.PointFirstJustLand, call);
        }
        if (IsMatchAttribute(unit.Attribute.Id)) MatchAttribute(unit);
    }

    void FindTreasure()
    {
        if (IsAcquired) return;

        IsAcquired = true;
        var option = new TalentOption();
        option.Set(TalentOption.ValueType.SummonPoint, id);
        LoadAbility(m_treasureAbility, Trigger.GetTreasure, new(battle, null, null, option));
    }

    void MatchAttribute(Player unit)
    {
        var call = unit.Call(option: new TalentOption());
        var executor = unit.ExecuteInstantTalent(Trigger.SummonMatchAttribute, call, Activate.MatchAttribute);
        unit.AddSummonAbility(battle.Setup.Tables.SummonPointTable.GetData(MatchAttributeAbilityId));
        unit.RegistExeTalentData(executor, Trigger.SummonMatchAttribute, call);
    }

    void LoadAbility(List<Ability> abilities, Trigger timing, in TalentCall call)
    {
        foreach (var ability in abilities) ability.RegistExeTalentData(m_talentExecutor, timing, call);
    }

    void UnloadAbility()
    {
        foreach (var ability in m_ability) ability.UnloadExeTalent(m_talentExecutor);
    }
}
