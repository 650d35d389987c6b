namespace kvo.server.time;

/// <summary>When a count of something limited starts anew.</summary>
/// <param name="Mode">"daily", "weekly", "monthly", "datetime", or empty for never.</param>
public readonly record struct LimitCycle(string Mode, int DayOfWeek, int DayOfMonth, string Date)
{
    /// <summary>Whether something that was counted at one time still counts at another.</summary>
    public bool StillCounts(DateTime countedAt, DateTime now)
    {
        var reset = ResetAfter(countedAt);
        // What a clock that was ahead once has counted must not hold until then.
        return countedAt > now ? reset == ResetAfter(now) : reset is null || reset >= now;
    }

    DateTime? ResetAfter(DateTime moment) => Mode switch
    {
        "daily" => GameCalendar.NextDay(moment),
        "weekly" => GameCalendar.NextWeek(moment, DayOfWeek),
        "monthly" => GameCalendar.NextMonth(moment, DayOfMonth),
        "datetime" => GameCalendar.Parse(Date) is { } date && moment < date ? date : null,
        _ => null,
    };
}
