namespace kvo.battle;

/// <summary>Moves the view to a place of the field.</summary>
[TalentKind(TalentDefine.Type.ScrollMapByPosition)]
public sealed class TalentActionScrollMapByPosition : TalentActionScrollMap
{
    protected internal override int ParamRequiredCount => 3;

    protected internal override void ActExecute(in TalentCall call) =>
        AddExecuteFunction(call.Battle, new(GetParam(0) / 100f, GetParam(1) / 100f), GetParam(2));
}
