namespace kvo.battle;

/// <summary>The tutorial lets the player press one button only, or none.</summary>
public sealed class TalentActionTutorialButtonCoverEnable : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) => call.Battle.Stage.CoverButtons(GetParam(0));
}
