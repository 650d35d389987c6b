namespace kvo.client.battle;

/// <summary>The circles that are lit because a unit can go there, with what the way costs.</summary>
public sealed class MovePoints(GameSystem battle, BattleViews views)
{
    public void PickupMovePoint(Player player)
    {
        DropoffMovePoint();
        if (player.IsMoveBan) return;

        foreach (var (point, depth) in battle.SummonPointManager.Movement.GetPickupableConnectPoint(player))
        {
            if (views.FindPoint(point) is not { } view) continue;

            view.PickUp(true);
            view.ShowActiveMoveCost(player.MoveCost * depth);
        }
    }

    public void DropoffMovePoint()
    {
        foreach (var view in views.Points)
        {
            view.PickUp(false);
            view.HideActiveMoveCost();
        }
    }

    public bool IsPickUp(SummonPoint point) => views.FindPoint(point) is { IsPickUp: true };
}
