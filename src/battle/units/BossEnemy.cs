namespace kvo.battle;

/// <summary>
/// The last one of a stage. He stays to be seen when he has fallen, and nobody pushes him aside. In endless quests he
/// vanishes like others, and the quest ends when he comes through.
/// </summary>
public sealed class BossEnemy(GameSystem battle) : Enemy(battle)
{
    /// <summary>More than any core has.</summary>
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
