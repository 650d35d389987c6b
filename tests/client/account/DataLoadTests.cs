/*
 * Checks TitleLoad.LoadUserData, which fetches the player's data by a series of requests and
 * reports to a callback whether it got through. A test first queues the replies, one for each
 * expected request, and then starts the load with Load or Begin. Afterwards Server.Requests tells
 * what was sent, in order.
 */
using kvo.client.tests.net;

namespace kvo.client.tests.account;

public sealed class DataLoadTests : ScriptedTest
{
    public DataLoadTests() => new SceneObject("ranks").Add<cUserStatusTableData>();

    [Fact]
    public void Everything_is_requested_in_order_and_each_list_completely()
    {
        for (int i = 0; i < 6; i++) ReplyLists();
        // The seventh request is the first story list. Its reply and the next one name a following
        // page, which causes the two story/list/continue requests. In all, 6 + 2 + 14 = 22 replies
        // meet 22 requests.
        ReplyLists(next: "second");
        ReplyLists(next: "third");
        for (int i = 0; i < 14; i++) ReplyLists();
        Assert.True(Load());

        Assert.Equal(
        [
            "player/get", "prefs/list", "unit/all", "bom/all", "composition/list", "social/rental_units",
            "story/list", "story/list/continue", "story/list/continue", "story/list", "story/list",
            "wallet/all", "item/list", "limit/list/seq_start", "period/list/seq_start", "limit/list/seq_start",
            "sales/sp_favor/list",
            "gacha/list", "limit/list/seq_start", "quest/record/list", "social/follow/list", "skin/all",
        ], Server.Requests.Select(static request => request.Path["/api/".Length..]));
    }

    [Fact]
    public void The_data_load_stops_when_the_player_gives_up_a_request()
    {
        ReplyLists();
        Reply(code: 999);
        bool? isDone = null;
        Begin(done => isDone = done);
        Until(static () => Dialog != "");
        Press("Title");
        // Also stops at a third request, so that a load that wrongly goes on is caught by the
        // count below.
        Until(() => isDone != null || Server.Requests.Count > 2);

        Assert.False(isDone);
        Assert.Equal(2, Server.Requests.Count);
    }

    bool Load()
    {
        // Stays null until the callback comes, which keeps a failed load apart from one that is
        // still running.
        bool? isDone = null;
        Begin(done => isDone = done);
        Until(() => isDone != null);
        return isDone!.Value;
    }

    static void Begin(Action<bool> done) => SceneChanger.Instance.StartRoutine(TitleLoad.LoadUserData(done));
}
