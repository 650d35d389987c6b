namespace kvo.battle;

/// <summary>Takes part in working out a blow: each one that the owner strikes, or each one that falls on him.</summary>
/// <param name="side"><see cref="Trigger.Attack"/> or
/// <see cref="Trigger.Block"/>: what a row means that names no occasion.</param>
public abstract class TalentActionInBlow(Trigger side, Activate timing) : TalentAction
{
    protected sealed override Trigger ManualTriggerTiming => side;
    protected sealed override Trigger PassiveTriggerTiming => side;

    protected override Activate GetActivateTiming(Trigger trigger) => trigger == side ? timing : Activate.None;
}
