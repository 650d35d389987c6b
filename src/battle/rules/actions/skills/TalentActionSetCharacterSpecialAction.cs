/*
 * Gives the target a special action, a group of them, or both, from the two sub-values of
 * parameter 0, and reports the missiles that those actions use.
 */
namespace kvo.battle;

/// <summary>Lets a character perform one or several special actions.</summary>
[TalentKind(TalentDefine.Type.SetCharacterSpecialAction)]
public sealed class TalentActionSetCharacterSpecialAction : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Trigger ManualTriggerTiming => Trigger.EarlyPassive;
    protected override Trigger PassiveTriggerTiming => Trigger.EarlyPassive;

    public override IReadOnlyList<int> GetExtraSpecialMissileIndexes(SpecialActionDatabase specialActions)
    {
        List<int> missiles = [];
        Add(GetParam(0));
        // With sub-values 5 and 9, the missile of action 5 comes first, then those of group 9 in
        // step order; with 5 and 0, the list ends here.
        if (GetParam(0, 1) <= 0) return missiles;

        if (specialActions.GetSpecialActionGroupData(GetParam(0, 1)) is not { } group)
        {
            Log.Error($"SpecialActionGroup Data not found. id:{GetParam(0, 1)}");
            return missiles;
        }
        foreach (var step in group.groupParams) Add(step.specialActionId);
        return missiles;

        void Add(int actionId)
        {
            // Ids of 0 or less and unknown actions are skipped; repeated missiles stay in the
            // list.
            if (actionId > 0 && specialActions.GetSpecialActionData(actionId) is { } action)
                missiles.Add(action.missile);
        }
    }

    protected internal override void ActExecute(in TalentCall call)
    {
        int actionId = GetParam(0);
        if (GetTargetBattleObject(call) is Character target && target.IsCanSpecialAction(actionId))
            target.AllocateSpecialActionData(actionId, GetParam(0, 1), IsParamLengthOver(1) ? [GetParam(1)] : null);
    }
}
