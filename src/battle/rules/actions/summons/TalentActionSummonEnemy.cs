/*
 * Queues a main phase function that creates an enemy from parameter 0, gives it the route of
 * parameter 1 and the settings of the summon row in parameter 2, and adds it to the enemy manager.
 * If the route, row or enemy data is missing, no enemy appears.
 */
namespace kvo.battle;

/// <summary>Lets another enemy appear.</summary>
[TalentKind(TalentDefine.Type.SummonEnemy)]
public sealed class TalentActionSummonEnemy : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    public override int ExtraEnemyIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        var tables = data.Battle.Setup.Tables;
        if (data.MapManager.GetEnemyRoute(GetParam(1)) is not { } route
            || tables.EnemySummonDataTable.GetData(GetParam(2)) is not { } row) return [];
        // A revision below 1 is replaced by 100, so 0 becomes 100 while 150 stays.
        if (tables.CreateEnemyData(GetParam(0), row.statusRevision < 1 ? 100 : row.statusRevision) is not { } enemy)
            return [];

        data.Battle.EnemyManager.AddBattleObject(new(enemy)
        {
            MoveRoute = route.Points,
            EntryId = 0,
            UseRandom = row.useRandomFlag,
            BossFlag = row.bossFlag,
            NoNeedToDestroyFlag = row.noNeedToDestroyFlag,
            DropId = row.dropId,
            AppAnimFlag = row.appAnimFlag,
            AppInvincibleFlag = row.appInvincibleFlag,
        });
        // There is no yield in this method, so all its work is done during the call and the battle
        // gets nothing to wait for.
        return [];
    }
}
