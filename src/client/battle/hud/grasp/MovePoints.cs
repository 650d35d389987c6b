namespace kvo.client.battle;

/// <summary>Lights the circles that a unit can move to, each with the price of the way.</summary>
public sealed class MovePoints(GameSystem battle, BattleViews views)
{
    readonly List<(PointView View, int Cost)> m_ways = [];

    /// <summary>Whether the player is choosing one of these circles.</summary>
    public bool AreLit => m_ways.Count > 0;

    public void PickupMovePoint(Player player)
    {
        DropoffMovePoint();
        if (player.IsMoveBan) return;

        foreach (var (point, depth) in battle.SummonPointManager.Movement.GetPickupableConnectPoint(player))
        {
            if (views.FindPoint(point) is not { } view) continue;

            view.PickUp(true);
            view.ShowActiveMoveCost(player.MoveCost * depth);
            m_ways.Add((view, player.MoveCost * depth));
        }
        Update();
    }

    public void DropoffMovePoint()
    {
        m_ways.Clear();
        foreach (var view in views.Points)
        {
            view.PickUp(false);
            view.HideActiveMoveCost();
        }
    }

    // Hot: every frame.
    public void Update()
    {
        foreach (var (view, cost) in m_ways) view.ShowWhetherPayable(cost <= battle.SortieCostManager.Point);
    }

    public bool IsPickUp(SummonPoint point) => views.FindPoint(point) is { IsPickUp: true };
}
