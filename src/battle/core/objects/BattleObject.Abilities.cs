namespace kvo.battle;

/// <summary>The abilities of a fighter: those of its card, and those of the circle on which it stands.</summary>
public abstract partial class BattleObject
{
    readonly List<Ability> m_ability = [];
    readonly List<Ability> m_summonAbility = [];

    /// <summary>The abilities that the fighter had before it changed into another character.</summary>
    readonly List<Ability> m_takeoverAbility = [];

    /// <summary>Adds the ability of the circle on which the fighter stands.</summary>
    public void AddSummonAbility(cAbilityData? data)
    {
        if (data is not null) m_summonAbility.Add(CreateAbility(data));
    }

    public void StopSummonAbility()
    {
        foreach (var ability in m_summonAbility) End(ability);
        m_summonAbility.Clear();
    }

    /// <summary>
    /// Reads the abilities of the fighter's card. Those that it had before keep everything that they have counted.
    /// </summary>
    protected void SetupAbility()
    {
        foreach (var data in Data.GetAbilityDataList()) m_ability.Add(TakeOver(data) ?? CreateAbility(data));
    }

    /// <summary>Ends the abilities that the fighter's new card doesn't have.</summary>
    protected void ClearTakeoverAbility()
    {
        foreach (var ability in m_takeoverAbility) End(ability);
        m_takeoverAbility.Clear();
    }

    void HandOverAbilities()
    {
        m_takeoverAbility.AddRange(m_ability);
        m_ability.Clear();
        m_summonAbility.Clear();
        m_additionalTalents.Clear();
    }

    void End(Ability ability)
    {
        ability.Stop();
        // Otherwise talents that wait for the fighter's blows would still change them.
        ability.UnloadExeTalent(m_talentExecutor);
    }

    /// <summary>Stops all abilities. They only react to the fighter's loss from then on.</summary>
    void StopAbility()
    {
        foreach (var ability in m_ability) ability.Stop();
    }

    Ability? TakeOver(cAbilityData data)
    {
        // Those of a fighter that fell have ended. If it comes back as somebody else, it gets them anew.
        int found = m_takeoverAbility.FindIndex(ability => !ability.IsStopped && ability.IsSameAbility(data));
        if (found < 0) return null;

        var taken = m_takeoverAbility[found];
        m_takeoverAbility.RemoveAt(found);
        return taken;
    }

    Ability CreateAbility(cAbilityData data) => new(Battle.Setup.Tables, data, Data, this);
}
