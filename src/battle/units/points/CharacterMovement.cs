namespace kvo.battle;

/// <summary>How units move between circles, and the price of that.</summary>
public sealed class CharacterMovement(GameSystem battle)
{
    /// <summary>Whether there is a circle to which the unit could move, if the player can pay for it.</summary>
    public bool ExistsPickupMovePoint(Player player) =>
        !player.IsMoveBan && GetPickupableConnectPoint(player).Count > 0;

    /// <summary>
    /// The circles to which the unit can move now, and how many circles the player pays for. Nothing changes, so views
    /// can call it.
    /// </summary>
    public List<(SummonPoint Point, int Depth)> GetPickupableConnectPoint(Player player)
    {
        var points = battle.SummonPointManager;
        List<(SummonPoint Point, int Depth)> found =
            player.IsMoveFly && !player.IsMoveFlyBan ? [.. points.Points.Select(static point => (point, 1))]
            : player.SummonPoint is { } start ? points.GetConnectPoints(start)
            : [];
        found.RemoveAll(way => !way.Point.CanMove(player.Data));
        return found;
    }

    /// <summary>The price for moving the unit there; null when it can't go there.</summary>
    public int? GetMoveCost(Player player, SummonPoint target)
    {
        foreach (var (point, depth) in GetPickupableConnectPoint(player))
            if (point == target) return player.MoveCost * depth;
        return null;
    }

    /// <summary>Pays for the way and begins to move. False when that isn't possible.</summary>
    /// <param name="isFly">Whether it flies straight to the goal.</param>
    public bool Move(Player player, SummonPoint target, bool isFly)
    {
        if (player.IsMoveBan || player.SummonPoint is not { } from || GetMoveCost(player, target) is not { } cost)
            return false;
        if (battle.SortieCostManager.Point < cost) return false;

        var route = isFly
            ? [from.GetPointData(), target.GetPointData()] : battle.SummonPointManager.GetShortestRoute(from, target);
        if (route is null) return false;

        from.SetSummonCharacter(null);
        target.SetSummonCharacter(player);
        player.SetMoveRoute(route, 0, 0, 0);
        player.SummonPoint = target;
        battle.SortieCostManager.MinusPoint(cost);
        battle.Stage.Text(player, (int)eMessage.FLY_TEXT_COST_MINUS, cost);
        return true;
    }
}
