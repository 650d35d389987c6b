namespace kvo.battle;

/// <summary>A drawn way between circles disappears or comes back.</summary>
public sealed class TalentActionPlayerRouteHide : TalentActionHeld
{
    protected override void ActHeld(MainPhaseFunctionData data)
    {
        foreach (var point in data.Battle.SummonPointManager.Points) point.SetHideRoute(GetParam(0), GetParam(1) != 0);
    }
}
