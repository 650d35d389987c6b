using System.Globalization;
using kvo.api;

namespace kvo.server.time;

/// <summary>
/// The game's days, weeks and months, counted as <see cref="WireTime"/> says.
/// </summary>
public static class GameCalendar
{
    static readonly TimeSpan DayBegins = TimeSpan.FromHours(WireTime.DayBegins);

    public static DateTime ToGameTime(DateTimeOffset moment) => moment.UtcDateTime + WireTime.OffsetFromUtc;

    public static DateTime ToGameTime(long unixSeconds) => ToGameTime(DateTimeOffset.FromUnixTimeSeconds(unixSeconds));

    public static long ToUnixSeconds(DateTime gameTime) =>
        new DateTimeOffset(gameTime - WireTime.OffsetFromUtc, TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>Finds the day that a moment belongs to: four in the morning is still yesterday.</summary>
    public static DateTime DayOf(DateTime gameTime) => (gameTime - DayBegins).Date + DayBegins;

    public static DateTime NextDay(DateTime gameTime) => DayOf(gameTime).AddDays(1);

    /// <param name="dayOfWeek">The day of the week; 0 is Sunday.</param>
    public static DateTime NextWeek(DateTime gameTime, int dayOfWeek)
    {
        var day = DayOf(gameTime);
        var begin = day.AddDays(dayOfWeek - (int)day.DayOfWeek);
        return begin > gameTime ? begin : begin.AddDays(7);
    }

    /// <summary>
    /// Finds the next beginning of a month. Unlike with days and weeks, one that begins at this very moment counts as
    /// the next one.
    /// </summary>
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

    public static DateTime? Parse(string text) =>
        text == "" ? null : DateTime.Parse(text, CultureInfo.InvariantCulture);
}
