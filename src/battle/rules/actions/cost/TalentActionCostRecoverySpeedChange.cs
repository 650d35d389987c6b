/*
 * Registers a speed change built from parameters 0 and 1 with the cost manager.
 */
namespace kvo.battle;

/// <summary>Points recover faster until the talent ends.</summary>
[TalentKind(TalentDefine.Type.CostRecoverySpeedChange)]
public sealed class TalentActionCostRecoverySpeedChange : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        var cost = call.Battle.SortieCostManager;
        var change = new SortieCostManager.CostRecoverySpeedChangeData(GetParam(0), GetParam(1));
        cost.AddCostRecoverySpeedChangeData(change);
        // The lambda keeps the very object that was added, so the end of the talent removes this
        // change and no other.
        DeactivateAction = () => cost.RemoveCostRecoverySpeedChangeData(change);
    }
}
