/*
 * Checks how a weekly template and a moment give the start and end of a period. MakeTerm takes the
 * latest start that isn't after the moment, then the end that follows it.
 */
using kvo.database;

namespace kvo.data.tests.settings;

public class TermTemplateTests
{
    /// <summary>
    /// Day 1 is Monday and day 0 Sunday. In the second row it is Monday, but before 05:00, so the
    /// week of January 1 is returned although it has already ended.
    /// </summary>
    [Theory]
    [InlineData("2024-01-10 12:00", "2024-01-08 05:00", "2024-01-14 04:59:59")]
    [InlineData("2024-01-08 03:00", "2024-01-01 05:00", "2024-01-07 04:59:59")]
    [InlineData("2024-01-08 05:00", "2024-01-08 05:00", "2024-01-14 04:59:59")]
    public void A_week_begins_on_its_day_and_lasts_until_it_ends(string now, string start, string end)
    {
        var fromMonday = new cTermTemplate
        {
            termType = "every_week", startDayOfWeek = 1, startTime = "05:00:00",
            endDayOfWeek = 0, endTime = "04:59:59"
        };

        Assert.Equal((At(start), At(end)), fromMonday.MakeTerm(At(now)));
    }

    [Fact]
    public void A_weekend_reaches_into_the_next_week()
    {
        // January 12 is a Friday, one minute before the start, so the term begins on the Friday
        // before.
        var weekend = new cTermTemplate
        {
            termType = "every_week", startDayOfWeek = 5, startTime = "18:00",
            endDayOfWeek = 1, endTime = "05:00"
        };

        Assert.Equal((At("2024-01-05 18:00"), At("2024-01-08 05:00")), weekend.MakeTerm(At("2024-01-12 17:59")));
    }

    [Fact]
    public void Other_kinds_of_periods_are_refused_by_name()
    {
        var error = Assert.Throws<NotSupportedException>(
            () => new cTermTemplate { termType = "monthly" }.MakeTerm(DateTime.UnixEpoch));
        Assert.Equal("期間タイプmonthlyは未対応です。", error.Message);
    }

    static DateTime At(string text) => DateTime.Parse(text);
}
