/*
 * Adds parameter 0 to the option's PlayerExp entry; a call without an option has no effect.
 */
namespace kvo.battle;

/// <summary>Increases the player's experience from the quest.</summary>
[TalentKind(TalentDefine.Type.ChangePlayerExpRate)]
public sealed class TalentActionChangePlayerExpRate : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.PlayerExp, GetParam(0));
}
