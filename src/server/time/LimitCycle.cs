namespace kvo.server.time;

/// <summary>When a count of something limited starts anew.</summary>
/// <param name="Mode">"daily", "weekly", "monthly", "datetime", or empty for never.</param>
public readonly record struct LimitCycle(string Mode, int DayOfWeek, int DayOfMonth, string Date)
{
    /// <summary>Whether something that was counted at one time still counts at another.</summary>
    public bool StillCounts(DateTime countedAt, DateTime now)
    {
        DateTime? reset = Mode switch
        {
            "daily" => GameCalendar.NextDay(countedAt),
            "weekly" => GameCalendar.NextWeek(countedAt, DayOfWeek),
            "monthly" => GameCalendar.NextMonth(countedAt, DayOfMonth),
            "datetime" => GameCalendar.Parse(Date),
            _ => null,
        };
        return reset is null || reset >= now;
    }
}
