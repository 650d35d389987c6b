/*
 * Hands the story id to the base class, which holds the clock; in a replay, null makes it show
 * nothing.
 */
namespace kvo.battle;

/// <summary>Tells a story. Replays skip it.</summary>
[TalentKind(TalentDefine.Type.CallTalkEvent)]
public sealed class TalentActionCallTalkEvent : TalentActionShow
{
    protected internal override int ParamRequiredCount => 1;

    protected override Presentation? GetPresentation(MainPhaseFunctionData data) =>
        data.Replay ? null : new TalkPresentation(GetParam(0));
}
