namespace kvo.battle;

/// <summary>
/// Finds those who can be attacked, and those of them in an area. The order is always units, enemies, tokens.
/// </summary>
/// <remarks>Callers that ask in every step pass a list to be filled; others get a new one.</remarks>
public sealed partial class CollisionManager
{
    public List<BattleObject> GetTargetableBattleObjectsAll() => Collect([], null, null);

    /// <summary>Everybody of one side.</summary>
    public List<BattleObject> GetGroupTarget(eBattleObjectType group) => Collect([], group, null);

    public List<BattleObject> GetInRangeAllTarget(RangeData rangeData, List<BattleObject>? found = null) =>
        Collect(found ?? [], null, rangeData);

    public List<BattleObject> GetInRangeGroupTarget(
        eBattleObjectType group, RangeData rangeData, List<BattleObject>? found = null) =>
        Collect(found ?? [], group, rangeData);

    /// <summary>Everybody of one side who touches a rectangle on the field.</summary>
    public List<BattleObject> GetInRangeBattleObjectByBounds(eBattleObjectType group, Vector2 center, Vector2 size)
    {
        var found = GetGroupTarget(group);
        found.RemoveAll(fighter => !Touches(fighter, center, size / 2f));
        return found;
    }

    List<BattleObject> Collect(List<BattleObject> found, eBattleObjectType? group, RangeData? range)
    {
        found.Clear();
        if (range is { Range: < 0 }) return found;

        Collect(battle.PlayerManager.GetBattleObjects(), found, group, range);
        Collect(battle.EnemyManager.GetBattleObjects(), found, group, range);
        Collect(battle.TokenManager.GetBattleObjects(), found, group, range);
        return found;
    }

    static void Collect<T>(List<T> objects, List<BattleObject> found, eBattleObjectType? group, RangeData? range)
        where T : BattleObject
    {
        foreach (var fighter in objects)
            if (fighter.IsTargetable
                && (group is not { } side || fighter.ObjectType.IsFriend(side))
                && (range is null || range.InRange(fighter.GetPosition(), fighter.ReceiveRange)))
                found.Add(fighter);
    }

    /// <summary>The square around the fighter's circle counts, so the corners of both can touch.</summary>
    bool Touches(BattleObject fighter, Vector2 center, Vector2 half)
    {
        float radius = battle.ScaleBySize(fighter.ReceiveRange) / FieldObject.PixelsPerUnit;
        var way = Vector2.Abs(fighter.GetPosition() - center);
        return way.X <= half.X + radius && way.Y <= half.Y + radius;
    }
}
