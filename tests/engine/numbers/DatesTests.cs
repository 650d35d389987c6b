/*
 * Checks that Dates reads texts into the time of a given offset, whatever the time zone of the
 * machine. A text without an offset keeps its clock time, and one with an offset is converted.
 */
using kvo.engine.numbers;

namespace kvo.engine.tests.numbers;

public class DatesTests
{
    /// <summary>
    /// With nine hours given, 05:00Z becomes 14:00, and 02:30+01:00 is 01:30Z and becomes 10:30.
    /// Berlin's clocks skip 02:30 on that day, so a detour through local time could show.
    /// </summary>
    [Theory]
    [InlineData("2024/3/1 5:00", "2024-03-01T05:00:00")]
    [InlineData("2024/03/01 05:00:00", "2024-03-01T05:00:00")]
    [InlineData("2024-03-01", "2024-03-01T00:00:00")]
    [InlineData("2024-03-01T05:00:00", "2024-03-01T05:00:00")]
    [InlineData("2024-03-01T05:00:00Z", "2024-03-01T14:00:00")]
    [InlineData("2024-03-31T02:30:00+01:00", "2024-03-31T10:30:00")]
    [InlineData("9999/12/31 23:59:59", "9999-12-31T23:59:59")]
    public void Dates_are_read_independently_of_the_machines_time_zone(string text, string expected)
    {
        string? before = Environment.GetEnvironmentVariable("TZ");
        try
        {
            foreach (string zone in (string[])["Europe/Berlin", "America/New_York"])
            {
                Environment.SetEnvironmentVariable("TZ", zone);
                // .NET keeps the local zone in a cache, so a new TZ has no effect until it is
                // cleared. The finally block does the same, because the variable belongs to the
                // whole process.
                TimeZoneInfo.ClearCachedData();
                var date = Dates.Parse(text, TimeSpan.FromHours(9));
                Assert.Equal(expected, date.ToString("s"));
                Assert.Equal(DateTimeKind.Unspecified, date.Kind);
            }
        }
        finally
        {
            Environment.SetEnvironmentVariable("TZ", before);
            TimeZoneInfo.ClearCachedData();
        }
    }

    [Theory, InlineData(""), InlineData(null), InlineData("soon"), InlineData("2024/13/01")]
    public void Texts_in_other_forms_are_not_read_as_dates(
        string? text) => Assert.False(Dates.TryParse(text, TimeSpan.Zero, out _));
}
