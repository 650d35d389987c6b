/*
 * Adds parameter 0 to the option's SummonCost entry, at the Organize trigger that the base class
 * fixes.
 */
namespace kvo.battle;

/// <summary>Changes the price of the owner.</summary>
[TalentKind(TalentDefine.Type.ChangeSummonCost)]
public sealed class TalentActionChangeSummonCost : TalentActionOrganize
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.SummonCost, GetParam(0));
}
