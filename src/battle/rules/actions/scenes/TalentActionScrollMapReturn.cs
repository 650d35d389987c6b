namespace kvo.battle;

/// <summary>Moves the view back to where the player was looking.</summary>
[TalentKind(TalentDefine.Type.ScrollMapReturn)]
public sealed class TalentActionScrollMapReturn : TalentActionScrollMap
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        AddExecuteFunction(call.Battle, null, GetParam(0));
}
