namespace kvo.battle;

/// <summary>All enemies, and the slaves among them.</summary>
public sealed class EnemyManager(GameSystem battle) : BattleObjectManager<Enemy, CreateElementEnemyData>(battle)
{
    /// <summary>In how many steps an enemy without a motion of appearing fades in.</summary>
    const int AppFadeTime = 30;

    /// <summary>
    /// Whether no enemy is left that has to be beaten. Others may still walk, but none may be leaving.
    /// </summary>
    public override bool IsExcludeAllBattleObject()
    {
        foreach (var enemy in GetBattleObjects())
            if (!enemy.IgnoreDestroyTargetFlag) return false;
        return LostObjects.Count == 0;
    }

    /// <summary>Whether all who have to be beaten are out, even if some are still visible.</summary>
    public bool IsEverybodyBeaten =>
        GetBattleObjects().TrueForAll(static enemy => enemy.IgnoreDestroyTargetFlag || enemy.IsOut)
        && LostObjects.All(static enemy => enemy.IsOut);

    public Enemy? GetBattleEnemyByAppIndex(int appIndex) => GetBattleObjectByIndex(appIndex);

    /// <param name="enemyId">A row of the enemy table.</param>
    public IEnumerable<Enemy> GetBattleEnemyEnumerableByEnemyIndex(int enemyId) =>
        GetBattleObjects().Where(enemy => enemy.Data.Id == enemyId);

    public int GetBattleEnemyCountByEnemyIndex(int enemyId)
    {
        int count = 0;
        foreach (var enemy in GetBattleObjects())
            if (enemy.Data.Id == enemyId) count++;
        return count;
    }

    /// <summary>Kills all slaves of an enemy.</summary>
    public void DeadAllEnemyBySlaveMasterAppIndex(int appIndex)
    {
        var enemies = GetBattleObjects();
        for (int i = 0; i < enemies.Count; i++)
            if (enemies[i].SlaveMasterAppIndex == appIndex) enemies[i].Dead();
    }

    /// <summary>
    /// Heals the living slaves of an enemy, and revives the fallen ones where they fell. Those needn't be beaten a
    /// second time.
    /// </summary>
    public void ResurrectionEnemyBySlaveMasterAppIndex(int appIndex, bool appAnim = true, bool appInvincible = true)
    {
        foreach (var enemy in GetBattleObjects())
            if (enemy.SlaveMasterAppIndex == appIndex) FullRecoveryEnemy(enemy);

        var fallen = DeathObjects.FindAll(dead => dead.SlaveMasterAppIndex == appIndex);
        DeathObjects.RemoveAll(fallen.Contains);
        foreach (var dead in fallen)
            AddBattleObject(dead.CreateReviveEnemy(noNeedToDestroy: true, dropId: "", appAnim, appInvincible));
    }

    protected override Enemy CreateBattleObject(CreateElementEnemyData data)
    {
        var enemy = data.BossFlag ? new BossEnemy(Battle) : new Enemy(Battle);
        enemy.Setup(data);
        return enemy;
    }

    protected override void CreateBattleObjectAfter(Enemy? created, CreateElementEnemyData data)
    {
        if (created is null) return;

        if (!data.AppAnimFlag) created.InGameObjectData.FadeIn(AppFadeTime);
        GetBattleEnemyByAppIndex(data.SlaveMasterAppIndex)?.SetSlaveAppIndex(created.AppIndex);
    }

    protected override void ActLost(Enemy target) { }

    protected override void AddDeathObject(Enemy target) => DeathObjects.Add(target.GetElementBaseData());

    void FullRecoveryEnemy(Enemy enemy) =>
        Battle.DamageCalcManager.Add(
            new DamageCalculator("スレーブ蘇生", enemy.MaxLife, null, enemy, eDamageCalcType.Heal, draw: false));
}
