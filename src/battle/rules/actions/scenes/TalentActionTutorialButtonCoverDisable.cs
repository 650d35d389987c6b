namespace kvo.battle;

/// <summary>Lets the player press all buttons again.</summary>
[TalentKind(TalentDefine.Type.TutorialButtonCoverDisable)]
public sealed class TalentActionTutorialButtonCoverDisable : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) => call.Battle.Stage.CoverButtons(null);
}
