namespace kvo.battle;

/// <summary>Life, death, and what comes after it.</summary>
public abstract partial class BattleObject
{
    /// <summary>What his talents make of his death, and then of his way out.</summary>
    readonly TalentOption m_deathOption = new();

    public PointManagementObject LifePoint { get; } = new();
    public int Life => LifePoint.Point;
    public int MaxLife => LifePoint.MaxPoint;

    /// <summary>At most 100.</summary>
    public int LifePercent => LifePoint.GetPercent();
    public bool IsDead => LifePoint.IsZero;

    /// <summary>Steps that are left to him; -1 for no limit.</summary>
    public int LifeTime { get; protected set; } = -1;

    /// <summary>The same in seconds, the one that has begun included.</summary>
    public int LifeTimePerFrame => LifeTime / Clock.FramesPerSecond + 1;

    /// <summary>His last point of life can't be taken by blows.</summary>
    public bool IsImmortal { get; set; }

    /// <summary>Blows and healing do something to him.</summary>
    public virtual bool IsLifeChangeEnable => !IsDead;

    /// <summary>He leaves the field at the beginning of the next step.</summary>
    public bool IsDeleteStandby { get; protected set; }

    /// <summary>He is leaving, or has left.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>His last motion is over.</summary>
    public bool IsDelete { get; protected set; }

    /// <summary>He returns when his last motion is over.</summary>
    public bool IsComeback { get; protected set; }

    /// <summary>Gone for good.</summary>
    public bool IsLost { get; private set; }

    /// <summary>A changed value stays between half and ten times of what it was.</summary>
    public static int ClampStatusParam(int param, int baseParam) =>
        Math.Max(baseParam / 2, Math.Min(param, baseParam * 10));

    /// <returns>What was left of the blow after his life had ended.</returns>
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

    /// <summary>Who heals may lift life above its maximum, as far as his attack can.</summary>
    public void Heal(int healing, BattleObject? healer)
    {
        if (healing <= 0 || !IsLifeChangeEnable) return;

        int before = Life;
        LifePoint.Plus(healing, healer?.AttackData.HealingLimit ?? 0);
        Data.Statistics.AddTakenHealing(Life - before);
        healer?.Data.Statistics.AddGivenHealing(Life - before);
    }

    /// <summary>Sets it to a share of the maximum, in percent; 0 kills also immortal ones.</summary>
    public void ChangeLife(int rate)
    {
        LifePoint.SetPercent(rate);
        if (IsDead) Dead();
    }

    /// <summary>He dies, unless he is dying already. His talents decide what comes of it.</summary>
    public void Dead()
    {
        if (IsDeleteStandby) return;

        EarlyDead();
        m_deathOption.Clear();
        m_deathOption.Set(TalentOption.ValueType.Comeback, 0);
        m_deathOption.Set(TalentOption.ValueType.TreatedEvacuate, 0);
        ExecuteAndForget(Trigger.Dead, Call(option: m_deathOption));
        LateDead(m_deathOption);
    }

    /// <summary>His last motion is over: his talents speak for the last time.</summary>
    protected void ExecuteLostTalents()
    {
        m_deathOption.Clear();
        m_deathOption.Set(TalentOption.ValueType.TimeShortening, 0);
        ExecuteAndForget(Trigger.Lost, Call(option: m_deathOption), Activate.BeforeLost, Activate.Lost);
    }

    internal void StartLost()
    {
        IsLeaving = true;
        ActStartLost();
        DeleteEnchantToken();
        SetActiveCollider(false);
        StopAbility();
        StopAdditionalTalent();
    }

    internal void StartComeback()
    {
        ActComeback();
        IsLeaving = IsDeleteStandby = IsDelete = IsComeback = false;
        InGameObjectData.Return();
        UpdateActiveCollider(true);
    }

    internal void FinalLost()
    {
        IsLost = true;
        ActFinalLost();
    }

    protected virtual void EarlyDead() { }

    /// <summary>Here his kind sets <see cref="IsDeleteStandby"/>.</summary>
    /// <param name="option">What the talents made of the death; only valid during the call.</param>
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
