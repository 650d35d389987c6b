namespace kvo.battle;

/// <summary>Points no longer come back with time, or come back again.</summary>
public sealed class TalentActionCostNaturalRecoverySwitch : TalentAction
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Battle.SortieCostManager.IsDisablePointCounter = GetParam(0) == 0;
}
