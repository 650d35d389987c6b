namespace kvo.battle.tests;

/// <summary>
/// A player who gives a command every two seconds, puts units that block where many circles are near and the others
/// beside them, and lets skills be fired automatically. The quest is played at its recommended level with a plain team.
/// </summary>
static class SamplePlayer
{
    const int ThinkSteps = 60, FirstAirRoute = 11;
    const float Near = 3f, OnRoad = 0.6f;

    /// <summary>
    /// Units that block, shoot or heal, which players get from the story or from many draws, in the order in which
    /// they are sent.
    /// </summary>
    public static readonly int[] Team = [1, 8, 14, 11, 57, 2, 18, 25, 4, 3];

    public static GameSystem Begin(cQuestData quest, int seed = 1, int levelsAbove = 0, BattleLog? log = null) =>
        Begin(quest, [.. Team.Select(card => Unit(card, quest.recommendLevel + levelsAbove))], seed, log);

    public static GameSystem Begin(
        cQuestData quest, IReadOnlyList<PlayerData> roster, int seed, BattleLog? log = null, IBattleStage? stage = null)
    {
        var setup = new BattleSetup(SampleGame.Tables, quest, SampleGame.Stage(quest.mapDataIndex), roster, seed, log)
        {
            Figures = SampleGame.Figures,
        };
        var battle = new GameSystem(setup, stage ?? new NullStage());
        battle.Begin();
        battle.Loop.IsAutoSkill = log is null;
        return battle;
    }

    /// <param name="afterStep">Called after each step.</param>
    /// <param name="closesRoads">Whether the player sends somebody who blocks to each road first.</param>
    /// <returns>How many steps it took.</returns>
    public static int Play(
        GameSystem battle, int maxSteps = 30 * 60 * 20, Action<int>? afterStep = null, bool closesRoads = false)
    {
        int step = 0;
        var icons = Icons(battle);
        while (step < maxSteps && battle.Loop.Step() != StepResult.Over)
        {
            step++;
            afterStep?.Invoke(step);
            if (step % ThinkSteps != 0 || battle.Recorder.IsReplay) continue;

            if (!closesRoads || !CloseRoad(battle, icons)) Think(battle, icons);
        }
        return step;
    }

    /// <summary>
    /// Entries that have an icon on the screen. An icon disappears with the last unit, and comes back when the unit
    /// can be sent again.
    /// </summary>
    public static List<CharacterStandbyData> Icons(GameSystem battle)
    {
        var waiting = battle.PlayerManager.StandbyPlayerController;
        var icons = waiting.StandbyDataList.ToList();
        waiting.AddAfterFuncOfRemoveStandbyPlayer(unit => icons.Remove(unit));
        waiting.AddAfterFuncOfAddStandbyPlayer((unit, _) =>
        {
            if (!icons.Contains(unit)) icons.Add(unit);
        });
        return icons;
    }

    static void Think(GameSystem battle, List<CharacterStandbyData> icons)
    {
        foreach (var unit in icons.Where(static unit => unit.IsReady()).ToList())
            if (Send(battle, unit, battle.SummonPointManager.Points)) return;
    }

    /// <summary>
    /// Sends somebody to a road on which nobody blocks. False when there is no such road, or nobody for it.
    /// </summary>
    static bool CloseRoad(GameSystem battle, List<CharacterStandbyData> icons)
    {
        var blockers = battle.PlayerManager.GetBattleObjects().Where(static unit => unit.Data.BlockNum > 0).ToList();
        var open = battle.Setup.Stage.Entries.Entries.SelectMany(static entry => entry.Deploy.Deployments)
            .Select(static arrival => arrival.RouteId).Where(static route => route < FirstAirRoute).Distinct()
            .Select(route => StepsOf(battle, route).ToList())
            .Where(road => !blockers.Exists(unit => IsOn(road, unit.GetPosition()))).ToList();
        if (open.Count == 0) return false;

        var circles = battle.SummonPointManager.Points
            .Where(point => open.Exists(road => IsOn(road, point.GetPosition()))).ToList();
        return icons.Where(static unit => unit.Data.BlockNum > 0 && unit.IsReady()).ToList()
            .Exists(unit => Send(battle, unit, circles));
    }

    static bool Send(GameSystem battle, CharacterStandbyData unit, IEnumerable<SummonPoint> circles)
    {
        var free = circles.Where(point => point.CanSummon(unit.Data)).ToList();
        if (free.Count == 0) return false;

        var point = free.MaxBy(point => Worth(battle, point, unit.Data))!;
        battle.Commands.CallSummonAction(unit.Index, point, default, isAddBattleMember: false);
        return true;
    }

    /// <summary>
    /// The value of a circle: the length of the road that a shooter reaches from there, or the number of circles around
    /// a unit that blocks.
    /// </summary>
    static float Worth(GameSystem battle, SummonPoint point, PlayerData unit)
    {
        var place = point.GetPosition();
        var friends = battle.PlayerManager.GetBattleObjects();
        float beside = friends.Count(friend => Vector2.Distance(friend.GetPosition(), place) < Near);
        if (unit.AttackRange <= 0)
            return battle.SummonPointManager.Points
                .Count(circle => Vector2.Distance(circle.GetPosition(), place) < Near) + beside;

        return battle.Setup.Stage.Routes.Routes.SelectMany(route => StepsOf(battle, route.RouteId))
            .Count(step => Vector2.Distance(step, place) < unit.AttackRange / 100f) + beside;
    }

    static bool IsOn(IEnumerable<Vector2> road, Vector2 place) =>
        road.Any(step => Vector2.Distance(step, place) < OnRoad);

    /// <summary>Points on a road of the enemies, one for each unit of length.</summary>
    static IEnumerable<Vector2> StepsOf(GameSystem battle, int routeId)
    {
        var points = battle.MapManager.GetEnemyRoute(routeId)!.Points;
        for (int i = 1; i < points.Count; i++)
        {
            var way = points[i].Pos - points[i - 1].Pos;
            for (float gone = 0; gone < way.Length(); gone++)
                yield return points[i - 1].Pos + way * (gone / way.Length());
        }
    }

    public static PlayerData Unit(int card, int level)
    {
        var unit = SampleGame.Tables.CreatePlayerData(
            new cBattleMemberData { cardId = card, level = level, exSkillLevel = 1 })!;
        unit.IsAddBattleMember = false;
        return unit;
    }
}
