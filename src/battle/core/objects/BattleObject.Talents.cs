namespace kvo.battle;

/// <summary>The talents that he has from his abilities, from the point he stands on, and from others.</summary>
public abstract partial class BattleObject
{
    readonly TalentExecutor m_earlyTalentExecutor = new();
    readonly TalentExecutor m_talentExecutor = new();
    readonly List<Talent> m_additionalTalents = [];

    /// <summary>For events after which nobody asks for it again; null while one of them runs.</summary>
    TalentExecutor? m_instantExecutor = new();

    /// <summary>Lent by buffs.</summary>
    readonly GivenTalents m_givenTalents = new();

    /// <summary>One use of a talent of his.</summary>
    public TalentCall Call(BattleObject? guest = null, TalentOption? option = null) => new(Battle, this, guest, option);

    // Hot: everybody, every step, and at each blow. The order is that in which talents act.
    /// <summary>Offers all his talents for an event. Whether one joins is its own decision.</summary>
    public void RegistExeTalentData(TalentExecutor executor, Trigger trigger, in TalentCall call)
    {
        foreach (var ability in m_ability) ability.RegistExeTalentData(executor, trigger, call);
        foreach (var ability in m_summonAbility) ability.RegistExeTalentData(executor, trigger, call);
        foreach (var talent in m_additionalTalents) talent.RegistExeTalentData(executor, trigger, call);
        m_givenTalents.RegistExeTalentData(executor, trigger, call);
        ActLoadExeTalent(executor, trigger, call);
    }

    /// <summary>Runs what was offered before and waits for this moment.</summary>
    public void ExecuteTalent(Activate timing, in TalentCall call) => m_talentExecutor.Action(timing, call);

    /// <summary>Lets them answer a question that may be asked again and again, such as a price.</summary>
    public void AskTalent(Activate timing, in TalentCall call) => m_talentExecutor.Ask(timing, call);

    /// <summary>
    /// Offers his talents for an event and runs them. Whoever keeps the answer can run them at later moments, too.
    /// </summary>
    /// <param name="timing">With none they act while they are offered, and only then.</param>
    public TalentExecutor ExecuteInstantTalent(Trigger trigger, in TalentCall call, Activate timing = Activate.None)
    {
        var executor = new TalentExecutor();
        ExecuteInstantTalent(executor, trigger, call, timing);
        return executor;
    }

    public void UnloadTalent(Talent? talent) => talent?.UnloadExeTalent(m_talentExecutor);

    public void AddAdditionalTalent(Talent talent)
    {
        talent.Prepare();
        m_additionalTalents.Add(talent);
    }

    /// <summary>A buff lends these; it does so again in every step.</summary>
    public void AddGiveTalent(IReadOnlyList<Talent>? talents) => m_givenTalents.Add(talents ?? [], this);

    /// <summary>Offers those that only his kind has; they are the last.</summary>
    protected virtual void ActLoadExeTalent(TalentExecutor executor, Trigger trigger, in TalentCall call) { }

    /// <summary>The same when nobody keeps the answer: it costs no memory.</summary>
    /// <param name="then">A second moment, right after the first.</param>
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
