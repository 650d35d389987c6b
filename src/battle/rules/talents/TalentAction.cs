namespace kvo.battle;

/// <summary>
/// What a talent does. There is one class for each kind, and each talent that takes part in a battle has an object of
/// it.
/// </summary>
/// <remarks>
/// To write one: do the work in <see cref="ActExecute"/>, and override here what differs from the rule. What it needs
/// of the talent's row it asks with <see cref="GetParam(int, int)"/>, whom it acts on with <see
/// cref="GetTargetBattleObject"/> or <see cref="GetTargetBattleObjectList"/>. What shall end with the talent is undone
/// in <see cref="DeactivateAction"/>.
/// </remarks>
public abstract partial class TalentAction
{
    /// <summary>A talent whose row has fewer rows of numbers never acts.</summary>
    protected internal virtual int ParamRequiredCount => 0;

    /// <summary>
    /// Its condition is asked before it acts. Otherwise it asks for itself, whom it acts on one by one.
    /// </summary>
    protected virtual bool IsConditionCheck => true;

    /// <summary>What a row means that is written with <see cref="Trigger.Manual"/>, as those of skills are.</summary>
    protected virtual Trigger ManualTriggerTiming => Trigger.Passive;

    /// <summary>What a row means that is written with <see cref="Trigger.Passive"/>.</summary>
    protected virtual Trigger PassiveTriggerTiming => Trigger.Passive;

    /// <summary>
    /// The moment at which it acts, once it was offered at that event; <see cref="Activate.None"/>: never.
    /// </summary>
    protected virtual Activate GetActivateTiming(Trigger trigger) => trigger switch
    {
        Trigger.Passive or Trigger.Summon or Trigger.PlayAttack => Activate.Instant,
        >= Trigger.Result and <= Trigger.EvacuateSlaveDestroy and not Trigger.SummonMatchAttribute => Activate.Instant,
        _ => Activate.None,
    };

    // What a battle must have loaded for it. 0 and below: nothing.
    public virtual int ExtraPlayerIndex => -1;
    public virtual int ExtraEnemyIndex => -1;
    public virtual int ExtraTokenIndex => -1;
    public virtual int ExtraBomIndex => -1;
    public virtual int ExtraMissileIndex => -1;
    public virtual int ExtraSpecialMissileIndex => -1;
    public virtual IReadOnlyList<int> GetExtraSpecialMissileIndexes(SpecialActionDatabase specialActions) => [];
    public virtual int ExtraDamageFieldIndex => -1;
    public virtual int ExtraEffectIndex => -1;
    public virtual int OmenIconIndex => -1;

    /// <summary>Its owner strikes for it, so a skill that has it leaves his motion alone.</summary>
    public virtual bool IsPlayAttack => false;

    protected internal abstract void ActExecute(in TalentCall call);

    /// <summary>What <see cref="AddLateFunction"/> has registered.</summary>
    protected virtual void ExecuteLateFunction(GameSystem battle) { }

    /// <summary>
    /// What <see cref="AddMainPhaseFunction"/> has registered; see <see cref="RegisterMainPhaseFunction"/>.
    /// </summary>
    protected virtual IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) => [];

    /// <summary>Runs <see cref="ExecuteLateFunction"/> at the end of the step.</summary>
    protected void AddLateFunction(GameSystem battle) => battle.Loop.AddLateAction(() => ExecuteLateFunction(battle));

    /// <summary>Stops the clock at the end of the step for <see cref="ExecuteFunction"/>.</summary>
    protected void AddMainPhaseFunction(GameSystem battle) =>
        battle.Loop.AddMainPhaseEvent(new(SimultaneousPattern, ExecuteFunction));

    /// <summary>
    /// A chance in percent. It draws even when it can't fail, so that the next draw is always the same.
    /// </summary>
    protected static bool IsActivationRandomAbility(GameSystem battle, int activationRate) =>
        battle.Random.Range(0, 100) < activationRate;
}
