namespace kvo.database;

/// <summary>
/// Describes when the count of something limited starts again. Tables contain it as a word and a day.
/// </summary>
/// <param name="Mode">"daily", "weekly", "monthly", "datetime", or anything else for never.</param>
/// <param name="DayOfWeek">The day on which a week begins; 0 is Sunday.</param>
/// <param name="DayOfMonth">The day on which a month begins, as the calendar takes it.</param>
/// <param name="Date">The only moment of "datetime", as a text.</param>
public readonly record struct LimitCycle(string Mode, int DayOfWeek, int DayOfMonth, string Date)
{
    /// <summary>Whether something that was counted at one time still counts at another.</summary>
    public bool StillCounts(DateTime countedAt, DateTime now)
    {
        var reset = ResetAfter(countedAt);
        // A count from a clock that was ahead must not stay valid until that time.
        return countedAt > now ? reset == ResetAfter(now) : reset is null || reset >= now;
    }

    /// <summary>
    /// The moment until which a count is valid. Unlike days and weeks, a month that begins at the very moment of the
    /// count ends it.
    /// </summary>
    DateTime? ResetAfter(DateTime countedAt) => Mode switch
    {
        "daily" => GameCalendar.NextDay(countedAt),
        "weekly" => GameCalendar.NextWeek(countedAt, (DayOfWeek)DayOfWeek),
        "monthly" => GameCalendar.NextMonth(countedAt.AddTicks(-1), DayOfMonth),
        "datetime" => GameCalendar.Parse(Date) is { } date && countedAt < date ? date : null,
        _ => null,
    };
}
