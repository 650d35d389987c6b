namespace kvo.battle;

/// <summary>All enemies, and who of them serves whom.</summary>
public sealed partial class EnemyManager(GameSystem battle) : BattleObjectManager<Enemy, CreateElementEnemyData>(battle)
{
    public Enemy? GetBattleEnemyByAppIndex(int appIndex) => throw new NotImplementedException();

    /// <param name="enemyId">A row of the enemy table.</param>
    public IEnumerable<Enemy> GetBattleEnemyEnumerableByEnemyIndex(int enemyId) => throw new NotImplementedException();
    public int GetBattleEnemyCountByEnemyIndex(int enemyId) => throw new NotImplementedException();

    /// <summary>All slaves of somebody die.</summary>
    public void DeadAllEnemyBySlaveMasterAppIndex(int appIndex) => throw new NotImplementedException();

    /// <summary>Heals the living slaves of somebody and brings back the fallen ones, where they fell.</summary>
    public void ResurrectionEnemyBySlaveMasterAppIndex(int appIndex, bool appAnim = true, bool appInvincible = true) => throw new NotImplementedException();
}
