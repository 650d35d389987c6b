namespace kvo.battle;

/// <summary>
/// The weather over the field, which makes some stronger and others weaker. There is one weather at a time.
/// </summary>
public sealed class WeatherManager(GameSystem battle)
{
    const int NoLimit = -1;

    readonly TalentExecutor m_talentExecutor = new();

    /// <summary>Used to ask whether somebody is immune, again and again; null while that is being asked.</summary>
    [NotState] (TalentExecutor Talents, TalentOption Answer)? m_question = (new(), new());

    int m_durationCounter = NoLimit;
    int m_priority = int.MaxValue;

    /// <summary>Null when there is no weather.</summary>
    public ExtraDefine.Weather? Weather { get; private set; }

    /// <summary>The effect of the weather on everybody; null when there is no weather.</summary>
    public Ability? Ability { get; private set; }

    /// <summary>Changes the weather, unless the present one is stronger.</summary>
    /// <param name="abilityId">A row of the extra abilities. Nothing changes without one, or for an unknown
    /// weather.</param>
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
    }

    // Hot: every step.
    public void Action()
    {
        if (m_durationCounter == 0) ClearWeather();
        else if (m_durationCounter > 0) m_durationCounter--;

        Ability?.RegistExeTalentData(m_talentExecutor, Trigger.Passive, new(battle));
    }

    // Hot: conditions of talents ask for it in every step.
    /// <summary>Whether a fighter isn't immune to a weather, whatever the present one is.</summary>
    /// <param name="target">Null for somebody who isn't on the field.</param>
    internal bool Affects(BattleObject? target, CharacterDataBase data, int weather)
    {
        var (talents, answer) = m_question ?? (new(), new());
        m_question = null;
        answer.Clear();
        answer.Set(TalentOption.ValueType.Weather, weather);
        answer.Set(TalentOption.ValueType.Result, 0);

        var call = new TalentCall(battle);
        if (target is not null) target.RegistExeTalentData(talents, Trigger.CheckWeather, call);
        else
            foreach (var ability in data.GetAbilityList())
                ability.RegistExeTalentData(talents, Trigger.CheckWeather, call);
        talents.Action(Activate.CheckWeather, call with { Option = answer });
        talents.Forget();
        m_question = (talents, answer);
        return answer.GetResult(TalentOption.ValueType.Result) < 1;
    }

    void ClearWeather()
    {
        Ability?.Stop();
        Ability = null;
        Weather = null;
        m_durationCounter = NoLimit;
        m_priority = int.MaxValue;
    }
}
