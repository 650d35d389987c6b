namespace kvo.battle;

/// <summary>His abilities: those of his record, and those of the point he stands on.</summary>
public abstract partial class BattleObject
{
    readonly List<Ability> m_ability = [];
    readonly List<Ability> m_summonAbility = [];

    /// <summary>Those of whom he was before he became somebody else.</summary>
    readonly List<Ability> m_takeoverAbility = [];

    /// <summary>From the point he stands on.</summary>
    public void AddSummonAbility(cAbilityData? data)
    {
        if (data is not null) m_summonAbility.Add(CreateAbility(data));
    }

    public void StopSummonAbility()
    {
        foreach (var ability in m_summonAbility) ability.Stop();
        m_summonAbility.Clear();
    }

    /// <summary>Takes those of his record. One that he had before goes on with all that it has counted.</summary>
    protected void SetupAbility()
    {
        foreach (var data in Data.GetAbilityDataList()) m_ability.Add(TakeOver(data) ?? CreateAbility(data));
    }

    /// <summary>Ends what his new record doesn't have.</summary>
    protected void ClearTakeoverAbility()
    {
        foreach (var ability in m_takeoverAbility) ability.UnloadExeTalent(m_talentExecutor);
        m_takeoverAbility.Clear();
    }

    void HandOverAbilities()
    {
        m_takeoverAbility.AddRange(m_ability);
        m_ability.Clear();
        m_summonAbility.Clear();
        m_additionalTalents.Clear();
    }

    /// <summary>From now on they only hear of his loss.</summary>
    void StopAbility()
    {
        foreach (var ability in m_ability) ability.Stop();
    }

    Ability? TakeOver(cAbilityData data)
    {
        int found = m_takeoverAbility.FindIndex(ability => ability.IsSameAbility(data));
        if (found < 0) return null;

        var taken = m_takeoverAbility[found];
        m_takeoverAbility.RemoveAt(found);
        return taken;
    }

    Ability CreateAbility(cAbilityData data) => new(Battle.Setup.Tables, data, Data, this);
}
