namespace kvo.battle;

/// <summary>Does nothing. Rows can name it, but it has no rule.</summary>
[TalentKind(TalentDefine.Type.DestroyGetCost)]
public sealed class TalentActionDestroyGetCost : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.Attack ? Activate.DestroyForAttacker : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call) { }
}
