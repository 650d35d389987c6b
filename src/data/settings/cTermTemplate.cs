/*
 * Turns a repeating period into real dates around a given moment. Contains gets the dates from
 * MakeTerm, which handles only "every_week" and throws for other types, and leaves the comparison
 * to GameCalendar.
 */
namespace kvo.database;

/// <summary>A period that repeats, such as the weekend.</summary>
public sealed class cTermTemplate
{
    public string id = "";
    public string termType = "";
    public int startDay;
    public int endDay;
    public int startDayOfWeek; // 0 is Sunday
    public int endDayOfWeek;
    public string startTime = "";
    public string endTime = "";

    /// <summary>The period that contains the moment, or the last one that began before it.</summary>
    public (DateTime Start, DateTime End) MakeTerm(DateTime origin) => termType == "every_week"
        ? MakeWeeklyTerm(origin)
        : throw new NotSupportedException($"期間タイプ{termType}は未対応です。");

    public bool Contains(DateTime moment)
    {
        var (start, end) = MakeTerm(moment);
        return GameCalendar.IsInTerm(moment, start, end);
    }

    public (DateTime Start, DateTime End) MakeWeeklyTerm(DateTime origin)
    {
        // Takes the latest start that isn't after origin. For Friday 18:00 and a Sunday, the
        // week's Friday lies five days ahead, so it moves back to the Friday two days before.
        var start = InWeekOf(origin, startDayOfWeek, startTime);
        if (origin < start) start = start.AddDays(-7);

        // Counted from start, not origin, so that the end can fall in the next week. With Friday
        // 18:00 to Monday 6:00, that week's Monday is before the start and moves on by seven days.
        var end = InWeekOf(start, endDayOfWeek, endTime);
        if (end < start) end = end.AddDays(7);

        return (start, end);
    }

    /// <summary>
    /// Weeks run from Sunday to Saturday here, because DayOfWeek counts from Sunday as 0.
    /// TimeSpan.Parse throws if time isn't a valid time.
    /// </summary>
    static DateTime InWeekOf(DateTime day, int dayOfWeek, string time) =>
        day.Date.AddDays(dayOfWeek - (int)day.DayOfWeek) + TimeSpan.Parse(time);
}
