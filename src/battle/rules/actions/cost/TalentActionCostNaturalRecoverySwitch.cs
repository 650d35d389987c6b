namespace kvo.battle;

/// <summary>Stops or restarts the recovery of points with time.</summary>
[TalentKind(TalentDefine.Type.CostNaturalRecoverySwitch)]
public sealed class TalentActionCostNaturalRecoverySwitch : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Battle.SortieCostManager.IsDisablePointCounter = GetParam(0) == 0;
}
