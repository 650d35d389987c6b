/*
 * Adds the points in parameter 0 and shows them above the target.
 */
namespace kvo.battle;

/// <summary>Gives the player points for sending units.</summary>
[TalentKind(TalentDefine.Type.AddCost)]
public sealed class TalentActionAddCost : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        call.Battle.SortieCostManager.PlusPoint(GetParam(0));
        // The points are already given here, so a missing target only leaves out the text and
        // effect.
        if (GetTargetBattleObject(call) is not { } target) return;

        call.Battle.Stage.Text(target, (int)eMessage.FLY_TEXT_COST_PLUS, GetParam(0));
        // An unknown effect number still leaves the text.
        if (call.Battle.Setup.Tables.EffectInfoTable.GetData(GetParam(1)) is { } effect)
            call.Battle.Stage.Effect(effect.id, target, target.GetPosition());
    }
}
