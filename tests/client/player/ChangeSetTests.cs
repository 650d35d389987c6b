/*
 * Feeds the changes of a server reply through ChangeSet and checks what arrives in the player,
 * wallet, equipment, ability and quest data. Apply takes JSON text, parses it and runs Fill, Split
 * and Apply in this order. The constructor subscribes listeners that write into one list, from
 * which the tests read the order of the notifications. The tests cover a full reply applied twice,
 * the reset before another login, and a reply with invalid entries.
 */
using System.Text;
using kvo.api;
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.player;

/// <summary>The changes of a reply reach all parts of the player's state at once, in a fixed order.</summary>
public sealed class ChangeSetTests : PlayerTest
{
    /// <summary>
    /// Collects one text for each notification, in the order of the calls. A test that compares the
    /// whole list has to clear it first.
    /// </summary>
    readonly List<string> m_heard = [];

    public ChangeSetTests() : base(
    [
        .. Tables, Unit(Card(1)), Bom(Card(8)),
        Ranks(0, 100),
        Table(MasterDataTables.FILE_NAME_WALLET_TEMPLATE,
            new cWalletTemplateTable { table = [new() { category = "point", name = "gold" }] }),
        Table(MasterDataTables.FILE_NAME_ITEM_TEMPLATE,
            new cItemTemplateTable
            {
                table = [new() { item_id = "item.equip_shard" }, new() { item_id = "item.unit_skin.1_2" }],
            }),
    ])
    {
        // The code "ABC" decides which changes count as the player's own, namely those with the
        // scope "player@ABC". The nickname is set here because the replies below do not contain
        // one.
        Player.SetMetaData(new UserMetaData("ABC") { Nickname = "はる" });
        foreach (var param in Enum.GetValues<UserData.Param>())
            Player.SubScribe(_ => m_heard.Add($"{param}"), Screen, param);
        cWalletManager.Instance.SubScribe(changed => m_heard.Add($"wallet {changed.Count}"), Screen);
        Player.UpdateMissionHook = _ => m_heard.Add("missions");
        Player.UpdateStoryStateHook = _ => m_heard.Add("stories");
    }

    [Fact]
    public void All_changes_of_a_reply_are_applied_and_repeating_them_changes_nothing()
    {
        // The second round starts with an empty list but the same state. It has to give the same
        // notifications and values, which shows that a "val" replaces the old amount: 4 shards
        // stay 4 and do not become 8.
        for (int i = 0; i < 2; i++)
        {
            m_heard.Clear();
            Apply("""
                "story_record":[{"scope":"player@ABC","data":[{"id":"story.2.1001.7","is_already_read":true}]}],
                "limit":[{"scope":"player@ABC","data":[{"id":"shop.7","times":3}]}],
                "period":[{"scope":"player@ABC","data":[{"id":"sales.7","period":{"start_at":1,"end_at":2}}]}],
                "composition":[{"scope":"player@ABC","data":[{"no":1,"label":"赤","slots":["0:5","B0:9"]}]}],
                "item":[{"scope":"player@ABC","data":[
                  {"id":"item.equip_shard","val":4},{"id":"item.equip.77","val":2},
                  {"id":"item.unit_skin.1_2","val":1},{"id":"skill.attachable.15","val":6}]}],
                "wallet":[{"scope":"player@ABC","data":[{"category":"point","name":"gold","val":120}]}],
                "bom":[{"scope":"player@ABC","data":[{"instance_id":9,"card_id":8}]}],
                "unit":[{"scope":"player@ABC","data":[{"instance_id":5,"card_id":1}]},
                  {"scope":"player@XYZ","data":[{"instance_id":6,"card_id":1}]}],
                "module_prop":[{"scope":"player@ABC","data":{
                  "stamina":[{"amount":12,"capacity":20,"max_capacity":99,"recover_interval":300}],
                  "experience":[{"exp":150}]}}],
                "player":[{"scope":"player@ABC","data":[{"player_code":"ABC","tutorial":40}]}]
                """);

            // The reply names the stories first and the modules near its end, yet stamina is heard
            // first and the stories last. The order therefore comes from ChangeSet and not from
            // the reply.
            Assert.Equal(["Stamina", "Exp", "Level", "MaxStamina", "wallet 1", "SalesUpdate", "SalesUpdate",
                "missions", "stories"], m_heard);
            // With ranks beginning at 0 and 100, an experience of 150 is level 2. The nickname
            // survives although the player entry in the reply lacks it.
            Assert.Equal((2, 12, 40, "はる"),
                (Player.Level, Player.Stamina, Player.MetaData!.TutorialProgress, Player.MetaData.Nickname));
            // Unit 6 has the scope of another player, XYZ, and is left out.
            Assert.Equal([5], Player.GetAllUnitInvIds());
            // The id "item.unit_skin.1_2" is read as skin 2 of card 1.
            Assert.Equal([2], Player.GetSkin(1)!.HaveSkinIds);
            Assert.Equal(9, Player.GetPossBomFromCardId(8)!.InvId);
            // The id decides where an entry of the item list ends up: the shard is counted by the
            // wallet manager, "item.equip.77" by the equipment, and "skill.attachable.15" as
            // number 15 by the abilities.
            Assert.Equal((120, 4, 2, 6),
                (cWalletManager.Instance.GetValue("point", "gold"),
                cWalletManager.Instance.GetValue("item.equip_shard"),
                EquipmentManager.Instance.GetPossessCount("item.equip.77"),
                AbilityDataBase.Instance.GetPossessCount(15)));
            // "B0:9" in composition 1 puts bom 9 into deck 1, and "shop.7" becomes the purchase
            // count of shop entry 7.
            Assert.Equal((true, 3),
                (Player.IsFormationSetted(9, isBom: true, deckId: 1), Player.ShopState.GetPurchasedCount(7)));
        }
    }

    [Fact]
    public void The_next_login_begins_with_an_empty_state()
    {
        Apply("""
            "quest_record":[{"scope":"player@ABC","data":[{"quest_id":1,"wins":1}]}],
            "wallet":[{"scope":"player@ABC","data":[{"category":"point","name":"gold","val":120}]}],
            "item":[{"scope":"player@ABC","data":[
              {"id":"item.equip_shard","val":4},{"id":"item.equip.77","val":2},{"id":"skill.attachable.15","val":6}]}]
            """);
        // Makes sure that there is something to lose, as the checks for an empty state below would
        // otherwise pass without proving anything.
        Assert.True(QuestDataBase.Instance.GetRecord(1)!.wins == 1
            && EquipmentManager.Instance.IsExistEquipment("item.equip.77"));

        Player.Clear();
        // The same steps as before a first login, so the tables are ready again and unknown
        // amounts read as 0.
        InitTables();
        Assert.Null(QuestDataBase.Instance.GetRecord(1));
        Assert.Equal((0, 0, 0, 0),
            (cWalletManager.Instance.GetValue("point", "gold"), cWalletManager.Instance.GetValue("item.equip_shard"),
            EquipmentManager.Instance.GetPossessCount("item.equip.77"), AbilityDataBase.Instance.GetPossessCount(15)));
    }

    [Fact]
    public void Invalid_changes_are_reported_and_all_others_applied()
    {
        // Most lists mix broken entries with a good one: ids that are missing, too short or not
        // numeric, a period without its times, a slot text without a number, and scopes that name
        // no player. The checks below look for the good ones.
        Apply("""
            "story_record":[{"scope":"player@ABC","data":[
              {"id":"story"},{"id":"story.two.x.y"},{"id":"story.2.1001.7","is_already_read":true}]}],
            "limit":[{"scope":"player@ABC","data":[{"id":"shop.x","times":1},{"times":1},{"id":"shop.7","times":3}]}],
            "period":[{"scope":"player@ABC","data":[{"id":"sales.7"}]}],
            "composition":[{"scope":"player@ABC","data":[{"no":1,"slots":["nobody","0:5"]}]}],
            "item":[{"scope":"player@ABC","data":[
              {"val":4},{"id":"skill.attachable.x","val":6},{"id":"item.equip_shard","val":4}]}],
            "wallet":[{"scope":"player@ABC","data":[{"val":1},{"category":"point","name":"gold","val":120}]}],
            "unit":[{"scope":"nobody","data":[{"instance_id":6}]},{"data":[{"instance_id":7}]},
              {"scope":"player@ABC","data":[{"instance_id":5,"card_id":1,"primary_exskill":9}]}],
            "module_prop":[{"scope":"player@ABC"},{"scope":"player@ABC","data":{
              "stamina":[{"amount":12,"latest_recovered_at":253402300798,"recover_interval":300}]}}]
            """);

        Assert.Equal([5], Player.GetAllUnitInvIds());
        Assert.Equal((12, 3), (Player.Stamina, Player.ShopState.GetPurchasedCount(7)));
        Assert.Equal((120, 4),
            (cWalletManager.Instance.GetValue("point", "gold"), cWalletManager.Instance.GetValue("item.equip_shard")));
        // "nobody" in the same list of slots did not keep "0:5" from being read.
        Assert.True(Player.IsFormationSetted(5, isBom: false, deckId: 1));
        // The stories are notified last, so hearing them shows that no broken entry stopped the
        // run.
        Assert.Contains("stories", m_heard);
        Assert.NotEmpty(Complaints);
    }

    /// <summary>
    /// Takes the inside of a JSON object, as the outer braces are added here.
    /// </summary>
    static void Apply(string changes)
    {
        var data = new ResponseDataBase();
        ChangeSet.Fill(data, KvoSerializer.Deserialize<SyncData>(Encoding.UTF8.GetBytes("{" + changes + "}"))!);
        ChangeSet.Split(data);
        ChangeSet.Apply(data, new ResponseDataSynchronizer());
    }
}
