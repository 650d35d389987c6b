namespace kvo.battle;

/// <summary>Whom its owner holds up. Both sides remember it.</summary>
public sealed partial class AttackData
{
    /// <summary>In the order in which they were stopped.</summary>
    public IReadOnlyList<BattleObject> BlockList => throw new NotImplementedException();
    public BattleObject? BlockCharacter => throw new NotImplementedException();
    public bool IsBlocking => throw new NotImplementedException();
    public bool IsBlockingTarget(BattleObject target) => throw new NotImplementedException();

    /// <summary>The first whom it stopped has the highest; 0 for others.</summary>
    public int GetBlockPriority(BattleObject target) => throw new NotImplementedException();

    /// <summary>A further test of whom it stops.</summary>
    public void SetSelectBlockTargetFunction(Predicate<BattleObject>? function) => throw new NotImplementedException();

    /// <summary>Lets go whoever has left, and stops others in their place.</summary>
    public void UpdateBlock(IReadOnlyList<BattleObject> inRange) => throw new NotImplementedException();

    /// <summary>On the way between two circles: it only holds up who attacks it.</summary>
    public void UpdateMovingBlock(IReadOnlyList<BattleObject> inRange) => throw new NotImplementedException();

    /// <param name="isMutual">The other one remembers it, too.</param>
    public void RegisterBlock(BattleObject target, bool isMutual) => throw new NotImplementedException();
    public void DeregisterBlock(BattleObject target, bool isMutual) => throw new NotImplementedException();
    public void ClearBlock() => throw new NotImplementedException();
    public void ReBlock(BattleObject? target) => throw new NotImplementedException();
}
