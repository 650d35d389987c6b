namespace kvo.battle;

/// <summary>How units that stand on a circle get to another one, and what it costs.</summary>
public sealed class CharacterMovement(GameSystem battle)
{
    /// <summary>Somebody could go somewhere, if the player can pay for it.</summary>
    public bool ExistsPickupMovePoint(Player player) =>
        !player.IsMoveBan && GetPickupableConnectPoint(player).Count > 0;

    /// <summary>
    /// Where he can go now, and how many circles the player pays for. Nothing
    /// is written for it: whoever shows the circles changes no battle.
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

    /// <summary>What the player pays for sending him there; null when he can't go.</summary>
    public int? GetMoveCost(Player player, SummonPoint target)
    {
        foreach (var (point, depth) in GetPickupableConnectPoint(player))
            if (point == target) return player.MoveCost * depth;
        return null;
    }

    /// <summary>Pays the way and sets off; false when that isn't possible.</summary>
    /// <param name="isFly">Straight through the air.</param>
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
