/*
 * Checks which requests loading a player sends, with scripted replies queued beforehand and
 * Server.Requests read afterwards. LoadPlayer runs as a routine of the scene changer and reports
 * through a callback, so a test starts it with Begin and waits until isDone is set. Replies are
 * used up in order, so their position decides which request they answer.
 */
using kvo.client.player;
using kvo.client.tests.net;

namespace kvo.client.tests.shell;

public sealed class DataLoadTests : ScriptedTest
{
    const string End = "";

    public DataLoadTests() => new SceneObject("ranks").Add<cUserStatusTableData>();

    [Fact]
    public void Everything_is_asked_for_in_order_and_each_list_to_its_end()
    {
        // Six replies serve the requests up to social/rental_units. "second" then answers
        // story/list and "third" its first continuation, so two continuations follow before an
        // empty token ends that list.
        foreach (var page in (string[])[End, End, End, End, End, End, "second", "third"]) ReplyPage(page);
        for (int i = 0; i < 17; i++) ReplyPage(End);
        Assert.True(Load());

        Assert.Equal(
        [
            "player/get", "prefs/list", "unit/all", "bom/all", "composition/list", "social/rental_units",
            "story/list", "story/list/continue", "story/list/continue", "story/list", "story/list",
            "wallet/all", "item/list", "limit/list/seq_start", "period/list/seq_start", "limit/list/seq_start", "sales/sp_favor/list",
            "gacha/list", "limit/list/seq_start", "quest/record/list", "social/follow/list", "skin/all",
        ], Server.Requests.Select(static request => request.Path["/api/".Length..]));
    }

    [Fact]
    public void It_stops_where_a_request_was_given_up()
    {
        ReplyPage(End);
        Reply(code: 999);
        bool? isDone = null;
        Begin(done => isDone = done);
        Until(static () => Dialog != "");
        Press("Title");
        // A third request also ends the wait, so a load that goes on fails at the assertions
        // below.
        Until(() => isDone != null || Server.Requests.Count > 2);

        Assert.False(isDone);
        Assert.Equal(2, Server.Requests.Count);
    }

    bool Load()
    {
        bool? isDone = null;
        Begin(done => isDone = done);
        Until(() => isDone != null);
        return isDone!.Value;
    }

    static void Begin(Action<bool> done) => SceneChanger.Instance.StartRoutine(((TestScene)SceneChanger.Instance.GetNowScene()).LoadPlayer(done));

    /// <summary>Holds what any of the requests looks for.</summary>
    void ReplyPage(string next) => Reply($$"""
        "data":{"player":{},"modules":{"experience":[{}],"stamina":[{}]},"prefs_list":[],"units":[],"boms":[],"compositions":[],"rental_units":{},"wallets":[],
        "gacha_ids":[],"record_list":[],"skins":[],"items":[],"sequence_token":"{{next}}"}
        """);
}
