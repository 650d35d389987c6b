using kvo.client.player;

namespace kvo.bench.month;

/// <summary>
/// A month of seven players with different habits, and on how many days each of them has found something new: a quest,
/// a story or a unit. KVO_PLAYER names one of <see cref="Habits.All"/>, whose days are listed one by one then.
/// </summary>
sealed class Players : Measurement
{
    static readonly string? Chosen = Environment.GetEnvironmentVariable("KVO_PLAYER");

    public override IEnumerable<Result> Run()
    {
        foreach (var habits in Habits.All.Where(static one => Chosen is null || one.Name == Chosen))
        {
            if (Chosen != null) Console.WriteLine(DayLog.Heading);
            var days = new List<DayLog>();
            foreach (var day in Month.Play(habits))
            {
                days.Add(day);
                if (Chosen == null) continue;

                Console.WriteLine(day);
                Console.WriteLine($"      won first: {string.Join(' ', day.NewQuests)}  "
                    + $"lost: {string.Join(' ', day.Losses)}");
            }
            Console.WriteLine($"  {habits.Name}: {days.Sum(static day => day.Won)} battles won, "
                + $"{days.Sum(static day => day.Lost)} lost, "
                + $"{days.Sum(static day => day.Delegated)} left to the units, "
                + $"{days.Sum(static day => day.Draws)} draws, team of Lv {days[^1].TeamLevel:0}; left: "
                + $"{days[^1].GoldLeft:N0} gold, {days[^1].StonesLeft} stones, {days[^1].StaminaLeft} stamina");
            Console.WriteLine($"  days without anything new: "
                + string.Join(' ', days.Where(static day => !day.HasNews).Select(static day => day.Day)));
            yield return new Result(
                $"{habits.Name}: days with something new", days.Count(static day => day.HasNews), "",
                Least: habits.LeastNews);
        }
    }
}
