namespace kvo.battle.tests;

/// <summary>Finds what can never be true on a field, whatever the player does.</summary>
/// <param name="icons">The units that the player can choose to send.</param>
sealed class Umpire(GameSystem battle, IReadOnlyCollection<CharacterStandbyData> icons)
{
    /// <returns>What is wrong; null if nothing is.</returns>
    public string? FindFault()
    {
        if (battle.SortieCostManager.Point < 0 || battle.SortieCount < 0) return "more was paid than there was";

        var units = battle.PlayerManager.GetBattleObjects();
        foreach (var unit in units)
            if (unit.SummonPoint?.GetSummonCharacter() != unit) return $"{unit.Name} stands on no circle";
        foreach (var point in battle.SummonPointManager.Points)
            if (point.GetSummonCharacter() is { } holder && !units.Contains(holder))
                return $"{holder.Name} has left and still holds circle {point.Id}";
        foreach (var waiting in battle.PlayerManager.StandbyPlayerController.StandbyDataList)
            if (!waiting.Data.IsToken && !waiting.Data.IsBom && icons.Contains(waiting) == IsAway(waiting.Data))
                return $"{waiting.Data.Name} is lost or there twice";
        return FindWrongLife(units) ?? FindWrongLife(battle.EnemyManager.GetBattleObjects())
            ?? FindWrongLife(battle.TokenManager.GetBattleObjects());
    }

    /// <summary>
    /// Whether the unit fights or is leaving. In the last moment of that, it can be sent again already.
    /// </summary>
    bool IsAway(PlayerData data)
    {
        foreach (var unit in battle.PlayerManager.GetBattleObjects())
            if (unit.Data == data) return true;
        foreach (var unit in battle.PlayerManager.LostObjects)
            if (unit.Data == data && !unit.IsDelete) return true;
        return false;
    }

    static string? FindWrongLife<T>(List<T> fighters) where T : BattleObject
    {
        foreach (var fighter in fighters)
            if (fighter.Life < 0 || fighter.Life > fighter.MaxLife)
                return $"{fighter.Name} has {fighter.Life} of {fighter.MaxLife} points of life";
        return null;
    }
}
