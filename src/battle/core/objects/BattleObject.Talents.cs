namespace kvo.battle;

/// <summary>Abilities and the talents in them.</summary>
public abstract partial class BattleObject
{
    /// <summary>One use of a talent of his.</summary>
    public TalentCall Call(BattleObject? guest = null, TalentOption? option = null) => new(Battle, this, guest, option);

    /// <summary>Offers all his talents for an event, always in the same order.</summary>
    public void RegistExeTalentData(TalentExecutor executor, TalentDefine.TriggerTiming trigger, in TalentCall call) => throw new NotImplementedException();

    /// <summary>Offers those that only his kind has; the last ones.</summary>
    protected virtual void ActLoadExeTalent(TalentExecutor executor, TalentDefine.TriggerTiming trigger, in TalentCall call) { }

    /// <summary>Runs what was offered before and waits for this moment.</summary>
    public void ExecuteTalent(TalentDefine.ActivateTiming timing, in TalentCall call) => throw new NotImplementedException();

    /// <summary>Offers his talents for an event and runs them; whoever keeps the answer can run them at later moments, too.</summary>
    public TalentExecutor ExecuteInstantTalent(
        TalentDefine.TriggerTiming trigger, in TalentCall call, TalentDefine.ActivateTiming timing = TalentDefine.ActivateTiming.None) => throw new NotImplementedException();

    public void UnloadTalent(Talent talent) => throw new NotImplementedException();
    public void AddAdditionalTalent(Talent talent) => throw new NotImplementedException();

    /// <summary>Talents that a buff gives; it gives them again in every step.</summary>
    public void AddGiveTalent(IReadOnlyList<Talent> talents) => throw new NotImplementedException();

    protected void SetupAbility() => throw new NotImplementedException();
    protected void ClearTakeoverAbility() => throw new NotImplementedException();

    /// <summary>From the point he stands on.</summary>
    public void AddSummonAbility(cAbilityData? data) => throw new NotImplementedException();
    public void StopSummonAbility() => throw new NotImplementedException();

    protected override void StartAttack() => throw new NotImplementedException();
    protected override void EndAttack() => throw new NotImplementedException();

    /// <summary>Whoever is within reach and can be aimed at, looked up when it is read.</summary>
    public IEnumerable<BattleObject> GetTargetableBattleObjects() => throw new NotImplementedException();
    public bool LockOnTarget() => throw new NotImplementedException();
    public bool LockOnBlocker() => throw new NotImplementedException();
    public bool CanAttack() => throw new NotImplementedException();
    protected AttackData CreateAttackData() => throw new NotImplementedException();
    protected void ApplyParamBuffToAttackData() => throw new NotImplementedException();

    public virtual bool InBlockRange(Vector2 position, int receiveRange) => false;
    public bool InBlockRange(FieldObject other) => throw new NotImplementedException();
}
