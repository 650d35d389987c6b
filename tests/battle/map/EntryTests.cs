using static kvo.battle.tests.MapBattle;

namespace kvo.battle.tests;

public sealed class EntryTests
{
    [Fact]
    public void Enemies_arrive_by_the_time_since_their_entry_was_opened_also_when_it_is_opened_twice()
    {
        string openedTwice =
            Entry(2, $"{Deploy(60, Kabu)},{Deploy(20)},{Deploy(20, Kabu)}", autoBoot: false, startTime: 30);
        var battle = Begin($"{Entry(1, Deploy(5))},{openedTwice}");

        var arrivals = battle.Arrivals(200, () =>
        {
            if (battle.GameTime is 10 or 25) battle.MapManager.AddOpenGroup(2);
        });

        Assert.Equal([(5, Moku), (60, Moku), (60, Kabu), (75, Moku), (75, Kabu), (100, Kabu), (115, Kabu)], arrivals);
    }

    [Fact]
    public void A_wave_ends_without_the_enemies_that_need_not_be_beaten()
    {
        string needless = Deploy(5000, more: ",\"m_noNeedToDestroyFlag\":true");
        var battle = Begin($"{Entry(1, $"{Deploy(0)},{needless}")},{Entry(2, Deploy(0), autoBoot: false)}");

        Assert.Equal(1, battle.MapManager.GetTotalEnemyCount());
        Assert.False(battle.MapManager.IsAllEventFinished(isCheckNoNeedFlag: true));
        battle.Loop.Step();
        Assert.True(battle.MapManager.IsAllEventFinished(isCheckNoNeedFlag: true));
        Assert.False(battle.MapManager.IsAllEventFinished(isCheckNoNeedFlag: false));
    }

    [Theory]
    [InlineData(false, new[] { 2, 3 }, eGamePhase.Victory)]
    [InlineData(true, new[] { 2, 3, 2, 3, 2 }, eGamePhase.Main)]
    public void Waves_follow_each_other_and_start_over_in_endless_quests(bool isEndless, int[] waves, eGamePhase end)
    {
        var battle = Begin(
            $"{Entry(1, Deploys(1), next: 2)},{Entry(2, Deploys(2), autoBoot: false, next: 3)},"
                + Entry(3, Deploys(3), autoBoot: false),
            new() { coreLife = 1000, isEndless = isEndless });

        var arrivals =
            battle.Arrivals(5000).Select(arrival => arrival.Time).GroupBy(time => time).Select(wave => wave.Count())
                .ToList();

        Assert.Equal(waves, arrivals.Skip(1).Take(waves.Length));
        Assert.Equal(end, battle.Loop.Phase);

        static string Deploys(int count) => string.Join(',', Enumerable.Repeat(Deploy(0), count));
    }

    [Theory, InlineData(0, eGamePhase.Victory), InlineData(2, eGamePhase.Defeat)]
    public void Whoever_beats_the_last_enemy_of_the_last_wave_in_time_wins(int nextWave, eGamePhase end)
    {
        var battle = Begin(
            $"{Entry(1, Deploy(0), next: nextWave)},{Entry(2, Deploy(0), autoBoot: false)}",
            new() { coreLife = 10, loseTimeLimitFrame = 20 });
        do battle.Loop.Step(); while (battle.TimeLimit.NowTime != 1);
        battle.EnemyManager.GetBattleObjects()[0].ChangeLife(0);
        for (int step = 0; step < 100; step++) battle.Loop.Step();
        Assert.Equal(end, battle.Loop.Phase);
    }

    [Fact]
    public void A_boss_who_falls_just_before_the_lamp_goes_out_counts_for_the_score()
    {
        var battle = Begin(Entry(1, Deploy(0)), new() { coreLife = 1, isEndless = true, countup_targets = [Moku] });
        battle.Loop.Step();
        battle.EnemyManager.GetBattleObjects()[0].ChangeLife(0);
        battle.Loop.Step();
        battle.DamageCoreLife(1);
        battle.Loop.Step();
        Assert.Equal((eGamePhase.Victory, 1), (battle.Loop.Phase, battle.BossKillCount));
    }

    [Theory]
    [InlineData(",\"m_appId\":99", "enemy 99")]
    [InlineData(",\"m_routeId\":7", "road 7")]
    public void A_stage_with_an_unknown_character_is_refused_with_the_reason(string fault, string missing)
    {
        var error = Assert.Throws<StageException>(() => Begin(Entry(1, Deploy(0, more: fault))));
        Assert.Equal($"Stage 1 can't be played: entry 1 needs {missing}, which doesn't exist", error.Message);
    }

    [Fact]
    public void The_stage_announces_some_enemies_before_they_arrive()
    {
        int lead = SampleGame.Tables.GetDefineData(ExtraDefine.Int.Game_PlayerProp_OmenBeforeTime);
        var stage = new Watcher();
        var battle =
            Begin(Entry(
                1, $"{Deploy(lead + 20, more: ",\"m_omenType\":3")},{Deploy(lead - 20, more: ",\"m_omenType\":2")}"),
                stage: stage);

        battle.Arrivals(lead, () => stage.Time = battle.GameTime);

        Assert.Equal([(0, 2, Vector2.Zero), (20, 3, Vector2.Zero)], stage.Omens);
    }

    [Fact]
    public void An_endless_battle_opens_only_once()
    {
        var stage = new Watcher();
        Begin(Entry(1, Deploy(0), next: 1), new() { coreLife = 1000, isEndless = true }, stage: stage).Arrivals(4000);
        Assert.Equal(1, stage.Openings);
    }

    [Fact]
    public void Each_wave_of_an_endless_quest_makes_the_enemies_stronger()
    {
        var quest = SampleGame.Quests.First(quest => quest.isEndless);
        var battle =
            Begin($"{Entry(1, Deploy(0), next: 2)},{Entry(2, Deploy(0), autoBoot: false, next: 1)}",
                new() { coreLife = 1000, isEndless = true, buffId = quest.buffId });

        List<int> lives = [];
        battle.Arrivals(4000, () =>
        {
            if (battle.EnemyManager.GetBattleObjects() is [var enemy] && enemy.AppIndex == lives.Count)
                lives.Add(enemy.Data.Life);
        });

        Assert.True(lives.Count > 5 && lives[^1] > lives[0], string.Join(' ', lives));
        Assert.NotEmpty(battle.MapManager.GetActivateBuffs());
    }

    sealed class Watcher : IBattleStage
    {
        public int Time { get; set; }
        public int Openings { get; private set; }
        public List<(int Time, int Index, Vector2 Place)> Omens { get; } = [];

        public void Omen(int index, Vector2 place, Vector2 appearPlace) => Omens.Add((Time, index, place));

        public IShown? Show(Presentation what)
        {
            if (what is StartPresentation) Openings++;
            return null;
        }
    }
}
