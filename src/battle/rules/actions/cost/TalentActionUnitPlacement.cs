/*
 * Places the NPC row found by parameters 0 and 1 on the circle whose id is parameter 1, unless
 * that circle is unknown or already summoned.
 */
namespace kvo.battle;

/// <summary>Places a character of the quest on a circle.</summary>
[TalentKind(TalentDefine.Type.UnitPlacement)]
public sealed class TalentActionUnitPlacement : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        var battle = call.Battle;
        if (battle.SummonPointManager.GetSummonPoint(GetParam(1)) is not { IsSummoned: false } point) return;

        // Even without a matching row, the circle becomes visible.
        point.SetHide(false);
        if (battle.Setup.Tables.BattleNPCTable.GetData(GetParam(0), GetParam(1)) is { } row)
            battle.MapManager.PlaceNPC(row, point);
    }
}
