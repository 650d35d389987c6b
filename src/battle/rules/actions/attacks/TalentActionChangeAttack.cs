namespace kvo.battle;

/// <summary>
/// Base of talents that change the attacks of their owner. They act at the same moment of each attack.
/// </summary>
public abstract class TalentActionChangeAttack(Activate timing) : TalentAction
{
    protected sealed override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.Attack ? timing : Activate.None;
}
