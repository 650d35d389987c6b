namespace kvo.battle;

/// <summary>The player may press all buttons again.</summary>
public sealed class TalentActionTutorialButtonCoverDisable : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) => call.Battle.Stage.CoverButtons(null);
}
