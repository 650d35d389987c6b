namespace kvo.client.player;

/// <summary>When a count that is limited for some time begins anew.</summary>
public static class LimitCycle
{
    /// <summary>Null for a count that never does.</summary>
    /// <param name="mode">"daily", "weekly", "monthly" or "datetime".</param>
    /// <param name="last">When it last counted.</param>
    public static DateTime? NextReset(string mode, DateTime last, int dayOfWeek, int dayOfMonth, string dateTime) =>
        mode switch
    {
        "daily" => ClientTime.GetNextBeginningOfDay(last),
        "weekly" => ClientTime.GetNextBeginningOfWeek(last, (DayOfWeek)dayOfWeek),
        "monthly" => ClientTime.GetNextBeginningOfMonth(last, dayOfMonth),
        "datetime" => ClientTime.Parse(dateTime),
        _ => null,
    };
}
