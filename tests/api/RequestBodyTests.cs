/*
 * Checks the JSON of requests before it is protected. Bodies lists a path, the JSON that
 * KvoSerializer writes for a request and the JSON expected, and the theory compares the two and
 * reads the body back with the type that Operations has for the path. The other tests use the
 * request for gacha/draw to show what reading tolerates, which properties come from the class
 * instead of the JSON, and how an abstract request behaves.
 */
using System.Text;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api.tests;

/// <summary>
/// A new row needs a path that Operations.Requests knows, since the theory looks up the type by it.
/// Expected texts of several lines must drop their line breaks with ReplaceLineEndings, or the
/// theory turns each into the characters \n and the comparison fails. The bodies are written while
/// the table is built, so a request that can't be written spoils the table and not just its own
/// row.
/// </summary>
public class RequestBodyTests
{
    /// <summary>Bodies before their protection, with their addresses.</summary>
    public static TheoryData<string, string, string> Bodies => new()
    {
        {
            "appenv/ep-conf", Body(new KvoAppEndpointConfigRequest("play_store", "1.0.0")),
            """{"provider":"play_store","cvr":"1.0.0"}"""
        },
        {
            "asset_bundle/version", Body(new KvoAssetBundleVersionRequest("1.0.0", "play_store")),
            """{"cvr":"1.0.0","provider":"play_store"}"""
        },
        {
            "maintenance/check", Body(new KvoCheckMaintenanceRequest("play_store", "", "")),
            """{"provider":"play_store","id":"","psw":""}"""
        },
        { "auth/handshake", Body(new KvoHandshakeRequest(1700000000)), """{"tms":1700000000}""" },
        {
            "auth/login/credential",
            Body(new KvoLoginByClientCredentialRequest("play_store", "A", "B", "cl.play_store.app.n",
                "1.0.0", "12", "T")),
            """
            {"provider":"play_store","id":"A","psw":"B",
            "cv":"cl.play_store.app.n","cvr":"1.0.0","ab":"12","token":"T"}
            """.ReplaceLineEndings("")
        },
        { "player/init", Body(new KvoInitPlayerRequest(0)), """{"_z0":0}""" },
        {
            "player/get", Body(new KvoGetPlayerRequest(["stamina", "composition", "experience"])),
            """{"player_module_ids":["stamina","composition","experience"]}"""
        },
        {
            "prefs/list", Body(new KvoGetPrefsListRequest("player", "@me", ["home_favorite", "game_option"])),
            """{"owner_domain":"player","owner_id":"@me","prefs_names":["home_favorite","game_option"]}"""
        },
        {
            "prefs/set", Body(new KvoSetPrefsRequest("player", "@me", "home_favorite", """{"fav_unit_card":7}""")),
            """
            {"owner_domain":"player","owner_id":"@me",
            "prefs_name":"home_favorite","payload":"{\"fav_unit_card\":7}"}
            """.ReplaceLineEndings("")
        },
        {
            "limit/list/seq_start", Body(new KvoGetLimitCounterListSeqStartRequest(["shop"], 100)),
            """{"range_names":["shop"],"per_view":100}"""
        },
        {
            "limit/list/seq_continue", Body(new KvoGetLimitCounterListSeqContinueRequest(null)),
            """{"sequence_token":null}"""
        },
        {
            "quest/record/list", Body(new KvoGetQuestRecordListSeqStartRequest([], 100)),
            """{"range_names":[],"per_view":100}"""
        },
        {
            "quest/start", Body(new KvoStartQuestRequest(5, new(new("unit_deck", 2), null, []))),
            """
            {"quest_id":5,
            "statement":{"use_deck":{"section":"unit_deck","no":2},"rental_unit":null,"t_menus":[]}}
            """.ReplaceLineEndings("")
        },
        {
            "quest/end", Body(new KvoEndQuestRequest("T", "COMPLETE", new(3, 0, [0, 2]))),
            """{"txid":"T","result":"COMPLETE","statement":{"rating":3,"ec_score":0,"loot_list":[0,2]}}"""
        },
        {
            "quest/cycle_exec", Body(new KvoCycleExecQuestRequest(5, 3, new(new("unit_deck", 2)))),
            """{"quest_id":5,"num_of_exec":3,"statement":{"use_deck":{"section":"unit_deck","no":2}}}"""
        },
        {
            "battle_log/put", Body(new KvoPutBattleLogRequest(5, "", 0, -1, -1, "{\"名\":\"\n\"}")),
            """{"quest_id":5,"result":"","rating":0,"defeat":-1,"defeat_max":-1,"log_data":"{\"名\":\"\n\"}"}"""
        },
        { "bingo/open", Body(new KvoOpenBingoRequest(7, 15)), """{"bingo_id":7,"target_index":15}""" },
        {
            "bingo/line/receive", Body(new KvoReceiveLineRewardRequest(7, "Slash", 0)),
            """{"bingo_id":7,"line_type":"Slash","index":0}"""
        },
        {
            "composition/update",
            Body(new KvoUpdateCompositionRequest(new("unit_deck", 3, "A", ["0:101", "1:205", "B0:37"]))),
            """{"composition":{"section":"unit_deck","no":3,"label":"A","slots":["0:101","1:205","B0:37"]}}"""
        },
        {
            "unit/protection", Body(new KvoProtectUnitRequest([31], [])),
            """{"protect_instance_ids":[31],"unprotect_instance_ids":[]}"""
        },
        {
            "unit/enhancement",
            Body(new KvoEnhanceUnitRequest(57, [new("wallet.unit_exp.s", 3), new("wallet.unit_exp.l", 2)])),
            """
            {"instance_id":57,
            "materials":[{"rid":"wallet.unit_exp.s","val":3},{"rid":"wallet.unit_exp.l","val":2}]}
            """.ReplaceLineEndings("")
        },
        {
            "unit/gear/equip", Body(new KvoEquipGearRequest(40, [new("C", 31)])),
            """{"instance_id":40,"equip":[{"slot":"C","id":31}]}"""
        },
        { "unit/gear/equip", Body(new KvoEquipGearRequest(40, [null!])), """{"instance_id":40,"equip":[null]}""" },
        {
            "unit/exskill/equip", Body(new KvoEquipExSkillRequest(7, 3, "rental")),
            """{"instance_id":7,"slot_no":3,"mode":"rental"}"""
        },
        { "unit/awakening", Body(new KvoAwakeningUnitRequest(7, [12, 15])), """{"instance_id":7,"skills":[12,15]}""" },
        {
            "social/rental_units/update", Body(new KvoUpdateSocialRentalUnitsRequest(new(101, 202, 303))),
            """{"rental_units":{"s1":101,"s2":202,"s3":303}}"""
        },
        {
            "gacha/probabilities", Body(new KvoGetGachaProbabilitiesRequest("a", true, false)),
            """{"gacha_id":"a","needs_rarity_table":true,"needs_alt_table":false}"""
        },
        {
            "inbox/list/seq_start", Body(new KvoGetInboxListSeqStartRequest("main", 20, 1)),
            """{"inbox_name":"main","per_view":20,"order":1}"""
        },
        {
            "inbox_archive/list/seq_start", Body(new KvoGetInboxArchiveListSeqStartRequest("history", 0, 20, 1)),
            """{"inbox_name":"history","log_filter":0,"per_view":20,"order":1}"""
        },
        { "news/list", Body(new KvoGetNewsListRequest(5, null)), """{"per_view":5,"news_version":null}""" },
    };

    /// <summary>
    /// Nothing is left out of a body: null, empty lists and empty texts are written with their
    /// keys, and a null inside a list stays, as the second row of unit/gear/equip shows.
    /// </summary>
    [Theory, MemberData(nameof(Bodies))]
    public void A_request_is_written_with_all_its_keys_in_order(string path, string body, string expected)
    {
        // JSON allows no bare line break inside a text, so one in the expected text is compared as
        // the two characters \n. In the row of battle_log/put the log has a real line break, which
        // the body must show escaped, while 名 stays as it is.
        Assert.Equal(expected.Replace("\n", "\\n"), body);

        // The body must also be readable as the type found by its path, and that type must name
        // the same path; the values read are not compared.
        var read = (RequestBasic)KvoSerializer.Deserialize(Operations.Requests[path], Encoding.UTF8.GetBytes(body))!;
        Assert.Equal(path, read.API);
    }

    [Fact]
    public void The_server_ignores_unknown_keys_of_a_request()
    {
        // The keys come in another order than they are written in, x is skipped with all it
        // contains, and of the two values of gacha_id the last one counts.
        var draw = KvoSerializer.Deserialize<KvoDrawGachaRequest>(
            """{"exec_num":3,"x":{"a":[1]},"gacha_id":"a","gacha_id":"b"}""")!;

        Assert.Equal(("b", 3), (draw.gacha_id, draw.exec_num));
        // None of these four is in the JSON; the class itself sets them. The 2 is the protocol
        // that the word aes gives.
        Assert.Equal(("gacha/draw", "Post", 2, true),
            (draw.API, draw.Method, draw.CryptoProtocol, draw.IsRequiredAuthToken));
        // The statuses are compared in their order, too.
        Assert.Equal([200, 400, 404, 422, 503], draw.ResponseTypes.Keys);
        Assert.Equal(typeof(DrawGachaResponse422), draw.ResponseTypes[422]);
        // These belong to the exchange with the server and not to the body, so reading leaves them
        // at zero and null.
        Assert.Equal((0L, null, 0), (draw.HttpStatusCode, draw.Response, draw.Timeout));
    }

    [Fact]
    public void An_abstract_request_can_be_written_but_not_read()
    {
        // The declared type matters: Body takes its type argument from the variable, so the record
        // is written as a DrawGachaRequest. With var it would be a KvoDrawGachaRequest, and the
        // abstract type would go untested.
        DrawGachaRequest request = new KvoDrawGachaRequest("a", 1);

        Assert.Equal("""{"gacha_id":"a","exec_num":1}""", Body(request));
        // The word null needs no instance, so it is accepted even for a type that can't be made.
        Assert.Null(KvoSerializer.Deserialize<DrawGachaRequest>("null"));
        // An object would need an instance. The refusal is an InvalidOperationException and no
        // JsonException, because the fault lies in the type asked for and not in the text.
        var refusal = Assert.Throws<InvalidOperationException>(
            () => KvoSerializer.Deserialize<DrawGachaRequest>("{}"));
        Assert.Equal("this formatter only writes.", refusal.Message);
    }

    /// <summary>
    /// T is passed on to Serialize, so the type known at the call decides how the request is
    /// written, not the type of the object.
    /// </summary>
    static string Body<T>(T request) where T : RequestBasic =>
        Encoding.UTF8.GetString(KvoSerializer.Serialize(request));
}
