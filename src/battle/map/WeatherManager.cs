namespace kvo.battle;

/// <summary>The weather over the field, which strengthens some and weakens others. There is one at a time.</summary>
public sealed class WeatherManager(GameSystem battle)
{
    const int NoLimit = -1;

    readonly TalentExecutor m_talentExecutor = new();
    int m_durationCounter = NoLimit;
    int m_priority = int.MaxValue;

    /// <summary>Null without weather.</summary>
    public ExtraDefine.Weather? Weather { get; private set; }

    /// <summary>What the weather does to everybody; null without weather.</summary>
    public Ability? Ability { get; private set; }

    /// <summary>A weaker weather never takes the place of a stronger one, an equal one does.</summary>
    /// <param name="abilityId">A row of the extra abilities. Without one, or
    /// for an unknown weather, everything stays as it is.</param>
    /// <param name="duration">Steps; -1 for no end.</param>
    /// <param name="priority">A smaller number is stronger.</param>
    public void SetWeather(ExtraDefine.Weather weather, int abilityId, int duration = NoLimit, int priority = 0)
    {
        if (m_priority < priority) return;
        if (battle.Setup.Tables.WeatherTable.GetData((int)weather) is null) return;
        if (battle.Setup.Tables.Abilities.GetLoadData(eAbilityType.Extra, abilityId) is not { } ability) return;

        Ability?.Stop();
        Weather = weather;
        Ability = new(battle.Setup.Tables, ability, null);
        m_durationCounter = duration;
        m_priority = priority;
        battle.Stage.WeatherChanged();
    }

    // Hot: every step.
    public void Action()
    {
        if (m_durationCounter == 0) ClearWeather();
        else if (m_durationCounter > 0) m_durationCounter--;

        Ability?.RegistExeTalentData(m_talentExecutor, Trigger.Passive, new(battle, null, null, null));
    }

    void ClearWeather()
    {
        Ability?.Stop();
        Ability = null;
        Weather = null;
        m_durationCounter = NoLimit;
        m_priority = int.MaxValue;
        battle.Stage.WeatherChanged();
    }
}
