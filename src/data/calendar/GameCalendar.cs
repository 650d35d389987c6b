namespace kvo.database;

/// <summary>
/// The game's days, weeks and months, which all begin at <see cref="DayBegins"/>, and the dates in tables. Server and
/// client both use this calendar, so that players see the limits that the server applies. Moments are in game time, as
/// the game's clocks show it.
/// </summary>
public static class GameCalendar
{
    public static readonly TimeSpan DayBegins = TimeSpan.FromHours(5);

    /// <summary>How far the game's clocks are ahead of UTC.</summary>
    public static readonly TimeSpan OffsetFromUtc = TimeSpan.FromHours(9);

    /// <summary>A moment as the game's clocks show it, without a mark of its zone.</summary>
    public static DateTime ToGameTime(DateTimeOffset moment) => moment.ToOffset(OffsetFromUtc).DateTime;

    public static DateTime ToGameTime(long unixSeconds) => ToGameTime(DateTimeOffset.FromUnixTimeSeconds(unixSeconds));

    public static long ToUnixSeconds(DateTime gameTime) =>
        new DateTimeOffset(gameTime, OffsetFromUtc).ToUnixTimeSeconds();

    /// <summary>
    /// Finds the day to which a moment belongs. Four in the morning still belongs to the day before.
    /// </summary>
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
    /// Finds a day in the month of a moment. In shorter months it is the last day. 0 means the first day, because that
    /// is the value of tables without a day.
    /// </summary>
    public static DateTime DayInMonth(DateTime moment, int day) =>
        FirstOf(moment).AddDays(Math.Clamp(day, 1, DateTime.DaysInMonth(moment.Year, moment.Month)) - 1);

    static DateTime FirstOf(DateTime month) => new DateTime(month.Year, month.Month, 1) + DayBegins;

    /// <summary>
    /// Finds the period between two dates given as texts. An empty text means an open end. If the period repeats (<see
    /// cref="ReturningDay"/>), it is the one that contains the moment, or else the next.
    /// </summary>
    /// <exception cref="FormatException">A text is something else, or only the start comes again.</exception>
    public static (DateTime? Start, DateTime? End) TermAt(DateTime moment, string? start, string? end)
    {
        if (ReturningDay.Read(start) is not { } first) return (Parse(start), Parse(end));
        if (ReturningDay.Read(end) is not { } last)
            throw new FormatException($"What begins on \"{start}\" can't end on \"{end}\".");

        var begin = first.Before(moment);
        if (moment >= last.EndAfter(begin)) begin = first.After(moment);
        return (begin, last.EndAfter(begin));
    }

    /// <summary>Whether a moment lies in the period that <see cref="TermAt"/> finds.</summary>
    public static bool IsInTerm(DateTime moment, string start, string end)
    {
        var term = TermAt(moment, start, end);
        return IsInTerm(moment, term.Start, term.End);
    }

    public static bool IsInTerm(DateTime moment, DateTime? start, DateTime? end) =>
        !(moment < start) && !(moment >= end);

    /// <summary>
    /// Whether something with this end ends for good. An empty text means no end, and repeating days come again.
    /// </summary>
    public static bool IsLastEnd(string? end) => !string.IsNullOrEmpty(end) && ReturningDay.Read(end) is null;

    /// <summary>Reads a date text; null for an empty one.</summary>
    /// <exception cref="FormatException">It is something else.</exception>
    public static DateTime? Parse(string? text) => string.IsNullOrEmpty(text) ? null : DateTime.Parse(text);
}
