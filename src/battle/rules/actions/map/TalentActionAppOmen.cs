/*
 * Creates a warning with the icon of parameter 1 for the enemy route of parameter 0; an unknown
 * route gives none.
 */
namespace kvo.battle;

/// <summary>Shows a warning before enemies come along a road.</summary>
[TalentKind(TalentDefine.Type.AppOmen)]
public sealed class TalentActionAppOmen : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    public override int OmenIconIndex => GetParam(1);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Battle.MapManager.GetEnemyRoute(GetParam(0)) is not { } route) return;

        // A route without points uses its omen position for both places.
        var appearPosition = route.Points is [var first, ..] ? first.Pos : route.OmenPos;
        call.Battle.OmenDataManager.CreateOmenData(GetParam(1), route.OmenPos, appearPosition);
    }
}
