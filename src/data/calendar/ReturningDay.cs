using System.Globalization;

namespace kvo.database;

/// <summary>
/// A repeating day as tables write it: "*/*/08" each month, "*/12/01" each year, "Sat" each week. It begins together
/// with the game's days.
/// </summary>
/// <param name="Month">0 for each month.</param>
/// <param name="Day">The day of the month, as the calendar takes it.</param>
/// <param name="Week">The day of the week, where weeks count.</param>
readonly record struct ReturningDay(int Month, int Day, DayOfWeek? Week)
{
    static readonly string[] WeekDays = CultureInfo.InvariantCulture.DateTimeFormat.AbbreviatedDayNames;

    /// <summary>Null for any other text, such as a date that comes once.</summary>
    public static ReturningDay? Read(string? text)
    {
        if (Array.IndexOf(WeekDays, text) is >= 0 and var week) return new(0, 0, (DayOfWeek)week);
        if (text?.Split('/') is not ["*", var month, var day] || !IsWithin(day, 31, out int dayOfMonth)) return null;

        return month == "*" ? new(0, dayOfMonth, null)
            : IsWithin(month, 12, out int ofYear) ? new(ofYear, dayOfMonth, null) : null;
    }

    /// <summary>Finds the last of these days that has begun by a moment.</summary>
    public DateTime Before(DateTime moment)
    {
        if (Week is { } week) return GameCalendar.WeekOf(moment, week);

        var day = GameCalendar.MonthOf(moment, Day);
        while (!IsInMonth(day)) day = GameCalendar.MonthOf(day.AddTicks(-1), Day);
        return day;
    }

    /// <summary>Finds the first of these days that begins after a moment.</summary>
    public DateTime After(DateTime moment)
    {
        if (Week is { } week) return GameCalendar.NextWeek(moment, week);

        var day = GameCalendar.NextMonth(moment, Day);
        while (!IsInMonth(day)) day = GameCalendar.NextMonth(day, Day);
        return day;
    }

    /// <summary>
    /// Finds the first end on this day after a moment. An end that the month lacks is that of the month: what is open
    /// until the morning of the 29th is open for the whole 28th, also in February.
    /// </summary>
    public DateTime EndAfter(DateTime moment) => Day <= 1
        ? After(moment) : (this with { Day = Day - 1 }).After(moment.AddDays(-1)).AddDays(1);

    bool IsInMonth(DateTime day) => Month == 0 || day.Month == Month;

    static bool IsWithin(string text, int most, out int number) =>
        int.TryParse(text, NumberStyles.None, null, out number)
        && number >= 1 && number <= most;
}
