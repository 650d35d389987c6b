namespace kvo.battle;

/// <summary>The life of a fighter, its death, and what follows.</summary>
public abstract partial class BattleObject
{
    /// <summary>The way from the fight to the end. A fighter that comes back begins anew.</summary>
    enum Presence
    {
        Fighting,

        /// <summary>Its talents decide about its death. They may strike it again, which changes nothing.</summary>
        Dying,

        /// <summary>It has fallen or was called back, and leaves with the next step.</summary>
        Fallen,

        /// <summary>Its last motion is running.</summary>
        Leaving,

        /// <summary>Its last motion is over.</summary>
        Gone,
        Lost,
    }

    Presence m_presence;

    /// <summary>What talents have decided about the fighter's death, and then about its disappearance.</summary>
    readonly TalentOption m_deathOption = new();

    public PointManagementObject LifePoint { get; } = new();
    public int Life => LifePoint.Point;
    public int MaxLife => LifePoint.MaxPoint;

    /// <summary>At most 100.</summary>
    public int LifePercent => LifePoint.GetPercent();
    public bool IsDead => LifePoint.IsZero;

    /// <summary>The steps until the fighter has to leave; -1 for no limit.</summary>
    public int LifeTime { get; protected set; } = -1;

    /// <summary>The same time in seconds, rounded up.</summary>
    public int LifeTimePerFrame => LifeTime / Clock.FramesPerSecond + 1;

    /// <summary>Whether blows can't take the last point of life.</summary>
    public bool IsImmortal { get; set; }

    /// <summary>Whether blows and healing have any effect.</summary>
    public virtual bool IsLifeChangeEnable => !IsDead;

    /// <summary>
    /// Whether the fighter has fallen or was called back. It still stands on the field until the next step.
    /// </summary>
    public bool IsDeleteStandby => m_presence >= Presence.Fallen;

    /// <summary>Whether the fighter is leaving or has left.</summary>
    internal bool IsLeaving => m_presence >= Presence.Leaving;

    /// <summary>Whether its last motion is over.</summary>
    public bool IsDelete => m_presence >= Presence.Gone;

    /// <summary>Whether it is gone for good.</summary>
    public bool IsLost => m_presence == Presence.Lost;

    /// <summary>Whether it comes back when its last motion is over.</summary>
    public bool IsComeback { get; protected set; }

    /// <summary>
    /// Whether the fight is over for it, although it may still be visible. Whoever asks about the end of a battle must
    /// not wait until it has disappeared.
    /// </summary>
    internal bool IsOut => IsDeleteStandby && !IsComeback;

    /// <summary>Changed values stay between half and ten times the original.</summary>
    public static int ClampStatusParam(int param, int baseParam) =>
        Math.Max(baseParam / 2, Math.Min(param, baseParam * 10));

    /// <returns>The part of the damage that was left after the fighter's life had ended.</returns>
    public int Damage(int damage, BattleObject? attacker)
    {
        if (damage < 1 || !IsLifeChangeEnable) return damage;

        int before = Life;
        LifePoint.Minus(damage);
        Data.Statistics.AddTakenDamage(before - Life);
        attacker?.Data.Statistics.AddGivenDamage(before - Life);
        if (IsDead) DieOfBlow(attacker);
        return Math.Max(damage - before, 0);
    }

    /// <summary>Heals the fighter. Some healers can raise its life above the maximum.</summary>
    public void Heal(int healing, BattleObject? healer)
    {
        if (healing <= 0 || !IsLifeChangeEnable) return;

        int before = Life;
        LifePoint.Plus(healing, healer?.AttackData.HealingLimit ?? 0);
        Data.Statistics.AddTakenHealing(Life - before);
        healer?.Data.Statistics.AddGivenHealing(Life - before);
    }

    /// <summary>Sets the life to a percentage of the maximum. 0 also kills immortal fighters.</summary>
    public void ChangeLife(int rate)
    {
        LifePoint.SetPercent(rate);
        if (IsDead) Dead();
    }

    /// <summary>Lets the fighter die, unless it is dying already. Its talents decide what follows.</summary>
    public void Dead()
    {
        if (m_presence != Presence.Fighting) return;

        m_presence = Presence.Dying;
        EarlyDead();
        m_deathOption.Clear();
        m_deathOption.Set(TalentOption.ValueType.Comeback, 0);
        m_deathOption.Set(TalentOption.ValueType.TreatedEvacuate, 0);
        ExecuteAndForget(Trigger.Dead, Call(option: m_deathOption));
        LateDead(m_deathOption);
    }

    /// <summary>Called when the last motion is over: the fighter's talents act for the last time.</summary>
    protected void ExecuteLostTalents()
    {
        m_deathOption.Clear();
        m_deathOption.Set(TalentOption.ValueType.TimeShortening, 0);
        ExecuteAndForget(Trigger.Lost, Call(option: m_deathOption), Activate.BeforeLost, Activate.Lost);
    }

    /// <summary>Counts one step of the fighter's time. False when that is over.</summary>
    protected bool CountLifeTime()
    {
        if (LifeTime == 0) return false;

        if (LifeTime > 0) LifeTime--;
        return true;
    }

    internal void StartLost()
    {
        m_presence = Presence.Leaving;
        ActStartLost();
        DeleteEnchantToken();
        SetActiveCollider(false);
        StopAbility();
        StopAdditionalTalent();
        m_givenTalents.Stop();
    }

    internal void StartComeback()
    {
        ActComeback();
        FightAgain();
        InGameObjectData.Return();
        UpdateActiveCollider(true);
        // Its buffs ended when it fell, and with them whatever they had lent.
        m_givenTalents.Clear();
    }

    internal void FinalLost()
    {
        m_presence = Presence.Lost;
        ActFinalLost();
    }

    /// <summary>Lets the fighter leave with the next step.</summary>
    protected void Fall()
    {
        if (m_presence < Presence.Fallen) m_presence = Presence.Fallen;
    }

    /// <summary>Called when its last motion is over.</summary>
    protected void EndLeaving() => m_presence = Presence.Gone;

    /// <summary>Called when the fighter comes back, or has become another character.</summary>
    protected void FightAgain()
    {
        m_presence = Presence.Fighting;
        IsComeback = false;
    }

    protected virtual void EarlyDead() { }

    /// <summary>Called after a death. Derived classes call <see cref="Fall"/> here.</summary>
    /// <param name="option">What talents have decided about the death. It is only valid during the call.</param>
    protected virtual void LateDead(TalentOption option) { }

    protected virtual void ActStartLost() { }
    protected virtual void ActComeback() { }
    protected virtual void ActFinalLost() { }

    void DieOfBlow(BattleObject? attacker)
    {
        ExecuteTalent(Activate.DeadlyForBlocker, Call());
        if (IsImmortal) LifePoint.SetPoint(1, isForce: true);
        if (!IsDead) return;

        Dead();
        attacker?.Data.Statistics.IncrementKillCount();
    }
}
