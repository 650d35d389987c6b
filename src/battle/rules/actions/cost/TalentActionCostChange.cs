namespace kvo.battle;

/// <summary>Everybody who fulfils the talent's condition costs more or less points, until the talent ends.</summary>
public sealed class TalentActionCostChange : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>It is asked for each unit that could be sent.</summary>
    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call)
    {
        var cost = call.Battle.SortieCostManager;
        var change = new SortieCostManager.CostChangeData(ActivateCondition, GetParam(0));
        cost.AddCostChangeData(change);
        DeactivateAction = () => cost.RemoveCostChangeData(change);
    }
}
