namespace kvo.bench.battle;

/// <summary>
/// Enemies on the whole length of a road. During a measurement none of them falls, and the lamp doesn't go out.
/// </summary>
static class Crowd
{
    /// <summary>The enemies' life in percent of the usual.</summary>
    const int Toughness = 100_000;

    public static void Add(GameSystem battle, int enemies)
    {
        battle.SetCoreLife(int.MaxValue);
        var route = battle.MapManager.GetEnemyRoute(battle.Setup.Stage.Routes.Routes[0].RouteId)!;
        var kinds = battle.Setup.Stage.GetAppEnemyIndexes().ToList();
        for (int i = 0; i < enemies; i++)
        {
            var foe = battle.Setup.Tables.CreateEnemyData(kinds[i % kinds.Count], Toughness)!;
            battle.EnemyManager.AddBattleObject(new CreateElementEnemyData(foe)
            {
                MoveRoute = [.. route.Points.Select(static point => point with { SpeedScale = 1 })],
                NowRouteIndex = i % (route.Points.Count / 2),
                UseRandom = true,
            });
        }
    }
}
