namespace kvo.bench.month;

/// <summary>
/// Three months of a player who plays each evening. After the first month the story is over, so the quests that open
/// with the player's rank have to be spread over the others.
/// </summary>
sealed class LaterMonths : Measurement
{
    const int Days = 92;

    public override IEnumerable<Result> Run()
    {
        var won = new HashSet<int>();
        int last = Month.Days, longest = 0;
        foreach (var day in Month.Play(Habits.All.Single(static habits => habits.Name == "evening"), Days))
        {
            // Quests of festivals can be new each time that the festival comes again.
            bool hasNew = day.NewQuests.Count(won.Add) > 0;
            if (day.Day <= Month.Days || !hasNew) continue;

            longest = Math.Max(longest, day.Day - last);
            last = day.Day;
            Console.WriteLine($"  day {day.Day}, rank {day.Rank}: {string.Join(' ', day.NewQuests)}");
        }
        yield return new Result(
            "longest wait for a new quest after the first month", Math.Max(longest, Days - last), "days", Most: 9);
    }
}
