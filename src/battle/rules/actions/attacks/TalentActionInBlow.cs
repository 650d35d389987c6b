namespace kvo.battle;

/// <summary>
/// Base of talents that change the calculation of a blow: each one that the owner strikes, or each one that hits the
/// owner.
/// </summary>
/// <param name="side"><see cref="Trigger.Attack"/> or <see cref="Trigger.Block"/>, for rows that don't name an
/// event.</param>
public abstract class TalentActionInBlow(Trigger side, Activate timing) : TalentAction
{
    protected sealed override Trigger ManualTriggerTiming => side;
    protected sealed override Trigger PassiveTriggerTiming => side;

    protected override Activate GetActivateTiming(Trigger trigger) => trigger == side ? timing : Activate.None;
}
