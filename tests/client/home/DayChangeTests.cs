/*
 * Checks what the client requests and shows when the home is entered on a new game day. Enter sets
 * the server's time, runs the DayChange routine to its end and counts the calls that show the
 * login bonus.
 */
using kvo.client.tests.net;

namespace kvo.client.tests.home;

public sealed class DayChangeTests : ScriptedTest
{
    public DayChangeTests() => new SceneObject("ranks").Add<cUserStatusTableData>();

    [Fact]
    public void The_first_visit_of_a_game_day_requests_missions_and_then_the_login_bonus()
    {
        Assert.Equal(1, Enter("2024-01-12 12:00"));
        Assert.Equal([.. Enumerable.Repeat("mission/list/category", 6), "player/get", "loginbonus/get"],
            Server.Requests.Select(static request => request.Path["/api/".Length..]));
        for (int i = 0; i < 6; i++) Assert.Equal($$"""{"category_id":{{i + 1}}}""", BodyOf(i));
    }

    /// <summary>
    /// From 05:00 to 04:59 the next morning is one game day, so there is no second bonus; one
    /// minute from 04:59 to 05:00 is enough for one. Times are at +09:00.
    /// </summary>
    [Theory]
    [InlineData("2024-01-12 05:00", "2024-01-13 04:59", 0)]
    [InlineData("2024-01-12 04:59", "2024-01-12 05:00", 1)]
    public void A_game_day_ends_at_five(string first, string second, int bonuses)
    {
        Enter(first);
        Assert.Equal(bonuses, Enter(second));
    }

    /// <summary>Enters the home at a time, and returns how often the login bonus was shown.</summary>
    int Enter(string time)
    {
        int bonuses = 0;
        for (int i = 0; i < 9; i++) ReplyLists();
        ClientTime.SetServerTime(DateTimeOffset.Parse($"{time}+09:00").ToUnixTimeSeconds());
        var visit = SceneChanger.Instance.StartRoutine(DayChange.Run(() => bonuses++))!;
        Until(() => !visit.IsRunning);
        return bonuses;
    }
}
