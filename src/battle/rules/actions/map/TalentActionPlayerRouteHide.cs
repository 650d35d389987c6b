namespace kvo.battle;

/// <summary>Hides a drawn way between circles, or shows it again.</summary>
[TalentKind(TalentDefine.Type.PlayerRouteHide)]
public sealed class TalentActionPlayerRouteHide : TalentActionHeld
{
    protected override void ActHeld(MainPhaseFunctionData data)
    {
        foreach (var point in data.Battle.SummonPointManager.Points) point.SetHideRoute(GetParam(0), GetParam(1) != 0);
    }
}
