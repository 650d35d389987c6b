/*
 * Works in two steps: ActExecute notes the circle and queues a main phase function, and
 * ExecuteFunction shows the treasure there.
 */
namespace kvo.battle;

/// <summary>Opens the treasure of a circle and gives its content to the player.</summary>
[TalentKind(TalentDefine.Type.GetTreasureItem)]
public sealed class TalentActionGetTreasureItem : TalentAction
{
    /// <summary>
    /// Carries the circle's number from ActExecute to ExecuteFunction, which gets no option.
    /// </summary>
    int m_targetSummonPoint = -1;

    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Option is not { } option) return;

        m_targetSummonPoint = option.GetData(TalentOption.ValueType.SummonPoint);
        AddMainPhaseFunction(call.Battle);
    }

    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        // If the circle isn't found, nothing is shown.
        if (data.Battle.SummonPointManager.GetSummonPoint(m_targetSummonPoint) is { } point)
            data.Battle.Stage.Treasure(
                point, category: GetParamText(0), itemName: GetParamText(1), rewardNumber: GetParam(0));
        return [];
    }
}
