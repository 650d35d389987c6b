namespace kvo.battle;

/// <summary>Moves the view to a place of the field.</summary>
[TalentKind(TalentDefine.Type.ScrollMapByPosition)]
public sealed class TalentActionScrollMapByPosition : TalentActionScrollMap
{
    protected internal override int ParamRequiredCount => 3;

    protected internal override void ActExecute(in TalentCall call) =>
        AddExecuteFunction(call.Battle, FieldObject.FromPixels(GetParam(0), GetParam(1)), GetParam(2));
}
