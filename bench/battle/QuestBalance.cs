using kvo.battle.tests;

namespace kvo.bench.battle;

/// <summary>
/// Plays every quest with plain teams around its recommended level, and with a team of beginners. Every quest has to
/// be possible, and none after the tutorial may be won without effort. Beginners would lose even a late quest whose
/// enemies are as weak as those of an early one, so late quests are also played with a quarter of their level.
/// </summary>
sealed class QuestBalance : Measurement
{
    const int Rounds = 8, FewWins = 4, LastLesson = 10006, LateLevel = 30;

    public override IEnumerable<Result> Run()
    {
        int hard = 0, safe = 0, early = 0;
        foreach (var quest in SampleGame.Quests.Where(static quest => !quest.isEndless))
        {
            // The same team fights almost the same battle each time, so each round uses another level.
            int wins = Wins(round => SamplePlayer.Begin(
                quest, RaisedTeam.At(Math.Max(1, quest.recommendLevel + round - Rounds / 2)), round));
            int weakWins = Wins(seed => SamplePlayer.Begin(quest, seed, 1 - quest.recommendLevel));
            int youngWins = quest.recommendLevel < LateLevel ? 0
                : Wins(seed => SamplePlayer.Begin(quest, RaisedTeam.At(quest.recommendLevel / 4), seed));
            if (wins < FewWins) hard++;
            if (weakWins > FewWins && quest.id > LastLesson) safe++;
            if (youngWins > FewWins) early++;
            if (wins < Rounds || weakWins > 0 || youngWins > 0)
                Console.WriteLine($"  {quest.id} {quest.name}, level {quest.recommendLevel}: "
                    + $"{wins} of {Rounds} won, {weakWins} by beginners, {youngWins} with a quarter of the level");
        }
        yield return new Result("quests that are mostly lost at their level", hard, "", Most: 0);
        yield return new Result("quests that beginners mostly win", safe, "", Most: 0);
        yield return new Result("late quests that are mostly won with a quarter of their level", early, "", Most: 0);
    }

    static int Wins(Func<int, GameSystem> begin) => Enumerable.Range(1, Rounds).Count(seed =>
    {
        var battle = begin(seed);
        SamplePlayer.Play(battle);
        return battle.Loop.Phase == eGamePhase.Victory;
    });
}
