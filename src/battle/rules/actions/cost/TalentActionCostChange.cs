namespace kvo.battle;

/// <summary>Changes the price of all units that fulfil the talent's condition, until the talent ends.</summary>
[TalentKind(TalentDefine.Type.CostChange)]
public sealed class TalentActionCostChange : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>The condition is checked for each unit that can be sent.</summary>
    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call)
    {
        var cost = call.Battle.SortieCostManager;
        var change = new SortieCostManager.CostChangeData(ActivateCondition, GetParam(0));
        cost.AddCostChangeData(change);
        DeactivateAction = () => cost.RemoveCostChangeData(change);
    }
}
