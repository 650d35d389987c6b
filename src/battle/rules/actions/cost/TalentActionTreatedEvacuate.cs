/*
 * Turns the owner's death into a retreat by adding 1 under TreatedEvacuate to the call's option,
 * at once and at Trigger.Dead alone; a call without an option changes nothing.
 */
namespace kvo.battle;

/// <summary>The owner's death counts as a retreat.</summary>
[TalentKind(TalentDefine.Type.TreatedEvacuate)]
public sealed class TalentActionTreatedEvacuate : TalentAction
{
    protected override Trigger ManualTriggerTiming => Trigger.Dead;
    protected override Trigger PassiveTriggerTiming => Trigger.Dead;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Dead ? Activate.Instant : Activate.None;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.TreatedEvacuate, 1);
}
