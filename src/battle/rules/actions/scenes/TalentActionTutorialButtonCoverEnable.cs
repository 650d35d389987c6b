namespace kvo.battle;

/// <summary>Lets the player press only one button, or none, for a lesson of the tutorial.</summary>
[TalentKind(TalentDefine.Type.TutorialButtonCoverEnable)]
public sealed class TalentActionTutorialButtonCoverEnable : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) => call.Battle.Stage.CoverButtons(GetParam(0));
}
