namespace kvo.battle;

/// <summary>
/// Who can be aimed at, and who of them stands in an area. Answers keep the order: units, enemies, tokens.
/// </summary>
/// <remarks>Whoever asks in every step hands over a list to be filled; others get a new one.</remarks>
public sealed partial class CollisionManager
{
    public List<BattleObject> GetTargetableBattleObjectsAll() => Collect([], null, null);

    /// <summary>Those of one side.</summary>
    public List<BattleObject> GetGroupTarget(eBattleObjectType group) => Collect([], group, null);

    public List<BattleObject> GetInRangeAllTarget(RangeData rangeData, List<BattleObject>? found = null) =>
        Collect(found ?? [], null, rangeData);

    public List<BattleObject> GetInRangeGroupTarget(
        eBattleObjectType group, RangeData rangeData, List<BattleObject>? found = null) =>
        Collect(found ?? [], group, rangeData);

    /// <summary>Those of one side whom a box of the field touches.</summary>
    public List<BattleObject> GetInRangeBattleObjectByBounds(eBattleObjectType group, Vector2 center, Vector2 size)
    {
        var found = GetGroupTarget(group);
        found.RemoveAll(one => !Touches(one, center, size / 2f));
        return found;
    }

    List<BattleObject> Collect(List<BattleObject> found, eBattleObjectType? group, RangeData? range)
    {
        found.Clear();
        Collect(battle.PlayerManager.GetBattleObjects(), found, group, range);
        Collect(battle.EnemyManager.GetBattleObjects(), found, group, range);
        Collect(battle.TokenManager.GetBattleObjects(), found, group, range);
        return found;
    }

    static void Collect<T>(List<T> objects, List<BattleObject> found, eBattleObjectType? group, RangeData? range)
        where T : BattleObject
    {
        foreach (var one in objects)
            if (one.IsTargetable
                && (group is not { } side || one.ObjectType.IsFriend(side))
                && (range is null || range.InRange(one.GetPosition(), one.ReceiveRange)))
                found.Add(one);
    }

    /// <summary>The box around his circle counts, so the corners of both may meet.</summary>
    bool Touches(BattleObject one, Vector2 center, Vector2 half)
    {
        float radius = battle.ScaleBySize(one.ReceiveRange) / FieldObject.PixelsPerUnit;
        var way = Vector2.Abs(one.GetPosition() - center);
        return way.X <= half.X + radius && way.Y <= half.Y + radius;
    }
}
