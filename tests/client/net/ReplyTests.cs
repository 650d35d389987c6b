/*
 * Feeds the client prepared replies and checks what it makes of them. Reply and Server.Reply line
 * up answers that the requests use in turn, so their order in a test has to match the order of
 * sending. Door starts the requests, and Finish or Until runs the game until they are done. The
 * checks then look at the reply passed to the callback, at the player's state in UserData and
 * cWalletManager, or at the requests that the server received.
 */
using ServerData;

namespace kvo.client.tests.net;

/// <summary>How replies change the player, including invalid ones.</summary>
public sealed class ReplyTests : ScriptedTest
{
    const string Own = "player@ABCD1234";

    readonly List<string> m_log = [];

    public ReplyTests() => cWalletManager.Instance.Init();

    protected override (string, DataAsset)[] Tables =>
    [
        (MasterDataTables.FILE_NAME_WALLET_TEMPLATE,
            new cWalletTemplateTable { table = [new() { category = "point", name = "gold", val_cap = 99 }] }),
        (MasterDataTables.FILE_NAME_ITEM_TEMPLATE,
            new cItemTemplateTable { table = [new() { item_id = "item.box.a" }] }),
    ];

    static long Gold => cWalletManager.Instance.GetPossessCount("point", "gold");

    [Fact]
    public void Only_the_last_reply_to_a_repeated_request_counts()
    {
        // Code 10000001 makes the client ask again. The 10 gold of this reply are thrown away, and
        // the callback runs once, when the 7 of the second reply are already in the wallet; hence
        // the single entry "7 7".
        Reply(Changes("wallet", Wallet(10)), code: 10000001);
        Reply(Changes("wallet", Wallet(7)));
        Door.UpdateSocialUserText("player.name", "灯",
            reply => m_log.Add($"{reply.wallet!.Single().count} {Gold}"), null);
        Finish();
        Assert.Equal(["7 7"], m_log);
        // The second time it has to be another request, because it would get the first reply again otherwise.
        Assert.NotEqual(Server.Requests[0].Headers["x-qz-request"], Server.Requests[1].Headers["x-qz-request"]);
    }

    [Fact]
    public void Only_changes_that_belong_to_the_player_are_applied()
    {
        // The foreign scopes come first, while the gold is still 0, and carry 9, which would show
        // if it were applied. The comparison respects case, as "Player@ABCD1234" is refused, but
        // something may follow the player's own scope after another @.
        foreach (var (scope, gold) in new[] { ("player@OTHER", 0), ("player", 0), ("Player@ABCD1234", 0), (Own, 5),
            (Own + "@more", 6) })
        {
            Reply($$"""
                "timesync":1700000000,
                "sync":{"wallet":[{"scope":"{{scope}}","data":[{{Wallet(gold == 0 ? 9 : gold)}}]}]}
                """);
            Door.UnfollowFriend("X", _ => m_log.Add($"{Gold} {ClientTime.Now:HH:mm}"), null);
            Finish();
            // The time is taken over whatever the scope: 1700000000 is 22:13:20 UTC, which is
            // 07:13:20 nine hours ahead.
            Assert.Equal($"{gold} 07:13", m_log[^1]);
        }
    }

    [Fact]
    public void Equipment_and_abilities_are_separated_from_other_items()
    {
        Reply($$"""
            "data":{"items":[{"id":"item.equip.11","val":2},{"id":"skill.attachable.1203","val":1},
              {"id":"item.box.a","val":5}],"sequence_token":"next"}
            """);
        ResponseDataBase? result = null;
        Door.GetItems(reply => result = reply, null);
        Finish();
        // The beginning of the id decides where an entry goes: equipment keeps its whole id, an
        // ability is reduced to its number 1203, and the box lands among the items of the wallet
        // manager.
        Assert.Equal(("item.equip.11", 2), (result!.equip!.Single().equipmentId, result.equip!.Single().count));
        Assert.Equal((1203, 1), (result.attachAbility!.Single().subSkillId, result.attachAbility!.Single().count));
        Assert.Equal(5, cWalletManager.Instance.Items.Single().Value);
        Assert.Equal("next", result.sequenceToken);
    }

    /// <summary>The change set of such a reply may contain the same data, other data, or none.</summary>
    [Fact]
    public void Stories_and_counters_of_a_list_are_added_to_the_players_state()
    {
        Reply("""
            "sync":{},"data":{"items":[{"id":"story.4.101.7","is_already_read":true},{"id":"tale.4.101.8"}]}
            """);
        // Story 9 comes with the change set and story 8 with the list. Both have to be kept, next
        // to story 7 from the reply before.
        Reply($$"""
            "sync":{"story_record":[{"scope":"{{Own}}","data":[{"id":"story.4.101.9"}]}]},
            "data":{"items":[{"id":"story.4.101.8"}]}
            """);
        Reply("""
            "sync":{},"data":{"items":[{"id":"gacha.spring","times":2},{"id":"gacha.spring.s-loop","times":1},
              {"id":"shop.item.7","times":3}]}
            """);
        Door.GetStories(kvo.database.eStoryCategory.Unit, null, null);
        Door.GetStoriesByToken("next", null, null);
        ResponseDataBase? counters = null;
        Door.GetGachaState(null, 100, reply => counters = reply, null);
        Finish();
        Assert.Equal([(7, true), (8, false), (9, false)],
            UserData.Instance.StoryState.AllStories.Select(static story => (story.Id, story.IsAlreadyRead)));
        // The entry with the suffix .s-loop becomes the loop count 1 of gacha.spring, beside its 2
        // draws.
        Assert.Equal((2, 1),
            (counters!.gachaState!.GetDrawCount("gacha.spring"),
            counters.gachaState.GetStepupLoopCount("gacha.spring")));
        Assert.DoesNotContain(Complaints, static complaint => complaint.Contains("tale"));
    }

    [Fact]
    public void Without_a_list_of_other_players_there_are_none()
    {
        foreach (var ask in (Func<Action<ResponseDataBase>, object?>[])[
            reply => Door.GetFollowFriends(reply, null), reply => Door.GetFollowerFriends(reply, null),
            reply => Door.GetRecommendedFriends(reply, null), reply => Door.GetRentalUnits(reply, null)])
        {
            // A raw string on one line can't begin with a quote right after its delimiter, hence
            // the space and Trim.
            Reply(""" "data":{} """.Trim());
            ask(reply => m_log.Add($"{reply.friendState!.Friends.Count()}"));
            Finish();
        }
        Assert.Equal(["0", "0", "0", "0"], m_log);
    }

    /// <summary>
    /// Replies that report success but lack what the operation needs: no data, empty data, missing
    /// fields, a prize without content, the number 1 given twice, or an inner text that is no JSON
    /// object.
    /// </summary>
    public static TheoryData<string, string> Incomplete => new()
    {
        { "wallets", "" },
        { "wallets", """ "data":null """ },
        { "wallets", """ "data":{} """ },
        { "missions", """ "data":{"record_list":[]} """ },
        { "skip", """ "data":{"quest_id":1} """ },
        { "draw", """ "data":{"main_prizes":[{}]} """ },
        { "rates", """ "data":{"prizes":[{"no":1,"p":"1"},{"no":1,"p":"2"}]} """ },
        { "history", """ "data":{"items":[{"item":"no object"}]} """ },
    };

    [Theory, MemberData(nameof(Incomplete))]
    public void A_successful_reply_without_its_data_counts_as_a_failure(string operation, string reply)
    {
        Reply(reply.Trim());
        switch (operation)
        {
            case "wallets": Door.GetWallets(_ => m_log.Add("done"), null); break;
            case "missions": Door.GetMissions(1, _ => m_log.Add("done"), null); break;
            case "skip": Door.SkipQuest(1, 1, 1, _ => m_log.Add("done"), null); break;
            case "draw": Door.DrawGacha("a", 1, _ => m_log.Add("done"), null); break;
            case "rates": Door.GetGachaProbabilities("a", false, _ => m_log.Add("done"), null); break;
            case "history": Door.GetPresentHistory("main", 20, 1, _ => m_log.Add("done"), null); break;
        }
        Until(() => Dialog != "");
        Assert.Equal("unknown error", Dialog);
        Assert.Empty(m_log);
    }

    /// <summary>
    /// The first two values are put into the reply as JSON, so null stands there without quotes. A
    /// reason wins over a success, as the third case shows. An unknown reason, or neither reason
    /// nor success, becomes the unknown error. The result reaches the callback for success in each
    /// case.
    /// </summary>
    [Theory]
    [InlineData("\"OUT_OF_TERM\"", "null", eMessage.SERIAL_CODE_FAILURE_EXPIRED)]
    [InlineData("\"LIMIT_OVER\"", "null", eMessage.SERIAL_CODE_FAILURE_COUNT_OVER)]
    [InlineData("\"OUT_OF_TERM\"", "{\"campaign_code\":\"a\"}", eMessage.SERIAL_CODE_FAILURE_EXPIRED)]
    [InlineData("\"something new\"", "null", eMessage.NETWORK_ERROR_UNKNOWN)]
    [InlineData("null", "null", eMessage.NETWORK_ERROR_UNKNOWN)]
    [InlineData("null", "{\"campaign_code\":\"a\"}", default(eMessage))]
    public void A_serial_code_is_accepted_or_refused_for_a_reason(string reason, string successes, eMessage error)
    {
        Reply($$""" "data":{"successes":{{successes}},"rejected_reason":{{reason}}} """.Trim());
        UseSerialCodeResponseData? result = null;
        Door.UseSerialCode("abc", reply => result = reply, null);
        Finish();
        Assert.Equal(error, result!.error);
    }

    [Fact]
    public void A_new_name_is_applied_when_the_server_has_accepted_it()
    {
        Reply();
        Reply();
        // The third request is refused, so its name must not replace the accepted one. The name is
        // kept in both Nickname and PlayerText.Name, and the two have to agree.
        Server.Reply("{}", status: 400);
        Door.UpdateSocialUserText("player.name", "灯", null, null);
        Door.UpdateSocialUserText("player.bio", "よろしく", null, null);
        Door.UpdateSocialUserText("player.name", "refused", null, null);
        Until(() => Dialog != "");
        var player = UserData.Instance.MetaData!;
        Assert.Equal(("灯", "灯", "よろしく"), (player.Nickname, player.PlayerText.Name, player.PlayerText.Bio));
    }

    [Fact]
    public void Lent_units_keep_their_slots()
    {
        // The unit is JSON inside a string, under the key s2 for the second of three slots. Slots
        // without a key become 0, so 205 stays at index 1 and doesn't move to the front.
        Reply("""
            "data":{"rental_units":{"format_ver":1,"s2":"{\"instance_id\":205,\"card_id\":1}"}}
            """);
        Door.GetLendUnits(null, null);
        Finish();
        Assert.Equal([0, 205, 0], UserData.Instance.LendUnitIds);
    }

    [Fact]
    public void A_received_present_is_read_from_the_JSON_inside_the_reply()
    {
        // The backslashes stay in this raw text, since it becomes a string inside the JSON below.
        // The key recevie_at has to keep this spelling, because the check of receive_at rests on
        // it.
        const string Present = """{\"inbox\":\"main\",\"no\":3,\"message\":\"m\","""
            + """\"reward\":{\"rid\":\"wallet.point.gold\",\"val\":4},\"tags\":[\"a\"],"""
            + """\"recevie_at\":1700000000,\"expire_at\":253402300799}""";
        Reply($$"""
            "data":{"items":[{"item":"{{Present}}"}],"sequence_token":""}
            """);
        GetPresentsResponseData? result = null;
        Door.GetPresentHistory("history", 20, 1, reply => result = reply, null);
        Finish();
        var present = result!.items.Single();
        Assert.Equal(("main", 3, "wallet.point.gold", 4L),
            (present.inbox, present.no, present.reward.rid, present.reward.count));
        // 1700000000 is 22:13:20 UTC on 14 November, given here nine hours ahead. The expiry
        // 253402300799 is the last second of the year 9999 in UTC and is read as null, like the
        // missing open_at.
        Assert.Equal(new DateTime(2023, 11, 15, 7, 13, 20), present.receive_at);
        Assert.Null(present.expire_at);
        Assert.Null(present.open_at);
    }

    [Fact]
    public void The_next_request_is_sent_with_the_new_token()
    {
        Reply(headers: "X-Qz-RefreshToken: ABC");
        Reply();
        Door.UnfollowFriend("X", null, null);
        Door.UnfollowFriend("Y", null, null);
        Finish();
        // Both requests were queued before the first reply came, so the token is put in when a
        // request is sent. The ABC of the reply goes out as abc.
        Assert.Equal(["token", "abc"],
            Server.Requests.Select(static request => (string?)request.Headers["x-qz-token"]));
    }

    [Fact]
    public void After_maintenance_the_same_request_is_not_sent_for_half_a_minute()
    {
        Server.Reply("""{"status":{"code":90000001}}""", status: 503);
        Door.UnfollowFriend("X", null, error => m_log.Add(error.Message));
        Until(() => Dialog == "Kvo is closed");
        Press("Ok");
        Until(() => NowScene == SceneType.Title && !SceneChanger.Instance.IsChanging && Dialog == "");

        // After 10 seconds Y gets the same error without reaching the server, although it names
        // another friend than X: the block doesn't depend on the argument. Another 21 seconds make
        // 31, just past the half minute, and Z is sent.
        Frames(10 * Clock.FramesPerSecond);
        Door.UnfollowFriend("Y", null, error => m_log.Add(error.Message));
        Until(() => Dialog == "Kvo is closed");
        Press("Ok");
        Assert.Single(Server.Requests);
        Assert.Equal(m_log[0], m_log[1]);

        Frames(21 * Clock.FramesPerSecond);
        Reply();
        Door.UnfollowFriend("Z", _ => m_log.Add("done"), null);
        Finish();
        Assert.Equal("done", m_log[^1]);
    }

    [Fact]
    public void After_a_change_of_day_the_player_has_to_go_home_first()
    {
        // The game's day turns at 05:00, so this moment and the one set below, 05:00:01, lie in
        // different days.
        ClientTime.SetServerTime(new DateTimeOffset(2024, 1, 13, 4, 59, 0, ClientTime.OffsetFromUtc)
            .ToUnixTimeSeconds());
        ClientTime.UpdateTimestampByNow("LoginBonus");
        Reply(""" "data":{"gacha_ids":[]} """.Trim());
        Door.GetGachaList(_ => m_log.Add("before"), null);
        Finish();

        ClientTime.SetServerTime(new DateTimeOffset(2024, 1, 13, 5, 0, 1, ClientTime.OffsetFromUtc)
            .ToUnixTimeSeconds());
        Door.UnfollowFriend("X", _ => m_log.Add("waited"), null);
        // Both draws are turned down at once, with null and without a callback, and each leaves a
        // dialog to be answered.
        for (int i = 0; i < 2; i++)
            Assert.Null(Door.DrawGacha("a", 1, _ => m_log.Add("drawn"), _ => m_log.Add("failed")));
        for (int i = 0; i < 2; i++)
        {
            Until(() => Dialog == "new day");
            Press("Ok");
        }
        // Collects the scene objects seen during the change. Two of them are the old home and a
        // single new one, so the second answer has not started another change.
        var scenes = new HashSet<BaseScene>();
        Until(() =>
        {
            scenes.Add(SceneChanger.Instance.GetNowScene());
            return !SceneChanger.Instance.IsChanging;
        });
        Assert.Equal(2, scenes.Count);
        Assert.Equal(SceneType.Home, NowScene);
        Assert.Equal(["before"], m_log);

        Reply();
        Door.UnfollowFriend("X", _ => m_log.Add("others go on"), null);
        Finish();
        Assert.Equal("others go on", m_log[^1]);
    }

    [Fact]
    public void A_recorded_battle_is_downloaded_without_any_data_about_the_player()
    {
        // The address below is the test server's own, so its list of requests shows the headers
        // that were sent. The 404 appears as the unknown error and not as "status 404", and Ok
        // downloads again.
        Server.Reply("gone", status: 404);
        Server.Reply("the battle");
        Door.GetBattleLogData($"{Server.Address}/battle", m_log.Add, _ => m_log.Add("failed"));
        Until(() => Dialog == "unknown error");
        Assert.True(OffersRetry);
        Press("Ok");
        Until(() => m_log.Count == 2);
        Assert.Equal(["failed", "the battle"], m_log);
        Assert.All(Server.Requests, static request => Assert.False(request.Headers.ContainsKey("x-qz-token")));
        Assert.False(IsCovered);
    }

    static string Changes(string list, string record) =>
        $$""" "sync":{"{{list}}":[{"scope":"{{Own}}","data":[{{record}}]}]} """.Trim();
    static string Wallet(int gold) => $$"""{"category":"point","name":"gold","val":{{gold}}}""";
}
