/*
 * Checks how cWalletManager keeps currencies and items, and how rewards, presents and icons are
 * derived from resource ids. The tests put amounts in through UpdateWalletData or UpdateItemData,
 * mostly by way of Receive, and then ask the manager or the player. The template tables given to
 * PlayerTest decide what is known, when it expires and how much of it can be held, so the limits
 * in the tests are sums over those val_cap values. Tests about room also set the player's stamina
 * and rank, because these have limits outside the wallet tables.
 */
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.player;

/// <summary>
/// No row exists for the ticket "new", for "item.what" or for unit 77. Tests use these as unknown
/// ids, so adding such rows would change their results.
/// </summary>
public sealed class WalletTests() : PlayerTest(
[
    .. Tables, Unit(Card(1)), Bom(Card(8)),
    Ranks(0),
    Table(MasterDataTables.FILE_NAME_WALLET_TEMPLATE, new cWalletTemplateTable
    {
        table =
        [
            new() { category = "point", name = "gold", wallet_name = "ゴールド", val_cap = 99 },
            new() { category = "point", name = "stone", wallet_name = "石" },
            new() { category = "point", name = "free_coin", val_cap = 500 },
            new() { category = "point", name = "paid_coin", val_cap = 900 },
            new() { category = "ticket", name = "old", expire_at = "2023-01-01 00:00:00" },
            new() { category = "ticket", name = "odd", expire_at = "" },
            new() { category = "instant", name = "stamina" },
            new() { category = "instant", name = "pexp" },
            new() { category = "potion", name = "half", potion_eff_type = "P", potion_eff_val = 50 },
            new() { category = "potion", name = "drop", potion_eff_val = 30 },
        ],
    }),
    Table(MasterDataTables.FILE_NAME_ITEM_TEMPLATE, new cItemTemplateTable
    {
        table = [new() { item_id = "item.equip_shard", display_name = "欠片", val_cap = 10 },
            new() { item_id = "item.exskill_key.1-2" }, new() { item_id = "item.unit_skin.1_2" }],
    }),
    Table(MasterDataTables.FILE_NAME_EQUIPMENT_FILE,
        new cEquipmentTable { table = [new() { id = 1203, item_id = "item.equip.1203", name = "剣", val_cap = 3 }] }),
    Table(MasterDataTables.FILE_NAME_ABILITY_ATTACH_DATA,
        new cAttachAbilityDataTable { table = [new() { id = 15, name = "力 I", rarity = 1 }] }),
])
{
    static cWalletManager Wallets => cWalletManager.Instance;

    // The currency "stone" has an amount of its own, but its value is the sum of free_coin and
    // paid_coin. GetValue returns that sum, GetPossessCount the own amount.
    [Fact]
    public void Free_and_paid_stones_are_shown_as_one_currency()
    {
        var heard = new List<string>();
        // The listener gets the changed entries as a batch. An update of either coin also reports
        // "stone", so that a screen showing the sum hears about it.
        Wallets.SubScribe(
            changed => heard.AddRange(changed.Select(static entry => $"{entry.Name} {entry.Value}")), Screen);
        Receive("free_coin", 100, "paid_coin", 50);

        // "stone" appears after each of the two coins and carries its own amount of 0, not the sum
        // of 150. A listener has to ask GetValue for the number to show.
        Assert.Equal(["free_coin 100", "stone 0", "paid_coin 50", "stone 0"], heard);
        // The limit of 900 is that of paid_coin. It is not the sum of both limits, which would be
        // 1400.
        Assert.Equal((150, 0, 900),
            (Wallets.GetValue("point", "stone"), Wallets.GetPossessCount("point", "stone"),
            Wallets.GetMaxValue("point", "stone")));
        Assert.Equal(150, Wallets.CreateIconData("wallet.point.stone")!.GetPossNum());

        heard.Clear();
        Receive("free_coin", 90, "stone", 5);
        // The update names "stone" itself, so no extra entry is added after free_coin.
        Assert.Equal(["free_coin 90", "stone 5"], heard);
    }

    // A price in "stone" yields a part for both coins, even for the one that is not touched: 30
    // leaves paid_coin at 50 of 50. At 120 the free 100 go first and 20 are taken from the paid
    // 50. At 160 both end at 0, not below, so the missing 10 can't be seen in the parts. Other
    // currencies, paid_coin included, pay for themselves.
    [Theory]
    [InlineData("stone", 30, "free_coin 100 70, paid_coin 50 50")]
    [InlineData("stone", 120, "free_coin 100 0, paid_coin 50 30")]
    [InlineData("stone", 160, "free_coin 100 0, paid_coin 50 0")]
    [InlineData("paid_coin", 20, "paid_coin 50 30")]
    [InlineData("gold", 2, "gold 5 3")]
    public void Free_stones_are_spent_before_paid_ones(string currency, long price, string expected)
    {
        Receive("free_coin", 100, "paid_coin", 50);
        // A second update leaves currencies that it doesn't name as they were, so the coins are
        // still there.
        Receive("gold", 5);
        Assert.Equal(expected, string.Join(", ", Wallets.SplitPrice("point", currency, price)
            .Select(static part => $"{part.Name} {part.Held} {part.Left}")));
    }

    [Fact]
    public void Expired_and_unknown_currencies_do_not_count()
    {
        // "old" ended in 2023 and "new" has no template row.
        Wallets.UpdateWalletData([new PlayerWallet("wallet.ticket.old", 3), new PlayerWallet("wallet.ticket.odd", 4),
            new PlayerWallet("wallet.ticket.new", 5), new PlayerWallet("", 6)]);

        // An expired amount is kept and merely hidden: ignoreExpireAt brings it back.
        Assert.Equal((0, 3),
            (Wallets.GetValue("ticket", "old"), Wallets.GetValue("ticket", "old", ignoreExpireAt: true)));
        Assert.Equal((0, 4),
            (Wallets.GetValue("ticket", "odd"), Wallets.GetValue("ticket", "odd", ignoreExpireAt: true)));
        // The keys include the expired ticket but not the one without a template.
        Assert.Equal(["old", "odd"], Wallets.GetPossessKeys("ticket"));
        // The icons leave out the expired ticket yet contain "odd", although GetValue counts it as
        // 0.
        Assert.Equal(["Icon/Wallet/ticket_odd"], Wallets.GetPossessWalletData().Select(static icon => icon.IconPath));
        // A ticket without a template has a negative remaining time, whereas "odd" never runs out
        // by this measure.
        Assert.Equal((-3661, TimeSpan.MaxValue),
            (Wallets.GetRemainTime("ticket", "new").TotalSeconds, Wallets.GetRemainTime("ticket", "odd")));
    }

    [Fact]
    public void Items_keep_their_order_and_unknown_ones_are_reported()
    {
        Wallets.UpdateItemData([new PlayerItem("item.unit_skin.1_2", 1), new PlayerItem("item.what", 1),
            new PlayerItem("item.equip_shard", 4)]);
        // An item that falls to 0 stays in the list at its old place instead of being removed.
        Wallets.UpdateItemData([new PlayerItem("item.unit_skin.1_2", 0)]);

        Assert.Equal(["item.unit_skin.1_2 0", "item.equip_shard 4"],
            Wallets.Items.Select(static item => $"{item.Id} {item.Value}"));
        // The unknown item is left out and reported, and the items after it in the same update are
        // still taken.
        Assert.Equal(["Item Data is not found. rid = item.what"], Complaints);
    }

    // The form depends on the category: an item's name is already its id, a point gets its
    // category in front, and an equipment number becomes the item id of its row. Without a name
    // the category stands alone, with no dot after it.
    [Theory]
    [InlineData("point", "gold", "point.gold")]
    [InlineData("item", "item.equip_shard", "item.equip_shard")]
    [InlineData("equip", "1203", "item.equip.1203")]
    [InlineData("wallet", "x", "wallet.wallet.x")]
    [InlineData("unit", "", "unit")]
    public void A_reward_has_a_resource_id(string category, string name, string rid) =>
        Assert.Equal(rid, new cReward(category, name, 1).GetRid());

    // The server writes "wallet.point.gold" where GetRid gives "point.gold", so the two ids can't
    // simply be compared as text. The category still has to match, as a ticket named gold is not
    // the point. The amounts, 1 here and 5 there, play no part.
    [Theory]
    [InlineData("point", "gold", "wallet.point.gold", true)]
    [InlineData("point", "gold", "wallet.ticket.gold", false)]
    [InlineData("attachable", "15", "skill.attachable.15", true)]
    [InlineData("equip", "1203", "item.equip.1203", true)]
    [InlineData("unit", "1", "unit.1", true)]
    public void A_reward_is_recognised_by_the_servers_resource_id(
        string category, string name, string rid, bool isSame) =>
        Assert.Equal(isSame, new cReward(category, name, 1).IsSame(new ItemData(rid, 5)));

    // The last column is the id that CreateRid makes from the icon. It can differ from the one
    // that went in: "skill.attachable.15" comes back as "attachable.15", and "shop.pass" has an
    // icon but no id. Units, equipment and abilities without a row give no icon at all, while an
    // unknown ticket still gets a path and a blank name.
    [Theory]
    [InlineData("wallet.point.gold", "ゴールド", "Icon/Wallet/point_gold", "wallet.point.gold")]
    [InlineData("wallet.ticket.new", "", "Icon/Wallet/ticket_new", "wallet.ticket.new")]
    [InlineData("skill.attachable.15", "力 I", "Icon/Attachable/sub_skill_C1", "attachable.15")]
    [InlineData("item.equip_shard", "欠片", "Icon/Wallet/item_equip_shard", "item.equip_shard")]
    [InlineData("item.equip.1203", "剣", "Icon/Equipment/eq_1203", "item.equip.1203")]
    [InlineData("item.exskill_key.1-2", "", "Icon/Wallet/ex_skill_key", "item.exskill_key.1-2")]
    [InlineData("item.unit_skin.1_2", "", "Character/ch_0001/icon_0001_0/icon_0001_0_s.png", "item.unit_skin.1_2")]
    [InlineData("unit.1", "【small】No. 1", "Character/ch_0001/icon_0001_0/icon_0001_0_s.png", "unit.1")]
    [InlineData("shop.pass", "shop_pass", "Icon/Shop/shop_pass", "")]
    [InlineData("unit.77", null, null, "")]
    [InlineData("item.equip.77", null, null, "")]
    [InlineData("skill.attachable.x", null, null, "")]
    public void Every_resource_id_has_an_icon(string rid, string? name, string? path, string back)
    {
        var icon = Wallets.CreateIconData(rid);
        Assert.Equal((name, path, back), (icon?.IconName, icon?.IconPath, cWalletManager.CreateRid(icon)));
    }

    // With potion_eff_type "P" the value is a percentage of the highest stamina: half of 135 is
    // 67.5, cut to 67. Otherwise it is a fixed amount, whatever the maximum.
    [Theory]
    [InlineData("half", 67, "50%")]
    [InlineData("drop", 30, "30")]
    public void A_potion_restores_stamina(string name, int value, string text)
    {
        // The percentage is taken from this maximum, so it must be set before the value is read.
        Player.StaminaMax = 135;
        var potion = (cIconKeysDataWallet)Wallets.CreateIconData("potion", name)!;
        Assert.Equal((value, text), (potion.EfficacyValue, potion.GetPositionEffText()));
    }

    // A present fits if the amount held plus the new one does not exceed the limit; reaching it
    // exactly is allowed. Gold has 95 of 99, so 4 fit and 5 don't. Shards have 2 of 10, and of the
    // sword 4 are refused though none is held, as its limit is 3.
    [Theory]
    [InlineData("wallet.point.gold", 4, true)]
    [InlineData("wallet.point.gold", 5, false)]
    [InlineData("wallet.instant.stamina", 99, true)]
    [InlineData("wallet.instant.stamina", 100, false)]
    [InlineData("wallet.instant.pexp", 5, false)]       // at the highest level
    [InlineData("item.equip_shard", 8, true)]
    [InlineData("item.equip_shard", 9, false)]
    [InlineData("item.equip.1203", 4, false)]
    [InlineData("unit.1", 999, true)]
    public void Presents_can_be_received_while_there_is_room(string rid, int count, bool fits)
    {
        Receive("gold", 95);
        Wallets.UpdateItemData([new PlayerItem("item.equip_shard", 2)]);
        // The limit for presents is max_capacity, not capacity: 900 is far above 20, and there is
        // still room for 99.
        Player.SetStaminaData(
            new StaminaModule { stamina = 900, capacity = 20, max_capacity = 999, recover_interval_sec = 60 });
        Player.SetExpData(new ExpModule { level = 30, level_cap = 30 });

        Assert.Equal(fits,
            Player.CanReceivePresent(new PresentItem { reward = new SelectCountData { rid = rid, count = count } }));
    }

    // Missions are taken in the given order, and each one accepted uses up room. Of 99, the first
    // takes 60 and leaves 39; the second doesn't fit and is skipped without ending the search; the
    // third needs nothing, and the fourth fills the remaining 39 exactly.
    [Fact]
    public void Rewards_of_missions_are_received_together_as_long_as_there_is_room()
    {
        Player.SetStaminaData(
            new StaminaModule { stamina = 900, capacity = 20, max_capacity = 999, recover_interval_sec = 60 });
        cMissionData[] missions = [Mission(1, 60), Mission(2, 60), Mission(3, 0), Mission(4, 39)];

        Assert.Equal([1, 3, 4], Player.WhereReceiveMissions(missions).Select(static mission => mission.id));
    }

    static cMissionData Mission(int id, int stamina) =>
        new() { id = id, rewardtable = new cRewardTable { Rewards = [new cReward("instant", "stamina", stamina)] } };

    // Sets one or two point currencies in a single update, so that listeners get them together.
    // The numbers are new totals, not additions: 90 after 100 leaves 90.
    static void Receive(string name, int count, string? other = null, int otherCount = 0) => Wallets.UpdateWalletData(
        [new PlayerWallet($"wallet.point.{name}", count),
            .. other == null ? [] : (PlayerWallet[])[new PlayerWallet($"wallet.point.{other}", otherCount)]]);
}
