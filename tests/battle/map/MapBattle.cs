namespace kvo.battle.tests;

/// <summary>
/// Battles on a straight road of two field units, to test what a stage does by itself. Its enemies are those of the
/// sample game.
/// </summary>
static class MapBattle
{
    /// <summary>An enemy that walks, and one that is slower.</summary>
    public const int Moku = 1001, Kabu = 1004;

    const string Road = """
        {"m_routes":[{"m_routeId":1,"m_omenPos":{"x":640,"y":360},
         "m_points":[{"m_pos":{"x":540,"y":360}},{"m_pos":{"x":740,"y":360}}]}]}
        """;

    /// <param name="entries">Lines of the stage's file, as JSON.</param>
    public static GameSystem Begin(string entries, cQuestData? quest = null, IBattleStage? stage = null)
    {
        var files = TestStage.Files(routes: Road, entries: $$"""{"m_entries":[{{entries}}]}""");
        var battle = new GameSystem(
            new(SampleGame.Tables, quest ?? new() { coreLife = 10 }, files, [], Seed: 1)
            {
                Figures = SampleGame.Figures,
            },
            stage ?? new NullStage());
        battle.Begin();
        return battle;
    }

    public static string Entry(int id, string deploys, bool autoBoot = true, int startTime = 0, int next = 0) =>
        $$$"""
        {"m_entryId":{{{id}}},"m_autoBoot":{{{(autoBoot ? "true" : "false")}}},
         "m_startTime":{{{startTime}}},"m_nextEntryId":{{{next}}},
         "m_deploy":{"m_deployments":[{{{deploys}}}]},"m_event":{"m_events":[]}}
        """;

    public static string Deploy(int timing, int enemy = Moku, string more = "") =>
        $$"""{"m_timing":{{timing}},"m_appId":{{enemy}},"m_routeId":1{{more}}}""";

    /// <summary>The steps in which enemies appear, with their numbers.</summary>
    public static List<(int Time, int Enemy)> Arrivals(this GameSystem battle, int steps, Action? beforeEach = null)
    {
        List<(int, int)> arrivals = [];
        for (int i = 0; i < steps; i++)
        {
            beforeEach?.Invoke();
            int time = battle.GameTime;
            battle.Loop.Step();
            arrivals.AddRange(
                battle.EnemyManager.GetBattleObjects().Where(enemy => enemy.AppIndex >= arrivals.Count)
                    .Select(enemy => (time, enemy.Data.Id)).ToList());
        }
        return arrivals;
    }
}
