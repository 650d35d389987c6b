namespace kvo.battle;

/// <summary>The owner attacks at once. It may also only pretend to, so that its other talents react.</summary>
[TalentKind(TalentDefine.Type.PlayAttack)]
public sealed class TalentActionPlayAttack : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    public override bool IsPlayAttack => true;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.Summon or Trigger.EarlyPassive ? Activate.Instant : Activate.None;

    protected internal override void ActExecute(in TalentCall call) =>
        (call.Owner as Character)?.CallAttack(GetParam(0), isOnceSkill: GetParam(1) == 1, isActual: GetParam(2) == 1);
}
