/*
 * Acts only at EvacuateCostUp, which only the Passive trigger selects, and adds parameter 0 to the
 * option's EvacuateCost entry.
 */
namespace kvo.battle;

/// <summary>Returns more points when the owner is called back.</summary>
[TalentKind(TalentDefine.Type.ChangeEvacuateRate)]
public sealed class TalentActionChangeEvacuateRate : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Passive ? Activate.EvacuateCostUp : Activate.None;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.EvacuateCost, GetParam(0));
}
