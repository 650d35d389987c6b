/*
 * Checks the three texts for a span of time: how long ago, how much is left, and a short timer.
 * The message table is filled with short English patterns, so the expected texts show which
 * message and numbers were chosen.
 */
using kvo.client.tests.ui;

namespace kvo.client.tests;

public sealed class TimeTextTests : UiTest
{
    static readonly Dictionary<eMessage, string> Texts = new()
    {
        [eMessage.COMMON_MIN_AGE] = "{0}m ago",
        [eMessage.COMMON_HOUR_AGE] = "{0}h ago",
        [eMessage.COMMON_DAY_AGE] = "{0}d ago",
        [eMessage.COMMON_YEAR_AGE] = "{0}y ago",
        [eMessage.COMMON_REMAIN_MIN] = "{0}m left",
        [eMessage.COMMON_REMAIN_HOUR] = "{0}h {1}m left",
        [eMessage.COMMON_REMAIN_DAY] = "{0}d left",
        [eMessage.COMMON_TIME_MIN] = "{0}m",
        [eMessage.COMMON_TIME_HOUR] = "{0}h",
        [eMessage.COMMON_TIME_DAY] = "{0}d",
    };

    /// <summary>
    /// The first text names one unit, rounded down: 729 days are 365 + 364, so 1 year. The second
    /// shows hours and minutes below a day, then only days. The timer shows at least 1 minute below
    /// a day, so 5:00:00 gives 5h1m, and leaves out hours that are 0.
    /// </summary>
    [Theory]
    [InlineData("0:00:59", "0m ago", "0m left", "1m")]
    [InlineData("5:00:00", "5h ago", "5h 0m left", "5h1m")]
    [InlineData("23:59:59", "23h ago", "23h 59m left", "23h59m")]
    [InlineData("1.05:30:00", "1d ago", "1d left", "1d5h")]
    [InlineData("2.00:59:00", "2d ago", "2d left", "2d")]
    [InlineData("364.00:00:00", "364d ago", "364d left", "364d")]
    [InlineData("729.00:00:00", "1y ago", "729d left", "729d")]
    public void Spans_of_time_are_shown_as_texts(string span, string since, string left, string timer)
    {
        cMessageData[] texts =
            [.. Texts.Select(static text => new cMessageData { id = text.Key, message = text.Value })];
        StoreTables((MasterDataTables.FILE_NAME_MESSAGE_DATA, new cMessageDataTable { table = texts }));
        var time = TimeSpan.Parse(span);
        Assert.Equal(since, ExtraDefine.GetLastLoginTimeText(ClientTime.Now - time));
        Assert.Equal(left, ExtraDefine.GetTimeLeftText(time));
        Assert.Equal(timer, ExtraDefine.GetCommonTimerText(time));
    }
}
