/*
 * Runs the abilities of a circle and hands out its treasure. Action compares this step with the
 * last one: the step in which a unit comes to rest runs Land once, and each step in which it
 * stands there loads the PointLanding abilities. Both ability lists share one talent executor.
 * SetSummonCharacter unloads the circle's own abilities when the occupant changes and clears
 * m_isLanding, so the next unit lands anew.
 */
namespace kvo.battle;

/// <summary>The effects of a circle on those who stand there, and its treasure.</summary>
public sealed partial class SummonPoint
{
    /// <summary>The ability of circles for fighters with the same attribute.</summary>
    const int MatchAttributeAbilityId = 1;

    readonly List<Ability> m_ability = [];
    readonly List<Ability> m_treasureAbility = [];
    readonly TalentExecutor m_talentExecutor = new();

    /// <summary>Whether somebody stands there and isn't only passing.</summary>
    bool m_isLanding;
    bool m_evenOnceLand;

    public eTreasureBoxRarity TreasureRarity { get; init; }

    /// <summary>Whether the treasure was found.</summary>
    public bool IsAcquired { get; private set; }

    /// <summary>The units that its abilities can call.</summary>
    public IEnumerable<int> GetExtraPlayerIndexes() =>
        m_ability.SelectMany(static ability => ability.GetExtraPlayerIndexes());

    // Hot: every circle, every step.
    internal void Action()
    {
        bool wasLanding = m_isLanding;
        // A moving unit is registered on its goal as soon as it sets out, so it counts only once
        // it has stopped.
        m_isLanding = m_character is { IsMovingOrMoveStandby: false };
        if (!m_isLanding) return;

        if (!wasLanding) Land(m_character!);
        LoadAbility(m_ability, Trigger.PointLanding, new(battle, m_character, null, null));
    }

    void Land(Player unit)
    {
        // CanMove ignores the seal, so a unit that walks in opens it here, and CanSummon can allow
        // new units later.
        IsSealed = false;
        var call = new TalentCall(battle, unit);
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
        // The first landing sets this for good, so later units don't load the treasure again.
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
        // Treasure abilities are left out, so a leaving unit doesn't end them here.
        foreach (var ability in m_ability) ability.UnloadExeTalent(m_talentExecutor);
    }
}
