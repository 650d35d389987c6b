/*
 * When a circle of the matching attribute triggers it, adds parameter 0 to the option's Buff
 * entry, from which TalentActionAddParamBuff reads its strength. Other triggers give it no timing.
 */
namespace kvo.battle;

/// <summary>Increases the effect of a circle that has the owner's attribute.</summary>
[TalentKind(TalentDefine.Type.ChangeMatchAttributeBuff)]
public sealed class TalentActionChangeMatchAttributeBuff : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Trigger PassiveTriggerTiming => Trigger.SummonMatchAttribute;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.SummonMatchAttribute ? Activate.MatchAttribute : Activate.None;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.Buff, GetParam(0));
}
