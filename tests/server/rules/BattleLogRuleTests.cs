using kvo.api;

namespace kvo.server.tests.rules;

public sealed class BattleLogRuleTests
{
    const string Log = """
        {"version":"0.0.0","questId":500,"seed":7,"tMenuRank":3,"tMenus":[1],
        "team":{"units":[{"cardId":1,"totalLevel":5,"skinId":0,"evoRank":1}],
        "bom":{"cardId":201,"skillLevels":[2]},"rented":false},"action":["影"]}
        """;

    [Fact]
    public async Task A_recorded_battle_is_stored_unchanged_and_found_by_its_name()
    {
        using var server = LocalServer.Start(new ServerOptions { MasterData = new SampleData() });
        using var client = new TestClient(server.Address);
        await client.LogIn();
        await client.Ask<PutBattleLogResponse200>(new KvoPutBattleLogRequest(500, "COMPLETE", 3, -1, -1, Log));
        await client.Ask<PutBattleLogResponse400>(
            new KvoPutBattleLogRequest(500, "COMPLETE", 3, -1, -1, "{\"team\":5}"));

        var all = await client.Ask<GetBattleLogAllResponse200>(new KvoGetBattleLogAllRequest(0));
        var log = all.data!.battle_logs!.Single();
        Assert.Equal("""
            {"units":[{"cardId":1,"totalLevel":5,"skinId":0}],"bom":{"cardId":201,"skillLevel":2},"rented":false}
            """, log.team);
        Assert.Equal((500, 3, 3, -1), (log.quest_id, log.rating, log.training_rank, log.defeat));

        string url =
            (await client.Ask<GetBattleLogResponse200>(new KvoGetBattleLogRequest(log.log_file_name))).data!.log_url!;
        using var anybody = new HttpClient();
        Assert.Equal(Log, await anybody.GetStringAsync(url));

        using var other = new TestClient(server.Address);
        await other.LogIn();
        await other.Ask<GetBattleLogResponse400>(new KvoGetBattleLogRequest(log.log_file_name));
    }
}
