namespace kvo.battle;

/// <summary>
/// The action of a talent. There is one class for each kind, and each talent in a battle has its own object.
/// </summary>
/// <remarks>
/// To write one, name its kind in a <see cref="TalentKindAttribute"/>, do the work in <see cref="ActExecute"/>, and
/// override what differs from the defaults. Read the numbers of the talent's row with <see cref="GetParam(int, int)"/>,
/// and find the targets with <see cref="GetTargetBattleObject"/> or <see cref="GetTargetBattleObjectList"/>. Effects
/// that end with the talent are undone in <see cref="DeactivateAction"/>.
/// </remarks>
public abstract partial class TalentAction
{
    /// <summary>A talent whose row has fewer lists of numbers never acts.</summary>
    protected internal virtual int ParamRequiredCount => 0;

    /// <summary>
    /// Whether its condition is checked before it acts. Otherwise it checks each of its targets by itself.
    /// </summary>
    protected virtual bool IsConditionCheck => true;

    /// <summary>The event for rows with <see cref="Trigger.Manual"/>, such as those of skills.</summary>
    protected virtual Trigger ManualTriggerTiming => Trigger.Passive;

    /// <summary>The event for rows with <see cref="Trigger.Passive"/>.</summary>
    protected virtual Trigger PassiveTriggerTiming => Trigger.Passive;

    /// <summary>The moment at which it acts after this event; <see cref="Activate.None"/> for never.</summary>
    protected virtual Activate GetActivateTiming(Trigger trigger) => trigger switch
    {
        Trigger.Passive or Trigger.Summon or Trigger.PlayAttack => Activate.Instant,
        >= Trigger.Result and <= Trigger.EvacuateSlaveDestroy and not Trigger.SummonMatchAttribute => Activate.Instant,
        _ => Activate.None,
    };

    // What a battle has to load for it; 0 or less for nothing.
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

    /// <summary>
    /// The radius around its owner within which it acts, in pixels; 0 for a talent that acts within the owner's reach,
    /// or without regard to places.
    /// </summary>
    public virtual int GetRadius(BattleTables tables) => 0;

    /// <summary>Whether its owner strikes for it. A skill with such a talent doesn't start another motion.</summary>
    public virtual bool IsPlayAttack => false;

    protected internal abstract void ActExecute(in TalentCall call);

    /// <summary>Called after <see cref="AddLateFunction"/>, at the end of the step.</summary>
    protected virtual void ExecuteLateFunction(GameSystem battle) { }

    /// <summary>
    /// Called after <see cref="AddMainPhaseFunction"/>; see <see cref="RegisterMainPhaseFunction"/>.
    /// </summary>
    protected virtual IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) => [];

    /// <summary>Lets <see cref="ExecuteLateFunction"/> run at the end of the step.</summary>
    protected void AddLateFunction(GameSystem battle) => battle.Loop.AddLateAction(() => ExecuteLateFunction(battle));

    /// <summary>Stops the clock at the end of the step and runs <see cref="ExecuteFunction"/>.</summary>
    protected void AddMainPhaseFunction(GameSystem battle) =>
        battle.Loop.AddMainPhaseEvent(new(SimultaneousPattern, ExecuteFunction));

    /// <summary>
    /// Whether a chance in percent is fulfilled. A random number is used even at 100 percent, so that the following
    /// ones are always the same.
    /// </summary>
    protected static bool IsActivationRandomAbility(GameSystem battle, int activationRate) =>
        battle.Random.Range(0, 100) < activationRate;
}
