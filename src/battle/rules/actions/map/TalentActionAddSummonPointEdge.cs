namespace kvo.battle;

/// <summary>Units can go from one circle to others from now on.</summary>
public sealed class TalentActionAddSummonPointEdge : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        for (int i = 0; IsParamSubLengthOver(1, i); i++)
            call.Battle.SummonPointManager.AddEdgePoint(GetParam(0), GetParam(1, i), mutual: GetParam(2) != 0);
    }
}
