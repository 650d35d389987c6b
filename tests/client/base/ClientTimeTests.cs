/*
 * Checks the game's clock and its calendar, in which a day begins at 05:00. SetServerTime takes
 * Unix seconds, and ClientTime.Now shows them as the time of UTC+9. The methods for days, weeks
 * and months get their time as an argument, so their cases need no clock.
 */
namespace kvo.client.tests;

public sealed class ClientTimeTests : ClientTest
{
    static DateTime Time(string text) => DateTime.Parse(text);

    [Fact]
    public void The_clock_follows_the_server_and_then_real_time()
    {
        Assert.Equal(Time("2024-01-12 12:00"), ClientTime.Now);
        // In UTC this is 22:13:20 on the day before; nine hours more give the expected time.
        ClientTime.SetServerTime(1700000000);
        Assert.Equal(Time("2023-11-15 07:13:20"), ClientTime.Now);
        // A scale of zero stops the game's time, but this clock must go on: 75 frames are 2.5
        // seconds.
        Clock.Scale = 0f;
        Frames(75);
        Assert.Equal(2.5, (ClientTime.Now - Time("2023-11-15 07:13:20")).TotalSeconds, 3);
        // Zero ends the use of the server's time. The clock returns to its first time plus the 2.5
        // seconds that have passed.
        ClientTime.SetServerTime(0);
        Assert.Equal(Time("2024-01-12 12:00"), ClientTime.Now.AddSeconds(-2.5), TimeSpan.FromMilliseconds(1));
    }

    [Fact]
    public void A_new_day_is_noticed_although_the_servers_clock_was_put_back()
    {
        const long hour = 3600, noon = 1705028400; // 2024-01-12 12:00
        ClientTime.SetServerTime(noon);
        // Notes noon on the 12th as the last change. At noon on the 11th no change is due. At
        // 05:00 on the 12th one is, although that is still seven hours before the noted time.
        ClientTime.UpdateTimestampByNow(ClientTime.DayChange);
        ClientTime.SetServerTime(noon - 24 * hour);
        Assert.False(ClientTime.IsDayChangeDue);
        ClientTime.SetServerTime(noon - 7 * hour);
        Assert.True(ClientTime.IsDayChangeDue);
    }

    /// <summary>
    /// One minute before five still belongs to the day before, also across the end of February in a
    /// leap year. At exactly five the new day has begun, so the next one is a full day away.
    /// </summary>
    [Theory]
    [InlineData("2024-01-10 04:59", "2024-01-09 05:00")]
    [InlineData("2024-01-10 05:00", "2024-01-10 05:00")]
    [InlineData("2024-03-01 04:59", "2024-02-29 05:00")]
    public void A_game_day_begins_at_five(string origin, string begin)
    {
        Assert.Equal(Time(begin), ClientTime.GetPrevBeginningOfDay(Time(origin)));
        Assert.Equal(Time(begin).AddDays(1), ClientTime.GetNextBeginningOfDay(Time(origin)));
    }

    /// <summary>
    /// The 10th is a Wednesday, so the last Monday is two days back and the last Friday five. At
    /// exactly five on the given day the new week has begun.
    /// </summary>
    [Theory]
    [InlineData("2024-01-10 12:00", DayOfWeek.Monday, "2024-01-08 05:00")]
    [InlineData("2024-01-10 12:00", DayOfWeek.Friday, "2024-01-05 05:00")]
    [InlineData("2024-01-08 05:00", DayOfWeek.Monday, "2024-01-08 05:00")]
    public void A_game_week_begins_on_the_given_day(string origin, DayOfWeek day, string begin) =>
        Assert.Equal(Time(begin), ClientTime.GetPrevBeginningOfWeek(Time(origin), day));

    /// <summary>
    /// Unlike days and weeks, a month that begins at 05:00 still counts as the old one at exactly
    /// that time; 05:01 is in the new one. If a month is too short for the day, its last day is
    /// used, so 31 means 29 February and then 31 March.
    /// </summary>
    [Theory]
    [InlineData(1, "2024-03-01 04:59", "2024-02-01 05:00", "2024-03-01 05:00")]
    [InlineData(1, "2024-03-01 05:00", "2024-02-01 05:00", "2024-03-01 05:00")]
    [InlineData(1, "2024-03-01 05:01", "2024-03-01 05:00", "2024-04-01 05:00")]
    [InlineData(31, "2024-02-10 12:00", "2024-01-31 05:00", "2024-02-29 05:00")]
    [InlineData(31, "2024-03-10 12:00", "2024-02-29 05:00", "2024-03-31 05:00")]
    public void A_game_month_begins_on_the_given_day(
        int day, string origin, string begin, string next)
    {
        Assert.Equal(Time(begin), ClientTime.GetPrevBeginningOfMonth(Time(origin), day));
        Assert.Equal(Time(next), ClientTime.GetNextBeginningOfMonth(Time(origin), day));
    }

    [Fact]
    public void The_next_game_day_begins_at_five()
    {
        // The offset of nine hours makes this exactly 05:00 on the game's clock, the first moment
        // of the new day.
        ClientTime.SetServerTime(new DateTimeOffset(2024, 1, 10, 5, 0, 0, TimeSpan.FromHours(9)).ToUnixTimeSeconds());
        Assert.True(ClientTime.IsAheadDateInGame(Time("2024-01-10 04:59:59")));
        Assert.False(ClientTime.IsAheadDateInGame(Time("2024-01-10 05:00")));
        // A range that begins now contains this moment, but one that ends now doesn't.
        Assert.True(ClientTime.IsInRange(ClientTime.Now, null));
        Assert.False(ClientTime.IsInRange(null, ClientTime.Now));
    }
}
