namespace kvo.battle;

/// <summary>Whom it aims at.</summary>
public sealed partial class AttackData
{
    /// <summary>
    /// Whom it has locked on to, at this moment. Until the blow falls this is a rule and no list: each reading looks anew at
    /// who is within reach, and in which order. So read it when you need it, and never earlier.
    /// </summary>
    public IReadOnlyList<BattleObject> LockTargetList => throw new NotImplementedException();
    public int LockTargetCount => throw new NotImplementedException();
    public bool IsLockTarget => throw new NotImplementedException();
    public BattleObject? LockTarget => throw new NotImplementedException();

    /// <summary>How many one attack hits; 999 for everybody.</summary>
    public int GetTargetNum() => throw new NotImplementedException();

    /// <param name="candidates">A list that is filled anew in each step: it is read again with the targets.</param>
    /// <param name="isBlockerOnly">Only whom it blocks.</param>
    public bool LockOnTarget(IEnumerable<BattleObject> candidates, bool isBlockerOnly) => throw new NotImplementedException();
    public void ClearTarget() => throw new NotImplementedException();

    /// <summary>Those whom it may attack, in the same order.</summary>
    public IEnumerable<BattleObject> SelectAttackTargetList(IEnumerable<BattleObject> candidates) => throw new NotImplementedException();
    public bool IsTargetGroup(eBattleObjectType group) => throw new NotImplementedException();
    public bool IsTarget(BattleObject target) => throw new NotImplementedException();

    /// <summary>A further test of whom it attacks.</summary>
    public void SetSelectAttackTargetFunction(Predicate<BattleObject>? function) => throw new NotImplementedException();

    /// <summary>Where the first target is, or else whom it blocks, or else where the last one was.</summary>
    public Vector2 GetTargetPos() => throw new NotImplementedException();
    public Vector2 GetAttackerPosition() => m_attacker.GetPosition();

    /// <summary>One blow, or one shot, at everybody whom it has locked on to.</summary>
    public void Attack(Vector2 shotPos) => throw new NotImplementedException();

    /// <summary>The blow at one of them.</summary>
    public void ActAttack(BattleObject target, Vector2 shotPos) => throw new NotImplementedException();

    public DamageCalculator CreateAssaultData(BattleObject? target) => throw new NotImplementedException();
}
