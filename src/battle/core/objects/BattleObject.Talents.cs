namespace kvo.battle;

/// <summary>The talents of a fighter: from its abilities, from its circle, and from others.</summary>
public abstract partial class BattleObject
{
    readonly TalentExecutor m_earlyTalentExecutor = new();
    readonly TalentExecutor m_talentExecutor = new();
    readonly List<Talent> m_additionalTalents = [];

    /// <summary>Used for events whose executor nobody keeps; null while such an event is running.</summary>
    TalentExecutor? m_instantExecutor = new();

    /// <summary>The talents that buffs lend to this fighter.</summary>
    readonly GivenTalents m_givenTalents = new();

    /// <summary>The data for one use of this fighter's talents.</summary>
    public TalentCall Call(BattleObject? guest = null, TalentOption? option = null) => new(Battle, this, guest, option);

    // Hot: everybody, in every step and at each blow. The order is the one in which talents act.
    /// <summary>Offers an event to all talents. Each decides by itself whether it takes part.</summary>
    public void RegistExeTalentData(TalentExecutor executor, Trigger trigger, in TalentCall call)
    {
        foreach (var ability in m_ability) ability.RegistExeTalentData(executor, trigger, call);
        foreach (var ability in m_summonAbility) ability.RegistExeTalentData(executor, trigger, call);
        foreach (var talent in m_additionalTalents) talent.RegistExeTalentData(executor, trigger, call);
        m_givenTalents.RegistExeTalentData(executor, trigger, call);
        ActLoadExeTalent(executor, trigger, call);
    }

    /// <summary>Runs the talents that were offered before and wait for this moment.</summary>
    public void ExecuteTalent(Activate timing, in TalentCall call) => m_talentExecutor.Action(timing, call);

    /// <summary>Lets talents answer a question that can be asked repeatedly, such as a price.</summary>
    public void AskTalent(Activate timing, in TalentCall call) => m_talentExecutor.Ask(timing, call);

    /// <summary>
    /// Offers an event to the talents and runs them. The returned executor can run them at later moments as well.
    /// </summary>
    /// <param name="timing">With None, talents act only while they are offered.</param>
    public TalentExecutor ExecuteInstantTalent(Trigger trigger, in TalentCall call, Activate timing = Activate.None)
    {
        var executor = new TalentExecutor();
        ExecuteInstantTalent(executor, trigger, call, timing);
        return executor;
    }

    public void UnloadTalent(Talent talent)
    {
        talent.UnloadExeTalent(m_earlyTalentExecutor);
        talent.UnloadExeTalent(m_talentExecutor);
    }

    public void AddAdditionalTalent(Talent talent)
    {
        talent.Prepare();
        m_additionalTalents.Add(talent);
    }

    /// <summary>Lends talents to the fighter. A buff has to call this in every step.</summary>
    public void AddGiveTalent(IReadOnlyList<Talent>? talents) => m_givenTalents.Add(talents ?? [], this);

    /// <summary>Offers the event to talents that only this kind of fighter has. They come last.</summary>
    protected virtual void ActLoadExeTalent(TalentExecutor executor, Trigger trigger, in TalentCall call) { }

    /// <summary>Runs talents for an event without returning the executor, which needs no memory.</summary>
    /// <param name="then">A second moment directly after the first.</param>
    protected internal void ExecuteAndForget(
        Trigger trigger, in TalentCall call, Activate timing = Activate.None, Activate then = Activate.None)
    {
        var executor = m_instantExecutor ?? new();
        m_instantExecutor = null;
        ExecuteInstantTalent(executor, trigger, call, timing);
        if (then != Activate.None) executor.Action(then, call);
        executor.Forget();
        m_instantExecutor = executor;
    }

    void ExecuteInstantTalent(TalentExecutor executor, Trigger trigger, in TalentCall call, Activate timing)
    {
        if (timing == Activate.None)
        {
            RegistExeTalentData(executor, trigger, call);
            return;
        }
        RegistExeTalentData(executor, trigger, call with { Option = null });
        executor.Action(timing, call);
    }

    void ExecutePassiveTalents(TalentExecutor executor, Trigger trigger, in TalentCall call)
    {
        RegistExeTalentData(executor, trigger, call);
        executor.Action(Activate.Passive, call);
    }

    void StopAdditionalTalent()
    {
        foreach (var talent in m_additionalTalents) talent.Deactivate();
    }
}
