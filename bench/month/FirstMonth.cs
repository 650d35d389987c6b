namespace kvo.bench.month;

/// <summary>
/// A month of a player with a long first evening, who then plays every morning and evening. The table shows where the
/// player can't go on, and whether stones, gold and stamina run out or are never used up. Use it to adjust the
/// content's tables.
/// </summary>
sealed class FirstMonth : Measurement
{
    public override IEnumerable<Result> Run()
    {
        var days = new List<DayLog>();
        Console.WriteLine(DayLog.Heading);
        foreach (var day in Month.Play(Habits.Usual))
        {
            days.Add(day);
            Console.WriteLine(day);
        }
        var losses = days.SelectMany(static day => day.Losses).CountBy(static quest => quest).ToList();
        Console.WriteLine("  lost: " + string.Join(", ", losses.Select(static one => $"{one.Key} {one.Value}x")));
        return Judge(days, losses.Select(static one => one.Value).DefaultIfEmpty().Max());
    }

    /// <summary>The limits are wide: they check what the tables promise, not their present numbers.</summary>
    static IEnumerable<Result> Judge(List<DayLog> days, int mostLosses)
    {
        var later = days.Skip(7).ToList();
        long earned = days.Sum(static day => day.Earned("gold"));
        int won = days.Sum(static day => day.Won), lost = days.Sum(static day => day.Lost);
        yield return new("first evening until the stamina ends", days[0].Minutes, "minutes", Most: 240, Least: 110);
        yield return new("a later day", later.Average(static day => day.Minutes), "minutes", Most: 90, Least: 30);
        yield return new("gold that nobody wants after a month", 100.0 * days[^1].GoldLeft / earned, "%", Most: 25);
        yield return new("days between draws of ten in the second half",
            days.Count / 2 * 500.0 / days.Skip(days.Count / 2).Sum(static day => day.Spent("stone")), "", Most: 8);
        yield return new("stones left over", days[^1].StonesLeft, "", Most: 1000);
        yield return new("battles won", 100.0 * won / (won + lost), "%", Least: 75);
        yield return new("tries that the hardest quest took", mostLosses, "", Most: 12);
    }
}
