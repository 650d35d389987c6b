/*
 * Follows a new player's client from its first request to the end of the data load, and checks how
 * much work the server's replies cost. DataLoad supplies the same series of requests to the test
 * of the content and to that of the speed, always after the login. Fastest measures processor time
 * for both tests of speed, and TokenOf tells whether a list is complete.
 */
using kvo.api;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.tests;

public sealed class DataLoadTests
{
    [Fact]
    public async Task A_new_players_client_gets_everything_from_the_first_request_to_the_home()
    {
        // The clock of the test makes the time in the replies predictable, so that it can be
        // compared with a fixed date below.
        using var server =
            LocalServer.Start(new ServerOptions { MasterData = new SampleData(), Clock = new TestClock() });
        using var client = new TestClient(server.Address);

        Assert.Equal(server.Address.ToString(),
            (await client.Ask<AppEndpointConfigResponse200>(
                new KvoAppEndpointConfigRequest("play_store", "1.0.0"))).data!.gapi_ep);
        await client.Ask<AssetBundleVersionResponse200>(new KvoAssetBundleVersionRequest("1.0.0", "play_store"));
        Assert.Equal("",
            (await client.Ask<CheckMaintenanceResponse200>(
                new KvoCheckMaintenanceRequest("play_store", "", ""))).data!.mode);
        await client.LogIn();

        var player =
            await client.Ask<GetPlayerResponse200>(new KvoGetPlayerRequest(["stamina", "composition", "experience"]));
        Assert.Equal(DateTimeOffset.Parse("2026-04-08 03:00 Z").ToUnixTimeSeconds(), player.timesync);
        Assert.Equal(9999, player.data!.player!.tutorial);
        Assert.Equal([1, 2, 6, 16],
            (await client.Ask<GetUnitAllResponse200>(new KvoGetUnitAllRequest(0))).data!.units!.Select(
                unit => unit.card_id));

        // An empty token means that each list fits on its first page, so the client needs no
        // further requests to complete it.
        foreach (var request in DataLoad()) Assert.Equal("", TokenOf((await client.Send(request))!));
    }

    /// <summary>
    /// The game waits for one reply before it sends the next request. The first load isn't measured, because
    /// everything is used for the first time.
    /// </summary>
    [Fact]
    public async Task The_whole_data_load_takes_less_than_half_a_second()
    {
        using var server = LocalServer.Start(new ServerOptions { MasterData = new SampleData() });
        using var client = new TestClient(server.Address);
        await client.LogIn();
        foreach (var request in DataLoad()) await client.Send(request);

        // The limit is 500 milliseconds of processor time for the whole series, sent one after the
        // other.
        Assert.InRange(await Fastest(async () =>
        {
            foreach (var request in DataLoad()) await client.Send(request);
        }), 0, 500);
    }

    [Fact]
    public async Task Eight_connections_get_200_replies_a_second()
    {
        using var server = LocalServer.Start(new ServerOptions { MasterData = new SampleData() });
        using var client = new TestClient(server.Address);
        await client.LogIn();
        var request = new KvoGetUnitAllRequest(0);
        // The body is prepared once and sent again each time, so preparing it isn't part of the
        // measured work.
        byte[] body = client.Protect(request);
        // One request goes ahead, so that what happens only on first use stays out of the rounds.
        await client.Send(request, body);

        // The work of two processors, which every machine has.
        Assert.InRange(await Fastest(() => Task.WhenAll(Enumerable.Range(0, 8).Select(async _ =>
        {
            // Eight connections with 25 requests each make the 200 replies. A failed one throws,
            // so a quick error can't pass for a quick reply.
            for (int i = 0; i < 25; i++) (await client.Send(request, body)).EnsureSuccessStatusCode();
        }))), 0, 2000);
    }

    /// <summary>
    /// The milliseconds of work in the best of several rounds, with the client's part. Other tests run at the same
    /// time, so the time that passes would say little.
    /// </summary>
    static async Task<double> Fastest(Func<Task> round)
    {
        // Starting from the largest value lets the first round replace it.
        double best = double.MaxValue;
        for (int i = 0; i < 5; i++)
        {
            // This counts the whole process with all its threads, so work of other tests that run
            // there is included. The smallest of five differences is the one they disturbed least.
            var before = Environment.CpuUsage.TotalTime;
            await round();
            best = Math.Min(best, (Environment.CpuUsage.TotalTime - before).TotalMilliseconds);
        }
        return best;
    }

    /// <summary>
    /// Each call makes new request objects. Their order is the order of sending, since the callers
    /// await each reply before they go on.
    /// </summary>
    static IEnumerable<RequestBasic> DataLoad() =>
    [
        new KvoGetPlayerRequest(["stamina", "composition", "experience"]),
        new KvoGetPrefsListRequest("player", "@me",
            ["home_favorite", "game_option", "tutorial_browsing", "beginner_panel_mission_complete"]),
        new KvoGetUnitAllRequest(0),
        new KvoGetBomAllRequest(0),
        new KvoGetCompositionListBySectionRequest("unit_deck"),
        new KvoGetSocialRentalUnitsRequest(0),
        new KvoGetStoryListRequest(3, 100),
        new KvoGetStoryListRequest(4, 100),
        new KvoGetStoryListRequest(5, 100),
        new KvoGetWalletAllRequest(0),
        new KvoGetItemListRequest(100),
        new KvoGetLimitCounterListSeqStartRequest(["shop"], 100),
        new KvoGetPeriodInfoListSeqStartRequest(["sales"], 100),
        new KvoGetLimitCounterListSeqStartRequest(["shop_sp_favor"], 100),
        new KvoGetSpecialFavorListRequest(0),
        new KvoGetGachaListRequest(0),
        new KvoGetLimitCounterListSeqStartRequest(["gacha"], 100),
        new KvoGetQuestRecordListSeqStartRequest([], 100),
        new KvoGetSocialFollowListRequest(25),
        new KvoGetSkinAllRequest(0),
    ];

    /// <summary>The token of a reply with a list. On the last page it is empty.</summary>
    static string TokenOf(IResponseOkv reply)
    {
        // The name of the type tells success from failure, so another reply fails here, before its
        // data is read.
        Assert.EndsWith("200", reply.GetType().Name);
        // The replies have data of different types, so it is read dynamically.
        object data = ((dynamic)reply).data!;
        // A reply without such a field, or with null in it, counts as complete, just like one with
        // an empty token.
        return data.GetType().GetField("sequence_token")?.GetValue(data) as string ?? "";
    }
}
