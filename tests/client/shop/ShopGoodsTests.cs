/*
 * Tests what the shop offers and how many of each goods can be bought at once. The constructor
 * registers the tables, lets ShopDataBase read them, and then gives the player the experience,
 * stamina, units and purchases that the limits depend on. Money is not taken from a wallet here
 * but passed to CanPurchaseNum.
 */
using kvo.client.tests.player;
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.shop;

/// <summary>It is noon. The player has 50 of 60 stamina, 130 experience, and 100 of every currency.</summary>
public sealed class ShopGoodsTests : PlayerTest
{
    const int Vase = 1, Limited = 2, Stamina = 3, Experience = 4, Awake = 5, Young = 6, Free = 7,
    Tomorrow = 8, Personal = 9, Once = 10;

    /// <summary>
    /// The goods made without the helper have no price or currency, and those without a tab fall
    /// under tab 0. The last one is meant for another platform, so it must not appear there.
    /// </summary>
    public ShopGoodsTests() : base(
    [
        .. Tables, Unit(Card(1)), Unit(Card(2)),
        Ranks(0, 100, 250, 450),
        Table(MasterDataTables.FILE_NAME_SHOP, new cShopDataTable
        {
            table =
            [
                Goods(Vase, "item", "vase"), Goods(Limited, "item", "vase", limit: 5),
                Goods(Stamina, "instant", "stamina", 3), Goods(Experience, "instant", "pexp", 50),
                Goods(Awake, "unit", "1"), Goods(Young, "unit", "2"), new() { id = Free },
                new() { id = Tomorrow, startDate = "2024-01-13 00:00:00" },
                new() { id = Personal, sales_period = "own" },
                new() { id = Once, tab_category = 2, buylimit = 2, LimitResetTrigger = "datetime",
                    DateTimeForReset = "2024-01-10 00:00:00" },
                new() { id = 99, targetPlatform = (int)TargetPlatform.AppStore },
            ],
        }),
    ])
    {
        ShopDataBase.Instance.Init();
        Player.SetExpData(new ExpModule { exp = 130, level = 2, level_cap = 3 });
        Player.SetStaminaData(new StaminaModule { stamina = 50, capacity = 50, max_capacity = 60 });
        // The two units differ in primePtAll, and that decides whether another copy is of use: at
        // 5 none can be bought, at 4 it sets no lower limit than the money.
        Player.SetUnitData([new PlayerUnit { invId = 5, cardId = 1, primePtAll = 5 },
            new PlayerUnit { invId = 6, cardId = 2, primePtAll = 4 }]);
        Player.ShopState.SetPurchasedCount(Limited, 2, null);
    }

    /// <summary>
    /// Money alone allows 100 / 10 = 10. Limited has 5 - 2 = 3 left. Stamina is rounded down, so
    /// that nothing is wasted, but experience is rounded up: 120 / 50 gives 3.
    /// </summary>
    [Theory]
    [InlineData(Vase, 10)]
    [InlineData(Limited, 3)]
    [InlineData(Stamina, 3)]        // nine points, and one left
    [InlineData(Experience, 3)]     // 120 to the highest rank: the third still brings something
    [InlineData(Awake, 0)]          // nothing could wake in it any more
    [InlineData(Young, 10)]
    [InlineData(Free, 1)]
    public void Stock_money_and_room_limit_how_many_goods_can_be_bought_at_once(int goods, long most) =>
        Assert.Equal(most, Shop.GetData(goods)!.CanPurchaseNum(100, Shop.GetData(goods)!.price));

    /// <summary>
    /// The money would pay for a million, so the limit of a request has to be what cuts the number.
    /// </summary>
    [Fact]
    public void Even_a_rich_player_is_offered_no_more_than_one_request_can_buy() =>
        Assert.Equal(kvo.api.WireLimits.GoodsAtOnce, Shop.GetData(Vase)!.CanPurchaseNum(10_000_000, 10));

    [Theory]
    [InlineData("2024-01-09", 2, false)]
    [InlineData("2024-01-11", 2, true)]      // after the moment at which the count began anew
    [InlineData("2024-01-11", 3, true)]      // the limit was lowered meanwhile
    public void Purchases_after_the_reset_date_count_for_good(string boughtAt, int count, bool isGone)
    {
        Player.ShopState.SetPurchasedCount(Once, count, DateTime.Parse(boughtAt));
        Assert.Equal(isGone, Shop.GetData(Once)!.IsOutOfStock);
    }

    /// <summary>
    /// Tomorrow has not begun. Personal is offered while the player has no period for it; the entry
    /// sales.9, matched by its id, ended the day before, and so removes it.
    /// </summary>
    [Fact]
    public void Goods_are_offered_during_their_own_period_or_the_players()
    {
        Assert.Equal([Free, Personal], Shop.GetTabTermShopData(0).Select(static row => row.id));

        Player.UpdateShopState([new kvo.api.PeriodInfo("sales.9", new(1_700_000_000, 1_705_000_000), 0)]);
        Assert.Equal([Free], Shop.GetTabTermShopData(0).Select(static row => row.id));
    }

    [Fact]
    public void The_goods_for_a_currency_are_found()
    {
        // Six goods are made by the helper with this currency. The full id is needed, as the bare
        // name finds nothing.
        Assert.Equal(6, Shop.WherePriceRid("wallet.point.shell").Count());
        Assert.Empty(Shop.WherePriceRid("shell"));
    }

    static ShopDataBase Shop => ShopDataBase.Instance;

    static cShopData Goods(int id, string category, string name, int count = 1, uint limit = 0) => new()
    {
        id = id,
        tab_category = 1,
        price = 10,
        price_category = "point",
        price_name = "shell",
        buylimit = limit,
        shopItems = new() { Rewards = [new cReward(category, name, count)] },
    };
}
