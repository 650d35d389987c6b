namespace kvo.battle;

/// <summary>
/// Base of talents that change the conditions for sending their owner. They act when the owner is added to the waiting
/// units.
/// </summary>
public abstract class TalentActionOrganize : TalentAction
{
    protected sealed override Trigger PassiveTriggerTiming => Trigger.Organize;

    protected sealed override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Organize ? Activate.Instant : Activate.None;
}
