namespace kvo.battle;

/// <summary>Makes stronger what a circle of the owner's attribute gives him.</summary>
public sealed class TalentActionChangeMatchAttributeBuff : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Trigger PassiveTriggerTiming => Trigger.SummonMatchAttribute;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.SummonMatchAttribute ? Activate.MatchAttribute : Activate.None;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.Buff, GetParam(0));
}
