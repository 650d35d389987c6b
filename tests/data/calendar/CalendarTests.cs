using kvo.database;

namespace kvo.data.tests.calendar;

public sealed class CalendarTests
{
    [Theory]
    [InlineData("daily", "2026-04-08 04:30:00", "2026-04-08 05:00:00")]
    [InlineData("daily", "2026-04-08 05:00:00", "2026-04-09 05:00:00")]
    [InlineData("weekly", "2026-04-08 10:00:00", "2026-04-13 05:00:00")] // Wednesday to Monday
    [InlineData("weekly", "2026-04-13 04:59:00", "2026-04-13 05:00:00")]
    [InlineData("weekly", "2026-04-13 05:00:00", "2026-04-20 05:00:00")]
    [InlineData("monthly", "2026-04-20 12:00:00", "2026-05-15 05:00:00")]
    [InlineData("monthly", "2026-04-10 12:00:00", "2026-04-15 05:00:00")]
    [InlineData("monthly", "2026-04-15 05:00:00", "2026-04-15 05:00:00")] // unlike days and weeks
    [InlineData("datetime", "2026-04-20 12:00:00", "2026-06-01 00:00:00")]
    public void A_count_is_valid_until_its_reset(string mode, string countedAt, string reset)
    {
        // DayOfWeek 1 is Monday, and each mode uses only its own setting: a daily count ignores
        // the days and the date given here.
        var cycle = new LimitCycle(mode, DayOfWeek: 1, DayOfMonth: 15, Date: "2026-06-01 00:00:00");
        var moment = DateTime.Parse(reset);
        // The count still holds at the very moment of the reset and ends one second later. Counted
        // at 04:30, a daily one lasts until 05:00 of the same day; counted at 05:00, it lasts
        // until the next day.
        Assert.True(cycle.StillCounts(DateTime.Parse(countedAt), moment));
        Assert.False(cycle.StillCounts(DateTime.Parse(countedAt), moment.AddSeconds(1)));
    }

    /// <summary>A table without a day contains 0, which means the first day.</summary>
    [Theory]
    [InlineData(0, "2026-01-10 12:00:00", "2026-01-01 05:00:00", "2026-02-01 05:00:00")]
    [InlineData(0, "2026-03-01 04:59:59", "2026-02-01 05:00:00", "2026-03-01 05:00:00")]
    [InlineData(1, "2026-03-01 05:00:00", "2026-03-01 05:00:00", "2026-04-01 05:00:00")]
    [InlineData(29, "2026-02-10 12:00:00", "2026-01-29 05:00:00", "2026-02-28 05:00:00")]
    [InlineData(29, "2028-03-01 04:00:00", "2028-02-29 05:00:00", "2028-03-29 05:00:00")]
    [InlineData(30, "2026-03-10 12:00:00", "2026-02-28 05:00:00", "2026-03-30 05:00:00")]
    [InlineData(31, "2026-04-30 12:00:00", "2026-04-30 05:00:00", "2026-05-31 05:00:00")]
    [InlineData(31, "2026-12-31 04:00:00", "2026-11-30 05:00:00", "2026-12-31 05:00:00")]
    [InlineData(31, "2027-01-01 12:00:00", "2026-12-31 05:00:00", "2027-01-31 05:00:00")]
    public void A_month_can_begin_on_a_day_that_some_months_lack(int day, string moment, string begin, string next)
    {
        // The same day goes to LimitCycle and GameCalendar, so both have to agree on where a month
        // begins. Day 31 in April becomes April 30, and the next month still begins on May 31, not
        // on the 30th.
        var cycle = new LimitCycle("monthly", DayOfWeek: 0, day, Date: "");
        Assert.Equal(DateTime.Parse(begin), GameCalendar.MonthOf(DateTime.Parse(moment), day));
        Assert.Equal(DateTime.Parse(next), GameCalendar.NextMonth(DateTime.Parse(moment), day));
        // The added second matters where the moment is itself the beginning of a month, as with
        // March 1 at 05:00: a monthly count from exactly that moment would already end there.
        Assert.True(cycle.StillCounts(DateTime.Parse(moment).AddSeconds(1), DateTime.Parse(next)));
        Assert.False(cycle.StillCounts(DateTime.Parse(moment), DateTime.Parse(next).AddSeconds(1)));
    }

    /// <summary>While the period is open it is the present one, afterwards the next one is found.</summary>
    [Theory]
    [InlineData("*/*/08", "*/*/25", "2027-01-08 05:00:00", "2027-01-08 05:00:00", "2027-01-25 05:00:00")]
    [InlineData("*/*/08", "*/*/25", "2027-01-08 04:59:59", "2027-01-08 05:00:00", "2027-01-25 05:00:00")]
    [InlineData("*/*/08", "*/*/25", "2027-01-25 05:00:00", "2027-02-08 05:00:00", "2027-02-25 05:00:00")]
    [InlineData("*/*/26", "*/*/03", "2027-02-01 12:00:00", "2027-01-26 05:00:00", "2027-02-03 05:00:00")]
    [InlineData("*/*/26", "*/*/31", "2027-02-27 12:00:00", "2027-02-26 05:00:00", "2027-03-01 05:00:00")]
    [InlineData("*/*/15", "*/*/29", "2027-02-28 12:00:00", "2027-02-15 05:00:00", "2027-03-01 05:00:00")]
    [InlineData("*/*/15", "*/*/29", "2028-02-28 12:00:00", "2028-02-15 05:00:00", "2028-02-29 05:00:00")]
    [InlineData("*/*/28", "*/*/29", "2027-03-01 05:00:00", "2027-03-28 05:00:00", "2027-03-29 05:00:00")]
    [InlineData("*/12/01", "*/03/01", "2027-02-01 12:00:00", "2026-12-01 05:00:00", "2027-03-01 05:00:00")]
    [InlineData("*/12/01", "*/03/01", "2027-03-01 05:00:00", "2027-12-01 05:00:00", "2028-03-01 05:00:00")]
    [InlineData("*/02/29", "*/03/02", "2027-03-01 12:00:00", "2027-02-28 05:00:00", "2027-03-02 05:00:00")]
    [InlineData("Fri", "Mon", "2027-01-10 12:00:00", "2027-01-08 05:00:00", "2027-01-11 05:00:00")] // a Sunday
    [InlineData("Fri", "Mon", "2027-01-12 12:00:00", "2027-01-15 05:00:00", "2027-01-18 05:00:00")]
    [InlineData("2027/01/08 05:00:00", "", "2028-01-01 12:00:00", "2027-01-08 05:00:00", null)]
    public void A_festival_with_a_repeating_date_returns(
        string start, string end, string moment, string open, string? close) =>
        Assert.Equal((GameCalendar.Parse(open), GameCalendar.Parse(close)),
            GameCalendar.TermAt(DateTime.Parse(moment), start, end));

    [Theory, InlineData("*/*/08", ""), InlineData("*/*/08", "2027/01/08"), InlineData("*/13/01", "*/*/02"),
        InlineData("*/*/32", "*/*/02"), InlineData("", "*/*/08"), InlineData("soon", "")]
    public void Invalid_periods_are_refused(string start, string end) =>
        Assert.Throws<FormatException>(() => GameCalendar.TermAt(DateTime.UnixEpoch, start, end));

    /// <summary>The clock was ahead when something was counted, by a moment or by a long time.</summary>
    [Theory]
    [InlineData("daily", "2026-04-08 12:00:02", true)]
    [InlineData("daily", "2027-04-08 12:00:00", false)]
    [InlineData("monthly", "2027-04-08 12:00:00", false)]
    [InlineData("", "2027-04-08 12:00:00", true)]
    public void A_count_from_a_clock_that_was_ahead_is_valid_only_in_its_own_period(
        string mode, string countedAt, bool counts) =>
        Assert.Equal(counts, new LimitCycle(mode, DayOfWeek: 1, DayOfMonth: 15, Date: "")
            .StillCounts(DateTime.Parse(countedAt), new DateTime(2026, 4, 8, 12, 0, 0)));

    /// <summary>
    /// The date of this mode comes only once. What is counted on June 2 has the reset of June 1
    /// behind it, so nothing is left to end it.
    /// </summary>
    [Fact]
    public void A_count_after_the_reset_date_is_valid_for_ever() =>
        Assert.True(new LimitCycle("datetime", DayOfWeek: 0, DayOfMonth: 0, Date: "2026-06-01 00:00:00")
            .StillCounts(new DateTime(2026, 6, 2), new DateTime(2026, 8, 1)));

    [Fact]
    public void A_count_at_the_moment_of_the_reset_date_is_valid_for_ever()
    {
        // The moment of the reset belongs to the time after it for the act of counting, although
        // an earlier count is still valid at that moment.
        var cycle = new LimitCycle("datetime", DayOfWeek: 0, DayOfMonth: 1, Date: "2026-06-01 00:00:00");
        Assert.True(cycle.StillCounts(new DateTime(2026, 6, 1), new DateTime(2027, 1, 1)));
    }

    [Fact]
    public void Game_time_is_nine_hours_ahead_and_a_period_includes_its_last_moment()
    {
        // 1,700,000,000 seconds are 22:13:20 UTC on November 14, and nine hours more give 07:13:20
        // on the 15th. The way back has to subtract the same nine hours.
        Assert.Equal(new DateTime(2023, 11, 15, 7, 13, 20), GameCalendar.ToGameTime(1_700_000_000));
        Assert.Equal(1_700_000_000, GameCalendar.ToUnixSeconds(GameCalendar.ToGameTime(1_700_000_000)));

        var now = new DateTime(2026, 4, 8, 12, 0, 0);
        // The same moment is inside as a start and outside as an end, so of two periods that meet
        // only the later one is open. An empty end sets no limit.
        Assert.True(GameCalendar.IsInTerm(now, "2026-04-08 12:00:00", ""));
        Assert.False(GameCalendar.IsInTerm(now, "", "2026-04-08 12:00:00"));
    }
}
