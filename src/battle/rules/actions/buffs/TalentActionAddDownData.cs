namespace kvo.battle;

/// <summary>A gauge that fills with blows until its owner is knocked down.</summary>
[TalentKind(TalentDefine.Type.AddDownData)]
public sealed class TalentActionAddDownData : TalentAction
{
    protected internal override int ParamRequiredCount => 4;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (GetTargetBattleObject(call) is not { } target) return;

        target.SetDownData(GetParam(0), GetParam(1), GetParam(2), GetParam(3), GetParam(3, 1));
        DeactivateAction = target.ClearDownData;
    }
}
