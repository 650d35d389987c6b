namespace kvo.battle;

/// <summary>Finds out in every step who is within whose reach.</summary>
public sealed partial class CollisionManager(GameSystem battle)
{
    // Hot: everybody against everybody, in every step.
    /// <summary>
    /// Fills the lists of targets and of enemies that can be blocked. They don't distinguish friends from enemies yet.
    /// </summary>
    public void Action()
    {
        LookAround(battle.PlayerManager.GetBattleObjects());
        LookAround(battle.EnemyManager.GetBattleObjects());
        LookAround(battle.TokenManager.GetBattleObjects());
    }

    void LookAround<T>(List<T> checkers) where T : BattleObject
    {
        foreach (var checker in checkers)
        {
            // A token may attack even if nobody can attack it.
            if (checker is Token token ? !token.IsAttackToken : !checker.IsActiveCollider) continue;

            GetInRangeAllTarget(checker.RangeData, checker.TargetObjects);
            if (checker.BlockRangeData is { } blockRange) FillBlocks(checker.BlockObjects, blockRange);
        }
    }

    /// <summary>Only enemies on the ground can be blocked.</summary>
    void FillBlocks(List<BattleObject> blocks, RangeData range)
    {
        blocks.Clear();
        Collect(battle.EnemyManager.GetBattleObjects(), blocks, null, range);
        if (blocks.Count > 0) blocks.RemoveAll(static enemy => enemy.Data.ReceiveType != eEngageType.Ground);
    }
}
