using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

public static partial class TalentActions
{
    /// <summary>Talents that change prices, the units that can be sent, and what the player wins.</summary>
    static Dictionary<Type, Func<TalentAction>> Cost => new()
    {
        [Type.ChangeEvacuateRate] = New<TalentActionChangeEvacuateRate>,
        [Type.DestroyGetCost] = New<TalentActionDestroyGetCost>,
        [Type.CostRecoverySpeedChange] = New<TalentActionCostRecoverySpeedChange>,
        [Type.AddCost] = New<TalentActionAddCost>,
        [Type.ReSortie] = New<TalentActionReSortie>,
        [Type.SummonRestrict] = New<TalentActionSummonRestrict>,
        [Type.CostChange] = New<TalentActionCostChange>,
        [Type.DropItem] = New<TalentActionDropItem>,
        [Type.UnitPlacement] = New<TalentActionUnitPlacement>,
        [Type.TreatedEvacuate] = New<TalentActionTreatedEvacuate>,
        [Type.ChangePlayerExpRate] = New<TalentActionChangePlayerExpRate>,
        [Type.ChangeGoldRate] = New<TalentActionChangeGoldRate>,
        [Type.GetTreasureItem] = New<TalentActionGetTreasureItem>,
        [Type.ReSortieTimeShortening] = New<TalentActionReSortieTimeShortening>,
        [Type.ChangeSummonCost] = New<TalentActionChangeSummonCost>,
        [Type.AddStandbyPlayer] = New<TalentActionAddStandbyPlayer>,
        [Type.CostNaturalRecoverySwitch] = New<TalentActionCostNaturalRecoverySwitch>,
        [Type.SortieExemption] = New<TalentActionSortieExemption>,
    };
}
