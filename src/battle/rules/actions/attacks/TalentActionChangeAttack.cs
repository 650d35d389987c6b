namespace kvo.battle;

/// <summary>Changes the attacks of its owner: it acts at the same moment of each.</summary>
public abstract class TalentActionChangeAttack(Activate timing) : TalentAction
{
    protected sealed override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.Attack ? timing : Activate.None;
}
