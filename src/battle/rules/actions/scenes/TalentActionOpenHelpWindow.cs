/*
 * Hands the help id to the base class, which holds the clock; in a replay, null makes it show
 * nothing.
 */
namespace kvo.battle;

/// <summary>Opens pages of help. Replays skip them.</summary>
[TalentKind(TalentDefine.Type.OpenHelpWindow)]
public sealed class TalentActionOpenHelpWindow : TalentActionShow
{
    protected internal override int ParamRequiredCount => 1;

    protected override Presentation? GetPresentation(MainPhaseFunctionData data) =>
        data.Replay ? null : new HelpPresentation(GetParam(0));
}
