/*
 * Takes the circle from the call's option instead of the row, whose parameter 0 is the speed.
 */
namespace kvo.battle;

/// <summary>Moves the view to the circle whose treasure was opened.</summary>
[TalentKind(TalentDefine.Type.ScrollMapByThisPoint)]
public sealed class TalentActionScrollMapByThisPoint : TalentActionScrollMap
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        // Without an option the id is 0, and the scroll is dropped if no such circle exists.
        int id = call.Option?.GetData(TalentOption.ValueType.SummonPoint) ?? 0;
        if (call.Battle.SummonPointManager.GetSummonPoint(id) is { } point)
            AddExecuteFunction(call.Battle, point.GetPosition(), GetParam(0));
    }
}
