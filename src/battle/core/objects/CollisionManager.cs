namespace kvo.battle;

/// <summary>Who is within whose reach, anew in every step.</summary>
public sealed partial class CollisionManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();

    /// <summary>Units, enemies, tokens, in this order.</summary>
    public IEnumerable<BattleObject> GetTargetableBattleObjectsAll() => throw new NotImplementedException();

    /// <summary>Those of one side.</summary>
    public IEnumerable<BattleObject> GetGroupTarget(eBattleObjectType group) => throw new NotImplementedException();
    public List<BattleObject> GetInRangeBattleObject(RangeData rangeData, IEnumerable<BattleObject> objects) => throw new NotImplementedException();
    public List<BattleObject> GetInRangeGroupTarget(eBattleObjectType group, RangeData rangeData) => throw new NotImplementedException();
    public List<BattleObject> GetInRangeAllTarget(RangeData rangeData) => throw new NotImplementedException();

    /// <summary>Those whose receive circle meets a box of the field.</summary>
    public List<BattleObject> GetInRangeBattleObjectByBounds(eBattleObjectType group, Vector2 center, Vector2 size) => throw new NotImplementedException();
}
