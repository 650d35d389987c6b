/*
 * Plays the shop: daily goods, sales with an end, costumes, fruits that awaken units, and the tabs
 * of festivals. The tests give the player what a purchase needs, open a page from the home, and
 * tap goods by the object path "Goods" plus their id. Host.Skip moves the clock while a window is
 * open or between two visits, which shows both how an open shelf reacts and what a new visit
 * offers. Purchases are checked in the client's wallet and units as well as on the screen.
 */
using System.Numerics;
using kvo.api;
using kvo.client;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.shop;
using kvo.client.ui;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.shop;

public sealed class ShopJourneys
{
    const string TodaysFirefly = "Goods102/Exchange";

    [Fact]
    public void Daily_goods_can_be_bought_again_the_next_day()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ショップ");
        game.Show("shop-main");
        game.Driver.Tap("Recommend");
        game.Driver.WaitFor<WindowPurchaseBase>();
        // Read before the purchase, because the check afterwards expects three more, the number
        // that the window of the exchange names.
        long before = Fireflies();

        game.Driver.Tap(TodaysFirefly);
        game.Driver.WaitFor<WindowExchangeDetail>();
        Assert.Equal("×3", game.Driver.WaitFor("What/Times").GetBelow<TextLabel>()!.Text);
        game.Show("exchange");
        game.Driver.Tap("Buttons/Exchange");
        game.Driver.WaitFor<WindowPageRewardItemViewPopup>();
        game.Show("exchanged");
        Assert.Equal(before + 3, Fireflies());
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Enter);
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<WindowPageRewardItemViewPopup>() == null,
            "Enter has closed what was bought");
        game.Show("shop");
        // A single purchase uses up the goods for the day: the stamp appears, and the shelf names
        // the daily cycle and not the weekly one.
        Assert.NotNull(game.Driver.Find("Goods102/Gone/Stamp"));
        Assert.NotNull(game.Driver.Find("Goods102/Shelf/Left/Cycle/daily"));
        Assert.Null(game.Driver.Find("Goods102/Shelf/Left/Cycle/weekly"));

        game.Game.Host.Skip(TimeSpan.FromDays(1));
        // The window stays open while the day changes, so the shelf must be filled again without a
        // new visit. The steps below then show that a new visit offers the goods too.
        game.Driver.WaitUntil(() => game.Driver.Find("Goods102/Gone/Stamp") == null, "the shelf is filled again");
        game.Driver.Tap("All/Back");
        game.Driver.Wait(1f);
        game.Driver.Tap("Recommend");
        game.Driver.Tap(TodaysFirefly);
        game.Driver.WaitFor<WindowExchangeDetail>();
    }

    [Fact]
    public void The_sale_for_a_new_rank_ends_after_a_day()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("Column/Sale");
        game.Driver.WaitFor("レベルアップのお祝い");
        // The sale lasts a day, so 25 hours go past its end while the window is open. The goods
        // stay on the shelf with a disabled button, and only the next visit leaves them out.
        game.Game.Host.Skip(TimeSpan.FromHours(25));
        game.Driver.WaitFor("終了");
        Assert.False(game.Driver.Find("Goods114/Exchange")!.Get<Button>()!.Interactable);
        game.Driver.Tap("All/Back");
        game.Driver.Tap("ショップ");
        game.Driver.Tap("Recommend");
        game.Driver.WaitFor("Goods102");
        Assert.Null(game.Driver.Find("Goods114"));
    }

    [Fact]
    public void Goods_that_are_sent_to_the_presents_are_marked_there()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Give(cWalletManager.GoldRid, 5000);
        game.Arrange(static call =>
        {
            // The player's presents are archived, since any that waited would light the badge
            // already. ToList takes a copy, because archiving may change the list during the loop.
            foreach (var present in call.Player.Presents.ToList()) call.Delivery.Archive(present);
        });
        // Leaving the home and coming back lets it show the badge anew. It must be absent here, or
        // its appearance after the purchase would prove nothing.
        game.TapThrough("ショップ", "ホーム");
        Assert.Null(game.Driver.Find("Present/Badge"));

        // Takes the offer from the shop's data, so no id is fixed here. Among the goods in term
        // that go to the presents, the one with the highest priority is chosen; without such goods
        // the line would throw.
        int offer = ShopDataBase.Instance.GetShopData()
            .Where(static goods => goods is { present_box: true, IsInTerm: true })
            .MaxBy(static goods => goods.sort_priority)!.id;
        game.TapThrough("Column/Sale", $"Goods{offer}/Exchange", "Buttons/Exchange", "OK", "All/Back");
        game.Driver.WaitFor("Present/Badge");
    }

    [Fact]
    public void An_offer_that_returns_every_year_is_over_at_its_end()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var offer = ShopDataBase.Instance.GetShopData().First(static row =>
            row is { IsSalesPeriodData: false, IsInTerm: true, EndAt: not null });
        // Moves to one hour before the end, so the offer is still on the shelf. The two hours
        // skipped below lead to one hour after it.
        game.Game.Host.Skip(offer.EndAt!.Value - ClientTime.Now - TimeSpan.FromHours(1));
        game.Driver.Tap("ショップ");
        game.Driver.Tap("Recommend");
        game.Driver.WaitFor($"Goods{offer.id}");
        game.Game.Host.Skip(TimeSpan.FromHours(2));
        game.Driver.WaitFor("終了");
    }

    [Fact]
    public void Who_decides_too_late_for_a_sale_is_told_so()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Shortens the sale to 60 seconds from now. The two minutes skipped later therefore pass
        // its end while the window of the exchange is open.
        game.Arrange(static call => call.Player.Periods.Put(
            new PeriodInfo("sales.114", new Period(call.Now, call.Now + 60), call.Now)));
        game.Driver.Tap("Column/Sale");
        game.Driver.Tap("Goods114/Exchange");
        game.Driver.WaitFor<WindowExchangeDetail>();
        game.Driver.Wait(1f);
        game.Game.Host.Skip(TimeSpan.FromMinutes(2));
        game.Driver.Tap("Buttons/Exchange");
        game.Driver.WaitFor("交換できる期間が終わりました");
        game.Show("exchange-late");
        game.Driver.Wait(1f);
        // A late decision is only refused; the player stays in the home and isn't sent to another
        // scene.
        Assert.Equal(SceneType.Home, SceneChanger.Instance.GetNowScene().SceneType);
    }

    [Fact]
    public void While_plus_is_held_the_player_can_read_that_there_is_no_room_for_more()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Leaves room for one more bottle at most before the limit of 99,999, so holding the
        // button soon reaches it.
        game.Give("wallet.unit_exp.firefly_m", 99998);
        game.TapThrough("ショップ", "Recommend", "Goods103/Exchange");
        // The mouse is pressed and not released, so the button stays held through the checks
        // below.
        game.Driver.Host.Pointers.Queue.PressMouse(game.Driver.WaitForTouch("Amount/Plus"));
        game.Driver.Wait(1.2f);
        game.Driver.WaitFor("ほたるのびんは、99,999までです");
        // The message must be fully visible while the button is still held; one that had begun to
        // fade would have a lower value.
        Assert.Equal(1f, game.Driver.WaitFor("Toast/Area/Plate").Get<FadeGroup>()!.Alpha);
    }

    [Fact]
    public void A_costume_can_be_worn_right_after_its_purchase()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // With 599 points the price can't be paid, so the window shows the purse before the
        // exchange but not after it. The further gift below makes the difference.
        game.Give("wallet.event.summer_pt", 599);
        game.Driver.Tap("ショップ");
        game.Driver.Tap("Exchange");
        game.Driver.Tap("Goods4101/Exchange");
        game.Driver.WaitFor("Purse/Before");
        Assert.Null(game.Driver.Find("Purse/After"));
        game.Driver.Tap("やめる");

        game.Give("wallet.event.summer_pt");
        game.Driver.Tap("Goods4101/Exchange");
        game.Driver.WaitFor("Purse/After");
        game.Show("costume-shop");
        game.Driver.Tap("WindowBase/Exchange");
        game.Driver.Tap("はい");
        // The answer yes puts the costume on at once. While there is no entry for the unit, the
        // comparison with null is false and the wait goes on.
        game.Driver.WaitUntil(static () => UserData.Instance.GetSkin(2)?.CurrentSkinId == 1, "she wears it");
        game.Driver.WaitFor("Goods4101/Gone/Stamp");
    }

    [Fact]
    public void A_fruit_awakens_a_unit_of_its_class()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Give("unit.22");
        // Two fruits are given, so that the second attempt isn't refused merely for want of one.
        game.Give("item.spapp.ssr", 2);
        game.Driver.Tap("ショップ");
        game.Driver.Tap("Exchange");
        game.Driver.Tap("Panel/More");
        game.Driver.Tap("覚醒");
        game.Driver.Tap("Goods1402/Exchange");
        var choice = game.Driver.WaitFor<cMenuUnitSelect>();
        game.Driver.Wait(1f);
        // Taps the first unit on offer; the check below shows that it was card 22.
        game.Driver.Tap(Driver.PlaceOf(choice.Object.GetBelow<cIconBase>()!.Object));
        game.Driver.WaitFor<WindowExchangeAwakePointDetail>();
        game.Show("exchange-awakening");
        game.Driver.Tap("Buttons/Exchange");
        game.Driver.WaitFor("覚醒ポイントが増えました");
        Assert.Equal(1, UserData.Instance.GetPossUnitFromCardId(22)!.MaxAwakingCost);

        // When nobody of the class can awaken any further, there is no choice to open.
        game.Driver.Tap("OK");
        // Five more copies bring the unit to its limit, so the fruit has nobody left to awaken.
        // The shop must say so and not open an empty choice.
        game.Give("unit.22", 5);
        game.Driver.Tap("Goods1402/Exchange");
        game.Driver.WaitFor("これ以上は、増やせません");
        Assert.Null(SceneObject.FindAnywhere<cMenuUnitSelect>());
    }

    [Fact]
    public void A_fruit_also_awakens_a_unit_whose_festival_is_open()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Give("unit.23");
        game.Give("item.spapp.sr");
        game.TapThrough("ショップ", "Exchange", "Panel/More", "覚醒");
        // Scrolls the list by dragging one of its goods, which brings the goods below within
        // reach.
        game.Driver.Drag("Goods1405", new Vector2(0f, 400f));
        game.Driver.Tap("Goods1413/Exchange");
        game.Driver.WaitFor<cMenuUnitSelect>();
    }

    [Fact]
    public void The_shop_marks_owned_units_and_does_not_sell_fully_awakened_ones()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Give("unit.17");
        game.Give("unit.20");
        game.Give("wallet.point.gacha_pt", 150);
        // Sets card 20 to the cap directly. Card 17 is owned but can still grow, so the two show
        // the different marks.
        game.Arrange(static call =>
            call.Player.Units.Change(call.Units.OfCard(20)!.instance_id).upa!.all_pt = call.Units.AwakeningCap);
        game.Driver.Tap("ショップ");
        game.Driver.Tap("Draws");
        game.Driver.WaitFor("Goods2101/Shelf/Here");
        game.Driver.WaitFor("Goods2102/Shelf/Awake");
        game.Show("shop-units");
        // Owning a unit doesn't prevent its purchase, being fully awakened does: 2101 is owned and
        // for sale, 2102 is at the cap and blocked, and 2103 isn't owned and is for sale without a
        // mark.
        Assert.Equal([true, false, true], new[] { 2101, 2102, 2103 }.Select(id =>
            game.Driver.Find($"Goods{id}/Exchange")!.Get<Button>()!.Interactable));
        Assert.Null(game.Driver.Find("Goods2103/Shelf/Here"));
    }

    [Fact]
    public void The_shop_of_a_festival_shows_its_end_and_closes_with_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // A comparison with a missing end is false, so tabs without one are passed over and the
        // end can be read below.
        var tab = ShopDataBase.Instance.GetTypeShopTabData(eShopWindowType.ExchangePage)
            .First(static tab => tab.EndDate > ClientTime.Now);
        var end = tab.EndDate!.Value;
        // Stops one hour before the end, while the tab is still open and shows its date. The two
        // hours skipped later close it.
        game.Game.Host.Skip(end - ClientTime.Now - TimeSpan.FromHours(1));
        OpenExchange();
        game.Driver.Tap(tab.tab_name);
        game.Driver.WaitFor(end.ToString("yyyy/M/d"));
        game.Driver.Wait(0.5f);
        game.Show("shop-festival");

        // Leaves the tab before time passes, so that it is the tap on its name that meets the end.
        // The tab must then go at once, and stay away on the next visit.
        game.Driver.Tap("交換の種");
        game.Game.Host.Skip(TimeSpan.FromHours(2));
        game.Driver.Tap(tab.tab_name);
        game.Driver.WaitFor("交換できる期間が終わりました");
        Assert.Null(game.Driver.Find(tab.tab_name));
        game.Driver.Tap("All/Back");
        OpenExchange();
        Assert.Null(game.Driver.Find(tab.tab_name));

        void OpenExchange()
        {
            game.Driver.Tap("ショップ");
            game.Driver.Tap("Exchange");
            game.Driver.WaitFor<WindowPurchaseBase>();
            game.Driver.Wait(1f);
        }
    }

    static long Fireflies() => cWalletManager.Instance.GetValue("unit_exp", "firefly_s");
}
