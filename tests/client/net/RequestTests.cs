/*
 * Checks what the client sends to the server. For each row of a table, a theory runs the operation
 * against the scripted server, waits until the request has arrived, and compares its path and
 * decrypted body with the expected text. Two further tests cover the log report about a request
 * and the texts that a deck is turned into, the latter without a request. Door, Server and
 * LastBody come from the base class, whose constructor has already logged the player in.
 */
using kvo.api;
using R3;

namespace kvo.client.tests.net;

/// <summary>The arguments of all operations in the form that the server receives.</summary>
public sealed class RequestTests : ScriptedTest
{
    /// <summary>
    /// Category and name become "wallet.point.gold" in the expected request. The amount 9 does not
    /// appear there, as "val" comes from the count given to Fed.
    /// </summary>
    static readonly cWalletData Gold = new(new cWalletTemplate { category = "point", name = "gold" }, 9);

    /// <summary>
    /// Each key is the path, a space and the exact JSON, so the order of properties counts. Places
    /// are counted from 0 in the call and from 1 in the request: slot 2 is sent as 3, or as the
    /// letter "C" for gear. A first range of 0 sends no range at all, even if the second is 2.
    /// </summary>
    public static TheoryData<string, Action<ServerAccessManager>> Operations => new()
    {
        {
            """quest/record/list {"range_names":[],"per_view":100}""",
            static door => door.GetQuests(0, 2, 100, null, null)
        },
        {
            """quest/record/list {"range_names":["4"],"per_view":100}""",
            static door => door.GetQuests(4, 0, 100, null, null)
        },
        {
            """quest/record/list {"range_names":["4","2"],"per_view":100}""",
            static door => door.GetQuests(4, 2, 100, null, null)
        },
        {
            """quest/start {"quest_id":7,"statement":{"use_deck":{"section":"unit_deck","no":2}"""
                + ""","rental_unit":null,"t_menus":[]}}""",
            static door => door.StartQuest(7, 2, null, null, null)
        },
        {
            """unit/exskill/equip {"instance_id":5,"slot_no":3,"mode":"rental"}""",
            static door => door.EquipRentalUnitExSkill(5, 2, null, null)
        },
        {
            """unit/skill/attach {"instance_id":5,"slot_no":1,"skill_id":"skill.attachable.41"}""",
            static door => door.AttachSubSkill(5, 0, 41, null, null)
        },
        {
            """unit/gear/equip {"instance_id":5,"equip":[{"slot":"C","id":11}]}""",
            static door => door.SetEquipment(5, 2, 11, null, null)
        },
        {
            """unit/enhancement {"instance_id":57,"materials":[{"rid":"wallet.point.gold","val":3},"""
                + """{"rid":"wallet.point.gold","val":2}]}""",
            static door => door.ReinforceUnit(57, [Fed(3), Fed(2)], null, null)
        },
        {
            """social/rental_units/update {"rental_units":{"s1":101,"s2":202,"s3":303}}""",
            static door => door.UpdateLendUnits([101, 202, 303], null, null)
        },
        {
            """player/restore/stamina/coin {"num":2}""",
            static door => door.RestoreStamina(Potion("paid_coin"), 2, null, null)
        },
        {
            """player/restore/stamina/item {"name":"half","num":2}""",
            static door => door.RestoreStamina(Potion("half"), 2, null, null)
        },
        {
            """limit/list/seq_start {"range_names":["gacha"],"per_view":100}""",
            static door => door.GetGachaState(null, 100, null, null)
        },
        {
            """gacha/lootbox/open {"source":"inbox","resource_id":"a","message_no":4}""",
            static door => door.OpenLootBox(OpenLootBoxRequest.EnumSource.inbox, "a", 4, null, null)
        },
        {
            """story/read {"story_category":4,"story_id":101,"id":7}""",
            static door => door.ReadStory(kvo.database.eStoryCategory.Unit, "0101", 7, null, null)
        },
    };

    [Theory, MemberData(nameof(Operations))]
    public void An_operation_sends_its_arguments(string request, Action<ServerAccessManager> operation)
    {
        // The reply has to be queued before the operation starts, since the server takes one from
        // its queue for each request. Its content does not matter here.
        Server.Reply("{}", status: 400);
        operation(Door);
        Until(() => Server.Requests.Count == 1);
        Assert.Equal(request, $"{Server.Requests[0].Path.Replace("/api/", "")} {LastBody}");
    }

    [Fact]
    public void Reports_about_requests_contain_no_data_about_the_player()
    {
        var reports = new List<LogEvent>();
        using var listening = Door.Events.Subscribe(reports.Add);
        // This body has 21 characters, which is the size that the report has to name.
        Server.Reply("""{"status":{"code":0}}""", status: 400);
        Door.GetWallets(null, null);
        Until(() => reports.Count > 0);
        Assert.Equal(LogEventType.ServerVerbose, reports[0].Type);
        // The pattern is anchored at both ends, so any further text in the message, such as a
        // token or a player code, would fail the test.
        Assert.Matches(@"^wallet/all  400  [\d,]+ ms  21 bytes$", reports[0].Message);
    }

    [Fact]
    public void Empty_places_of_a_deck_are_not_sent()
    {
        var deck = new DeckData(3);
        deck.SetSlots([0, 15, 0, 27]);
        // The units at indexes 1 and 3 are sent as 0 and 1: filled places are numbered without
        // gaps.
        Assert.Equal(["0:15", "1:27"], ServerAccessManager.SlotTexts(deck));
        deck.SetBom(3);
        Assert.Equal(["0:15", "1:27", "B0:3"], ServerAccessManager.SlotTexts(deck));
    }

    static UnitCommonDataManager.MaterialData Fed(long count) => new(new cIconKeysDataWallet(default, Gold), count);
    /// <summary>
    /// The name chooses the request: "paid_coin" goes to the coin path without a name, "half" to
    /// the item path with it.
    /// </summary>
    static cWalletData Potion(string name) => new(new cWalletTemplate { category = "potion", name = name }, 1);
}
