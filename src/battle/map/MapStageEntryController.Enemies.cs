namespace kvo.battle;

/// <summary>Lets enemies enter the field.</summary>
public sealed partial class MapStageEntryController
{
    /// <summary>
    /// The effect of a chest where an enemy falls. The stage doesn't show it when the quest has no prize.
    /// </summary>
    public const string ItemDropEffectName = "ef_90001_C1";

    /// <summary>Only enemies of this entry can carry the drop.</summary>
    const int FrontEntryId = 1;

    /// <summary>
    /// Buffs from this number on affect the enemy itself. Those below change the values from which it is made.
    /// </summary>
    const int FirstStatusBuff = 400;

    /// <summary>The enemy that carries the quest's drop; 0 for none.</summary>
    int m_itemDropEnemyId;

    /// <summary>
    /// Chooses the enemy that carries the quest's drop. False, without using a random number, when none can.
    /// </summary>
    public bool LotteryItemDropEnemy()
    {
        m_itemDropEnemyId = 0;
        var candidates =
            m_entries.GetValueOrDefault(FrontEntryId)?.Deploys.Where(static deploy => deploy.DropItem != "").ToList();
        if (candidates is not { Count: > 0 }) return false;

        m_itemDropEnemyId = candidates[m_battle.Random.Range(0, candidates.Count)].DeployId;
        return true;
    }

    void ActionDeploy(oMapDeployData1 deploy, EntryState entry)
    {
        m_battle.MapManager.ParamExec(CharacterType.ParamActionTiming.Create, deploy.Params);
        if (deploy.AppId == 0 || m_battle.MapManager.GetEnemyRoute(deploy.RouteId) is not { } route) return;

        var enemy = m_battle.EnemyManager.AddBattleObject(new CreateElementEnemyData(CreateEnemyData(deploy.AppId))
        {
            MoveRoute = route.Points,
            UseRandom = deploy.RandomFlag,
            EntryId = deploy.EntryId,
            BossFlag = deploy.BossFlag,
            NoNeedToDestroyFlag = deploy.NoNeedToDestroyFlag,
            DropId = deploy.DeployId == m_itemDropEnemyId ? ItemDropEffectName : "",
            AppAnimFlag = deploy.AppAnimFlag,
            AppInvincibleFlag = deploy.AppInvincibleFlag,
            SlaveMasterAppIndex = entry.SlaveMasterAppIndex,
            Params = deploy.Params,
        });
        if (enemy is null) return;

        enemy.IsCountUpTarget = m_battle.Setup.Quest.countup_targets.Contains(deploy.AppId);
        AddStatusBuffs(enemy);
    }

    /// <summary>
    /// Creates an enemy with the strength that results from the quest, its training and the waves so far.
    /// </summary>
    EnemyData CreateEnemyData(int enemyId)
    {
        var data = Tables.CreateEnemyData(enemyId, m_battle.Setup.Quest.enemyRevision)!;
        if (m_battle.MapManager.GetTrainingStatusAbility() is { } training) data.ApplyStatusBuff(training);
        foreach (var (type, value) in m_activateBuffs)
            if ((int)type < FirstStatusBuff) data.ModifyBaseParameter(type, value);
        return data;
    }

    void AddStatusBuffs(Enemy enemy)
    {
        foreach (var (type, value) in m_activateBuffs)
            if ((int)type >= FirstStatusBuff)
                enemy.AddBuff(
                    type.CreateBuff(
                        new BuffParamData.Params(BuffParamData.BuffTiming.Normal, value), BuffBase.Permanent));
    }
}
