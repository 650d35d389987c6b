namespace kvo.battle.tests;

/// <summary>Whole battles of the sample game, fought without a window.</summary>
public class SampleBattleTests
{
    [Fact]
    public void Every_quest_repeats_itself_with_the_same_seed_and_from_its_record()
    {
        // This number must not be a step in which the player gives commands, because the last one would only be
        // executed in the next step.
        const int Steps = 2990;
        var different = new List<int>();
        foreach (var quest in SampleGame.Quests)
        {
            GameSystem battle = SamplePlayer.Begin(quest), again = SamplePlayer.Begin(quest);
            SamplePlayer.Play(battle, Steps);
            SamplePlayer.Play(again, Steps);
            var replay = SamplePlayer.Begin(quest, log: new(quest.id, battle.Setup.Seed, battle.Recorder.Records));
            SamplePlayer.Play(replay, Steps);
            // A recorded support unit ends the step in which it appears, so a replay needs one more call for each.
            SamplePlayer.Play(replay, battle.GameTime - replay.GameTime);
            if (StateWalk.Hash(again) != StateWalk.Hash(battle) || ShortHash.Of(replay) != ShortHash.Of(battle))
                different.Add(quest.id);
        }
        Assert.Empty(different);
    }

    [Fact]
    public void Random_commands_and_a_slow_viewer_break_no_battle_and_no_replay()
    {
        const int Steps = 4000, StepsBetweenHashes = 300;
        var different = new List<string>();
        foreach (var quest in SampleGame.Quests)
        {
            var team = RecklessPlayer.ThrowTogether(quest.id, quest.recommendLevel + 5);
            var viewer = new SlowViewer(quest.id);
            var battle = SamplePlayer.Begin(quest, team, seed: 1, stage: viewer);
            var player = new RecklessPlayer(battle, quest.id);
            var umpire = new Umpire(battle, player.Icons);
            var hashes = new Dictionary<int, ulong>();
            for (int step = 0; step < Steps && battle.Loop.Step() != StepResult.Over; step++)
            {
                if (battle.GameTime % StepsBetweenHashes == 0) hashes.TryAdd(battle.GameTime, ShortHash.Of(battle));
                if (umpire.FindFault() is { } fault) Assert.Fail($"{quest.id} at {battle.GameTime}: {fault}");
                viewer.NextFrame(battle);
                player.Think();
            }

            var replay = SamplePlayer.Begin(quest, team, seed: 1, new(quest.id, 1, battle.Recorder.Records));
            // Only the first step of each time is compared, because a support unit appears in a step of its own.
            for (int step = 0, time = 0; step < 2 * Steps && replay.GameTime < battle.GameTime; step++)
            {
                replay.Loop.Step();
                if (replay.GameTime > time && hashes.TryGetValue(replay.GameTime, out ulong hash)
                    && hash != ShortHash.Of(replay)) different.Add($"{quest.id} at {replay.GameTime}");
                time = replay.GameTime;
            }
            Assert.Equal(battle.GameTime, replay.GameTime);
        }
        Assert.Empty(different);
    }

    /// <summary>
    /// A team that was raised on the way wins at a level not far above the one that the quest recommends.
    /// </summary>
    [Fact]
    public void Every_story_quest_can_be_won_and_every_quest_after_the_lessons_can_be_lost()
    {
        const int LevelsAbove = 3, LastLesson = 10006;
        var story = SampleGame.Quests
            .Where(static quest => quest.category == (int)eQuestCategory.StoryNormal).ToList();
        // Luck may decide a single battle, but not three of them.
        int[] seeds = [1, 2, 3];
        Assert.Empty(story.Where(quest => !seeds.Any(seed => CanWin(quest, seed))).Select(static quest => quest.id));
        Assert.Empty(story.Where(static quest => quest.id > LastLesson)
            .Where(quest => seeds.All(seed => IsWon(SamplePlayer.Begin(quest, seed, 1 - quest.recommendLevel))))
            .Select(static quest => quest.id));

        static bool CanWin(cQuestData quest, int seed) =>
            IsWon(SamplePlayer.Begin(quest, RaisedTeam.At(quest.recommendLevel + LevelsAbove), seed));
    }

    /// <summary>
    /// Enemies that heal each other and a unit that heals itself must not hold each other for ever,
    /// because players may let a battle go on without touching it.
    /// </summary>
    [Fact]
    public void Every_battle_ends_by_itself_whoever_is_sent()
    {
        const int Shield = 4, Healer = 2, MostSteps = 30 * 60 * 15;
        int[] newcomers = [1, 8, 14, 57, 2, 4, 3, 6, 16, 19];
        var endless = new List<string>();
        foreach (var quest in SampleGame.Quests.Where(static quest => !quest.isEndless))
        {
            foreach (var (cards, levelsAbove) in ((int[], int)[])
                [
                    ([], 0), ([Healer], 0), ([Shield], 0), ([Healer, Shield], 30),
                    (newcomers, 0), (SamplePlayer.Team, 0),
                ])
            {
                var team = cards.Select(card => SamplePlayer.Unit(card, quest.recommendLevel + levelsAbove));
                var battle = SamplePlayer.Begin(quest, [.. team], seed: 1);
                SamplePlayer.Play(battle, MostSteps);
                if (battle.Loop.Phase is not (eGamePhase.Victory or eGamePhase.Defeat))
                    endless.Add($"{quest.id} with {string.Join(", ", cards)}");
            }
        }
        Assert.Empty(endless);
    }

    static bool IsWon(GameSystem battle)
    {
        SamplePlayer.Play(battle);
        return battle.Loop.Phase == eGamePhase.Victory;
    }

    [Fact]
    public void A_replay_has_the_same_field_as_the_recorded_battle_after_each_step()
    {
        var quest = SampleGame.Quests.First(static quest => quest.id == 10106);
        var hashes = new List<ulong>();
        var battle = SamplePlayer.Begin(quest);
        SamplePlayer.Play(battle, afterStep: _ => hashes.Add(ShortHash.Of(battle)));

        var log = new BattleLog(quest.id, battle.Setup.Seed, battle.Recorder.Records);
        var replay = SamplePlayer.Begin(quest, log: log);
        SamplePlayer.Play(replay, afterStep: step => Assert.Equal(hashes[step - 1], ShortHash.Of(replay)));

        Assert.Empty(replay.Recorder.Failures);
        Assert.Equal(battle.Loop.Phase, replay.Loop.Phase);
    }
}
