/*
 * Adds parameter 0 to the option's Gold entry; a call without an option has no effect.
 */
namespace kvo.battle;

/// <summary>Increases the gold that the quest brings.</summary>
[TalentKind(TalentDefine.Type.ChangeGoldRate)]
public sealed class TalentActionChangeGoldRate : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.Gold, GetParam(0));
}
