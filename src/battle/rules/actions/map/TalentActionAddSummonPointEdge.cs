/*
 * Links the circle in parameter 0 to each circle listed in the sub-values of parameter 1, in both
 * directions when parameter 2 is not 0.
 */
namespace kvo.battle;

/// <summary>Connects circles, so that units can move between them.</summary>
[TalentKind(TalentDefine.Type.AddSummonPointEdge)]
public sealed class TalentActionAddSummonPointEdge : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        for (int i = 0; IsParamSubLengthOver(1, i); i++)
            call.Battle.SummonPointManager.AddEdgePoint(GetParam(0), GetParam(1, i), mutual: GetParam(2) != 0);
    }
}
