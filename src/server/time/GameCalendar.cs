using System.Globalization;

namespace kvo.server.time;

/// <summary>
/// The game's days, weeks and months. Times are those of UTC+9, and a day begins at 05:00.
/// Server and client count the same way, or the player sees limits that don't hold.
/// </summary>
public static class GameCalendar
{
    /// <summary>Unix seconds of a period that never ends.</summary>
    public const long NoEnd = 253402300799;

    static readonly TimeSpan OffsetFromUtc = TimeSpan.FromHours(9);
    static readonly TimeSpan DayBegins = TimeSpan.FromHours(5);

    public static DateTime ToGameTime(DateTimeOffset moment) => moment.UtcDateTime + OffsetFromUtc;

    public static DateTime ToGameTime(long unixSeconds) => ToGameTime(DateTimeOffset.FromUnixTimeSeconds(unixSeconds));

    public static long ToUnixSeconds(DateTime gameTime) => new DateTimeOffset(gameTime - OffsetFromUtc, TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>The day that a moment belongs to: four in the morning is still yesterday.</summary>
    public static DateTime DayOf(DateTime gameTime) => (gameTime - DayBegins).Date + DayBegins;

    public static DateTime NextDay(DateTime gameTime) => DayOf(gameTime).AddDays(1);

    /// <param name="dayOfWeek">0 is Sunday.</param>
    public static DateTime NextWeek(DateTime gameTime, int dayOfWeek)
    {
        var day = DayOf(gameTime);
        var begin = day.AddDays(dayOfWeek - (int)day.DayOfWeek);
        return begin > gameTime ? begin : begin.AddDays(7);
    }

    /// <summary>Unlike days and weeks, a month that begins at this very moment counts as the next one.</summary>
    public static DateTime NextMonth(DateTime gameTime, int dayOfMonth)
    {
        var day = DayOf(gameTime);
        int days = DateTime.DaysInMonth(day.Year, day.Month);
        var begin = new DateTime(day.Year, day.Month, Math.Clamp(dayOfMonth, 1, days)) + DayBegins;
        return begin >= gameTime ? begin : begin.AddMonths(1);
    }

    /// <summary>Whether now lies in a period of two date texts. An empty one is an open end.</summary>
    public static bool IsInTerm(DateTime now, string start, string end) =>
        (Parse(start) is not { } from || now >= from) && (Parse(end) is not { } until || now < until);

    public static DateTime? Parse(string text) => text == "" ? null : DateTime.Parse(text, CultureInfo.InvariantCulture);
}
