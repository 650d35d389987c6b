/*
 * Checks what the server does with the record of a battle: it keeps the text as sent, lists a
 * summary drawn from it and gives out an address for reading it. The first test does this over the
 * network, the second calls the world directly with records that can not be stored. Such a failure
 * may cost only the record, and the player can go on.
 */
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class BattleLogRuleTests
{
    /// <summary>
    /// The line breaks and the character outside ASCII show whether the text is changed on its way.
    /// </summary>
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

        var all = await client.Ask<GetBattleLogAllResponse200>(new KvoGetBattleLogAllRequest(0));
        var log = all.data!.battle_logs!.Single();
        // The team is shortened: evoRank is left out, and skillLevels [2] becomes skillLevel 2.
        Assert.Equal("""
            {"units":[{"cardId":1,"totalLevel":5,"skinId":0}],"bom":{"cardId":201,"skillLevel":2},"rented":false}
            """, log.team);
        Assert.Equal((500, 3, 3, -1), (log.quest_id, log.rating, log.training_rank, log.defeat));

        string url =
            (await client.Ask<GetBattleLogResponse200>(new KvoGetBattleLogRequest(log.log_file_name))).data!.log_url!;
        // Has no token, so the address alone is enough to read the record.
        using var anybody = new HttpClient();
        Assert.Equal(Log, await anybody.GetStringAsync(url));

        using var other = new TestClient(server.Address);
        await other.LogIn();
        await other.Ask<GetBattleLogResponse400>(new KvoGetBattleLogRequest(log.log_file_name));
    }

    [Theory]
    [InlineData("no record", "{\"team\":5}", false)]
    [InlineData("too long", null, false)]
    [InlineData("a full disk", Log, true)]
    public void A_battle_that_can_not_be_stored_leads_to_a_notice_and_not_to_the_title(
        string reason, string? log, bool isDiskFull)
    {
        using var game = TestGame.Real();
        // The trigger makes an insert into battle_texts fail and rolls back its transaction, to
        // act as a full disk.
        if (isDiskFull)
            game.World.Store.Run("""
                create temp trigger full before insert on battle_texts begin select raise(rollback, 'full'); end
                """);
        // A null log becomes a million characters here, since an attribute takes only constants.
        var answer = game.World.Ask(
            new KvoPutBattleLogRequest(500, "COMPLETE", 3, -1, -1, log ?? new string('x', 1_000_000)), game.Session);
        Assert.True((answer.Status, answer.Code) == (200, ApiCodes.Notice), reason);
        Assert.Empty(game.Player.BattleLogs);
        Assert.Equal(200, game.World.Ask(new KvoGetBattleLogAllRequest(0), game.Session).Status);
    }
}
