namespace kvo.battle;

/// <summary>The targets of a fighter's attacks, and what talents change about them.</summary>
public abstract partial class BattleObject
{
    readonly TalentOption m_attackOption = new();

    /// <summary>Everybody within reach who can be attacked. The sequence is evaluated each time it is read.</summary>
    public IEnumerable<BattleObject> GetTargetableBattleObjects() =>
        TargetObjects.Where(static target => target.IsTargetable);

    /// <summary>Chooses the targets. False when there are none.</summary>
    public bool LockOnTarget() => AttackData.LockOnTarget(TargetObjects, isBlockerOnly: false);

    /// <summary>Chooses the targets among the enemies that this fighter blocks.</summary>
    public bool LockOnBlocker() => AttackData.LockOnTarget(TargetObjects, isBlockerOnly: true);

    public bool CanAttack() => IsAttackReady && LockOnTarget();

    /// <summary>The range within which the fighter blocks enemies; null if it blocks nobody.</summary>
    public virtual RangeData? BlockRangeData => null;

    /// <summary>In pixels.</summary>
    public int BlockRange => BlockRangeData?.Range ?? 0;

    /// <param name="receiveRange">In pixels.</param>
    public bool InBlockRange(Vector2 position, int receiveRange) =>
        BlockRangeData?.InRange(position, receiveRange) ?? false;
    public bool InBlockRange(FieldObject other) => InBlockRange(other.GetPosition(), other.ReceiveRange);

    protected override void StartAttack()
    {
        Data.Statistics.IncrementAttackCount();
        m_attackOption.Clear();
        m_attackOption.Set(TalentOption.ValueType.ShotCount, 0);
        m_attackOption.Set(TalentOption.ValueType.ShotInterval, 0);
        m_attackOption.Set(TalentOption.ValueType.Result, 0);
        var call = Call(option: m_attackOption);
        ExecuteTalent(Activate.AttackStart, call);
        ExecuteAndForget(Trigger.Attack, call, Activate.AttackStart);

        ShotCount = m_attackOption.GetResult(TalentOption.ValueType.ShotCount);
        ShotInterval = m_attackOption.GetResult(TalentOption.ValueType.ShotInterval);
        if (m_attackOption.GetResult(TalentOption.ValueType.Result) == 1) LockOnTarget();
    }

    protected override void EndAttack()
    {
        var call = Call();
        ExecuteTalent(Activate.AttackEnd, call);
        ExecuteAndForget(Trigger.Attack, call, Activate.AttackEnd);
    }

    /// <summary>Plays the attack motion as fast as the fighter attacks now.</summary>
    protected void ApplyAttackSpeed() => InGameObjectData.ChangeTimeScale(AttackSpeed / 100f);

    protected AttackData CreateAttackData() => new(this, Data);

    /// <summary>Values don't change during an attack: they stay as they were at its beginning.</summary>
    protected void ApplyParamBuffToAttackData()
    {
        AttackData.SetTargetNum(Buffed(Data.TargetNum, BuffParamData.BuffTarget.TargetNum));
        AttackData.SetMissileId(Buffed(Data.MissileIndex, BuffParamData.BuffTarget.Missile));
        AttackData.SetTargetType((eEngageType)Buffed((int)Data.TargetType, BuffParamData.BuffTarget.TargetType));
        AttackData.SetHitType((eDamageCalcType)Buffed((int)Data.HitType, BuffParamData.BuffTarget.HitType));
        AttackData.SetHealingLimit(Buffed(0, BuffParamData.BuffTarget.HealingLimit));
    }

    int Buffed(int value, BuffParamData.BuffTarget target) => BuffParamData.CalcParamNum(value, target);
}
