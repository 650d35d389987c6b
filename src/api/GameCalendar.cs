using System.Globalization;

namespace kvo.api;

/// <summary>
/// The game's days, weeks and months, which all begin at <see cref="WireTime.DayBegins"/>. Server and client both ask
/// this one, so that a limit which the player reads is the limit that holds. Moments are in game time: what the game's
/// clocks show.
/// </summary>
public static class GameCalendar
{
    static readonly TimeSpan DayBegins = TimeSpan.FromHours(WireTime.DayBegins);

    /// <summary>A moment as the game's clocks show it, without a mark of its zone.</summary>
    public static DateTime ToGameTime(DateTimeOffset moment) => moment.ToOffset(WireTime.OffsetFromUtc).DateTime;

    public static DateTime ToGameTime(long unixSeconds) => ToGameTime(DateTimeOffset.FromUnixTimeSeconds(unixSeconds));

    public static long ToUnixSeconds(DateTime gameTime) =>
        new DateTimeOffset(gameTime, WireTime.OffsetFromUtc).ToUnixTimeSeconds();

    /// <summary>Finds the day that a moment belongs to: four in the morning is still yesterday.</summary>
    public static DateTime DayOf(DateTime moment) => (moment - DayBegins).Date + DayBegins;

    public static DateTime NextDay(DateTime moment) => DayOf(moment).AddDays(1);

    /// <summary>Finds the beginning of the week that a moment belongs to.</summary>
    /// <param name="firstDay">The day on which these weeks begin.</param>
    public static DateTime WeekOf(DateTime moment, DayOfWeek firstDay)
    {
        var day = DayOf(moment);
        return day.AddDays(-((day.DayOfWeek - firstDay + 7) % 7));
    }

    public static DateTime NextWeek(DateTime moment, DayOfWeek firstDay) => WeekOf(moment, firstDay).AddDays(7);

    /// <summary>Finds the beginning of the month that a moment belongs to.</summary>
    /// <param name="firstDay">The day on which these months begin, as <see cref="DayInMonth"/> takes it.</param>
    public static DateTime MonthOf(DateTime moment, int firstDay)
    {
        var begin = DayInMonth(moment, firstDay);
        return begin <= moment ? begin : DayInMonth(FirstOf(moment).AddMonths(-1), firstDay);
    }

    public static DateTime NextMonth(DateTime moment, int firstDay) =>
        DayInMonth(FirstOf(MonthOf(moment, firstDay)).AddMonths(1), firstDay);

    /// <summary>
    /// Finds a day of the month that a clock shows at a moment. Where the month is shorter it is the last one, and 0
    /// stands for the first, because that is what a table says that names no day.
    /// </summary>
    public static DateTime DayInMonth(DateTime moment, int day) =>
        FirstOf(moment).AddDays(Math.Clamp(day, 1, DateTime.DaysInMonth(moment.Year, moment.Month)) - 1);

    static DateTime FirstOf(DateTime month) => new DateTime(month.Year, month.Month, 1) + DayBegins;

    /// <summary>
    /// Finds the period of two date texts. An empty one is an open end. Where the period comes again, as
    /// <see cref="ReturningDay"/> tells, it is the one that holds the moment, or else the next.
    /// </summary>
    /// <exception cref="FormatException">A text is something else, or only the start comes again.</exception>
    public static (DateTime? Start, DateTime? End) TermAt(DateTime moment, string? start, string? end)
    {
        if (ReturningDay.Read(start) is not { } first) return (Parse(start), Parse(end));
        if (ReturningDay.Read(end) is not { } last)
            throw new FormatException($"What begins on \"{start}\" can't end on \"{end}\".");

        var begin = first.Before(moment);
        if (moment >= last.After(begin)) begin = first.After(moment);
        return (begin, last.After(begin));
    }

    /// <summary>Whether a moment lies in a period that <see cref="TermAt"/> finds.</summary>
    public static bool IsInTerm(DateTime moment, string start, string end)
    {
        var term = TermAt(moment, start, end);
        return IsInTerm(moment, term.Start, term.End);
    }

    public static bool IsInTerm(DateTime moment, DateTime? start, DateTime? end) =>
        !(moment < start) && !(moment >= end);

    /// <summary>Reads a date text. An empty one is no date.</summary>
    /// <exception cref="FormatException">It is something else.</exception>
    public static DateTime? Parse(string? text) =>
        string.IsNullOrEmpty(text) ? null : DateTime.Parse(text, CultureInfo.InvariantCulture);
}
