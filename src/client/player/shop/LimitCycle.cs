namespace kvo.client.player;

/// <summary>When a count that is limited for some time begins anew.</summary>
public static class LimitCycle
{
    /// <summary>Whether the count has begun anew since it counted last.</summary>
    /// <param name="mode">"daily", "weekly", "monthly" or "datetime"; anything else never begins anew.</param>
    /// <param name="last">The moment at which it counted last. A clock that was ahead may have set it.</param>
    public static bool IsOver(string mode, DateTime last, int dayOfWeek, int dayOfMonth, string dateTime)
    {
        var now = ClientTime.Now;
        var reset = NextReset(mode, last, dayOfWeek, dayOfMonth, dateTime);
        return last > now ? reset != NextReset(mode, now, dayOfWeek, dayOfMonth, dateTime) : reset < now;
    }

    static DateTime? NextReset(string mode, DateTime last, int dayOfWeek, int dayOfMonth, string dateTime) =>
        mode switch
    {
        "daily" => ClientTime.GetNextBeginningOfDay(last),
        "weekly" => ClientTime.GetNextBeginningOfWeek(last, (DayOfWeek)dayOfWeek),
        "monthly" => ClientTime.GetNextBeginningOfMonth(last, dayOfMonth),
        "datetime" => ClientTime.Parse(dateTime) is { } end && last < end ? end : null,
        _ => null,
    };
}
