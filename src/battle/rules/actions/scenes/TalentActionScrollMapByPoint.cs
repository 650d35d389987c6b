/*
 * Reads the circle's position when the talent acts and queues the scroll with parameter 1 as
 * speed; an unknown circle queues nothing.
 */
namespace kvo.battle;

/// <summary>Moves the view to a circle.</summary>
[TalentKind(TalentDefine.Type.ScrollMapByPoint)]
public sealed class TalentActionScrollMapByPoint : TalentActionScrollMap
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Battle.SummonPointManager.GetSummonPoint(GetParam(0)) is { } point)
            AddExecuteFunction(call.Battle, point.GetPosition(), GetParam(1));
    }
}
