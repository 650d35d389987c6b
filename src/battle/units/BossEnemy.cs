namespace kvo.battle;

/// <summary>
/// The boss of a stage. It stays visible after its fall, and nobody can push it aside. In a battle without end it
/// disappears like other enemies, and the battle ends when it reaches the lamp.
/// </summary>
public sealed class BossEnemy(GameSystem battle) : Enemy(battle)
{
    /// <summary>More lights than there can be.</summary>
    const int EndlessCoreDamage = 99;

    public override eBattleObjectType ObjectType => eBattleObjectType.Enemy | eBattleObjectType.Boss;

    protected override InGameObjectData.DestroyType DeadDestroyType =>
        Battle.IsEndless ? InGameObjectData.DestroyType.SuitableAfterFade : InGameObjectData.DestroyType.Boss;

    protected override void LateSetup(CreateElementBaseData data)
    {
        base.LateSetup(data);
        m_playDeadEffect = Battle.IsEndless;
        m_isLoopLostMotion = true;
        if (Battle.IsEndless) m_coreDamage = EndlessCoreDamage;
    }

    protected override void ActionUpdate() => UpdateEnemyMoveWaitCounter();

    protected override void LateDead(TalentOption option)
    {
        Battle.EnemyManager.DeadAllEnemyBySlaveMasterAppIndex(AppIndex);
        base.LateDead(option);
    }
}
