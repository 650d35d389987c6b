/*
 * Steps battles directly through their loop and reports speed, allocation and the memory they
 * leave behind. Fight prepares one crowded battle that the first two measurements share, so the
 * second continues where the first stopped. The memory test begins fresh battles of its own.
 */
using kvo.battle.tests;

namespace kvo.bench.battle;

/// <summary>
/// Battles without a window: the speed of their steps, and the memory that a thousand of them leave behind.
/// </summary>
sealed class RuleSpeed : Measurement
{
    const int Quest = 10106;
    const int Fighters = 40;

    public override IEnumerable<Result> Run()
    {
        var battle = Fight();
        // A round has 1000 steps. If the fastest took 0.0125 seconds, a step would need 12.5
        // microseconds, which makes 80,000 a second.
        double step = Fastest(() => Play(battle, 1000)) / 1000;
        // A player's battle has at most ninety, but tests play thousands of battles.
        yield return new Result($"steps a second with {Fighters} fighters", 1 / step, "", Least: 60_000);
        yield return new Result(
            "steps of a thousand that allocate", Enumerable.Range(0, 1000).Count(_ => Allocates(battle)), "",
            Most: 3);

        // The first ten battles fill whatever is loaded once and kept, so that the difference
        // shows only what further battles add.
        double early = LiveMemoryAfter(10), late = LiveMemoryAfter(990);
        yield return new Result("live memory left by 990 more battles", (late - early) / 1024, "KB", Most: 32);
    }

    static GameSystem Fight()
    {
        var battle = SamplePlayer.Begin(SampleGame.Quests.First(static quest => quest.id == Quest), levelsAbove: 50);
        battle.SetCoreLife(int.MaxValue);
        SamplePlayer.Play(battle, 1000);
        // The crowd only fills up what the player's own fighters leave of the forty.
        Crowd.Add(battle, Fighters - battle.PlayerManager.GetBattleObjects().Count);
        return battle;
    }

    static void Play(GameSystem battle, int steps)
    {
        for (int i = 0; i < steps; i++) battle.Loop.Step();
    }

    static bool Allocates(GameSystem battle)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        battle.Loop.Step();
        return GC.GetAllocatedBytesForCurrentThread() > before;
    }

    /// <summary>
    /// The full collection removes unreachable objects first, so what is counted is still held by
    /// something.
    /// </summary>
    static double LiveMemoryAfter(int battles)
    {
        var quests = SampleGame.Quests;
        for (int i = 0; i < battles; i++) SamplePlayer.Play(SamplePlayer.Begin(quests[i % quests.Length]), 300);
        return GC.GetTotalMemory(forceFullCollection: true);
    }
}
