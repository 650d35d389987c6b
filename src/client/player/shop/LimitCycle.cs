namespace kvo.client.player;

/// <summary>When a count that is limited for some time begins anew.</summary>
public static class LimitCycle
{
    /// <summary>The moment at which the count begins anew; null when it never does.</summary>
    /// <param name="mode">"daily", "weekly", "monthly" or "datetime".</param>
    /// <param name="last">The moment at which it counted last.</param>
    public static DateTime? NextReset(string mode, DateTime last, int dayOfWeek, int dayOfMonth, string dateTime) =>
        mode switch
    {
        "daily" => ClientTime.GetNextBeginningOfDay(last),
        "weekly" => ClientTime.GetNextBeginningOfWeek(last, (DayOfWeek)dayOfWeek),
        "monthly" => ClientTime.GetNextBeginningOfMonth(last, dayOfMonth),
        "datetime" => ClientTime.Parse(dateTime) is { } end && last < end ? end : null,
        _ => null,
    };
}
