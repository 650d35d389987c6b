namespace kvo.battle;

/// <summary>Does nothing: rows may name it, and no rule was ever made for it.</summary>
public sealed class TalentActionDestroyGetCost : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.Attack ? Activate.DestroyForAttacker : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call) { }
}
