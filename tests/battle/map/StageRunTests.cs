/*
 * Plays the stages of the sample game without defenders and compares the arrivals of enemies with
 * those computed from the stage files. The expected list grows by one wave whenever the battle
 * moves on to its next entry, since a wave's times count from the step that called it.
 */
namespace kvo.battle.tests;

public sealed class StageRunTests
{
    /// <summary>
    /// Bounds endless quests; a quest with an end has to be won before this wave is called.
    /// </summary>
    const int LastWave = 12;

    /// <summary>
    /// Nobody blocks the enemies, and there are always enough lights, so each wave ends when its last enemy has
    /// reached the lamp.
    /// </summary>
    [Fact]
    public void In_every_stage_of_the_sample_game_each_enemy_arrives_in_its_step()
    {
        foreach (var quest in SampleGame.Quests)
        {
            var stage = SampleGame.Stage(quest.mapDataIndex);
            var battle =
                new GameSystem(
                    new(SampleGame.Tables, Unguarded(quest), stage, [], Seed: 1) { Figures = SampleGame.Figures },
                    new NullStage());
            battle.Begin();

            List<(int Time, int Enemy)> expected = [.. Wave(1, callTime: 0)], came = [];
            int wave = 1;
            while (battle.Loop.Phase is eGamePhase.Start or eGamePhase.Main && wave < LastWave)
            {
                // Arrivals and calls of waves count by the time at which the step begins.
                int time = battle.GameTime;
                battle.Loop.Step();
                // AppIndex numbers the enemies from 0, so those from came.Count on are new. ToList
                // finishes the filter before the list grows.
                came.AddRange(
                    battle.EnemyManager.GetBattleObjects().Where(enemy => enemy.AppIndex >= came.Count)
                        .Select(enemy => (time, enemy.Data.Id)).ToList());
                if (battle.MapManager.Entries.NowWaveNumber != wave) expected.AddRange(Wave(++wave, time));
            }

            // A battle without end continues with its first entry.
            Assert.Equal(quest.isEndless ? eGamePhase.Main : eGamePhase.Victory, battle.Loop.Phase);
            // The last wave called may still have enemies to come, so only the beginning of the
            // expected list is compared.
            Assert.Equal(expected.Take(came.Count), came);
            Assert.True(quest.isEndless || came.Count == expected.Count);

            IEnumerable<(int, int)> Wave(int number, int callTime)
            {
                // Endless quests start over: with 3 entries, wave 4 takes index 3 % 3 = 0.
                var entry = stage.Entries.Entries[(number - 1) % stage.Entries.Entries.Count];
                return entry.Deploy.Deployments.OrderBy(deploy => deploy.Timing)
                    .Select(deploy => (callTime + entry.StartTime + deploy.Timing, deploy.AppId));
            }
        }
    }

    /// <summary>
    /// Fields that aren't copied keep their defaults, and the sample quest itself stays unchanged.
    /// </summary>
    static cQuestData Unguarded(cQuestData quest) => new()
    {
        id = quest.id, coreLife = 1_000_000, enemyRevision = quest.enemyRevision, isEndless = quest.isEndless,
        buffId = quest.buffId, trainingIds = quest.trainingIds,
    };
}
