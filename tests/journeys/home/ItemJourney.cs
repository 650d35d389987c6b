/*
 * Plays the item page in a running game: a box is opened, a potion is drunk, and a selection
 * ticket is exchanged or held back. Each test starts its own PlayedGame, goes home, gives itself
 * the goods and passes one rid to UseFromShelf, which opens the item page and presses the use
 * button there. What follows is checked in two places: Find looks at the icons on the shelf, and
 * cWalletManager tells the amount that is left.
 */
using kvo.client.flow;
using kvo.client.home;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;

namespace kvo.journeys.home;

public sealed class ItemJourney
{
    const string Box = "wallet.lootbox.kaji", Ticket = "wallet.sel_ticket.sr_first", New = "wallet.potion.ramune_l";

    [Fact]
    public void A_box_among_the_items_can_be_opened_once()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.Give(Box);
        game.Give("item.equip.101");
        // The box stays on the shelf until its prize window has been closed, so the checks before
        // that still expect to find it.
        UseFromShelf(game, Box);
        driver.WaitFor<GachaLootBoxBase>();
        Assert.NotNull(Find(Box)); // its content isn't on the shelf yet either
        Assert.Null(Find(New));
        // The test gives the potion itself, so the later steps hold whatever was in the box.
        game.Give(New);
        driver.Wait(2f);
        driver.Press(Key.Escape);
        driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Show("item-prize");
        driver.Press(Key.Escape);
        driver.WaitUntil(static () => Find(Box) == null, "the box is gone");
        Assert.NotNull(Find(New));

        driver.Tap("Stamina/Plus");
        driver.Wait(1f);
        // Calls the handler of the last row directly instead of tapping it. The wait for the
        // potion to vanish can only succeed if that row is the one that spends it.
        SceneObject.FindAllAnywhere<cShopListItemStamina>()[^1].OnPurchaseButton();
        driver.Tap("WindowBase/Use");
        driver.WaitUntil(static () => Find(New) == null, "the potion has been drunk");
        driver.Tap("OK");
        driver.Press(Key.Escape);

        driver.Tap("Tabs/Gear");
        driver.WaitUntil(static () => Find("item.equip.101") != null, "the gear has a shelf of its own");
        driver.Tap("BackButton");
        driver.WaitUntil(static () => SceneObject.FindAnywhere<OtherItemPage>() == null, "the storeroom is left");
        driver.WaitFor<OtherSubMenuPage>();
    }

    [Fact]
    public void A_ticket_among_the_items_gives_the_unit_that_the_player_chooses()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.Give(Ticket);
        UseFromShelf(game, Ticket);
        driver.WaitFor<WindowPageUnitSelectTicket>();
        driver.Wait(1f);
        int units = UserData.Instance.GetAllPossUnitData().Count;
        driver.Tap("決定");
        driver.Tap("Buttons/Exchange");
        driver.WaitFor<WindowPageUnitAcquisition>();
        // The wallet is asked by category and name, so "wallet.sel_ticket.sr_first" becomes
        // "sel_ticket" and "sr_first". Both numbers must be right before the presentation is
        // skipped.
        Assert.Equal(units + 1, UserData.Instance.GetAllPossUnitData().Count);
        Assert.Equal(0, cWalletManager.Instance.GetValue("sel_ticket", "sr_first"));
        driver.Wait(1f);
        driver.Tap("Buttons/Skip");
        driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Show("item-ticket");
        driver.Press(Key.Escape);
        driver.WaitUntil(static () => Find(Ticket) == null, "the ticket is gone");
    }

    [Fact]
    public void A_ticket_is_not_spent_on_a_fully_awakened_unit_without_a_question()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.Give(Ticket);
        // The test keeps whichever unit the page has selected on opening, so the first reward of
        // every row that costs this ticket is given beforehand. Otherwise the exchange could go
        // through without the question.
        foreach (var goods in ShopDataBase.Instance.WherePriceRid(Ticket))
            game.Give(goods.shopItems.Rewards.First().GetRid(), count: 6);
        UseFromShelf(game, Ticket);
        driver.WaitFor<WindowPageUnitSelectTicket>();
        driver.Wait(1f);
        driver.Tap("決定");
        driver.Tap("Buttons/Exchange");
        driver.WaitFor<WindowMessagePopup>();
        driver.Wait(1f);
        game.Show("item-ticket-full");
        driver.Tap("いいえ");
        driver.Wait(1f);
        // Refusing must leave the ticket unspent and the selection page open, because the same two
        // buttons are pressed again next.
        Assert.Equal(1, cWalletManager.Instance.GetValue("sel_ticket", "sr_first"));
        driver.Tap("決定");
        driver.Tap("Buttons/Exchange");
        driver.WaitFor<WindowMessagePopup>();
        driver.Tap("交換");
        driver.WaitFor<WindowPageUnitAcquisition>();
        Assert.Equal(0, cWalletManager.Instance.GetValue("sel_ticket", "sr_first"));
        driver.Wait(1f);
        driver.Tap("Buttons/Skip");
        driver.WaitFor<WindowPageRewardItemViewBase>();
        driver.Wait(1f);
        driver.Press(Key.Escape);
        driver.Tap("BackButton");
    }

    /// <summary>
    /// Needs the home screen and a rid that has already been given. Without the icon the wait can't
    /// succeed, and it is also what makes the non-null Find below valid.
    /// </summary>
    static void UseFromShelf(PlayedGame game, string rid)
    {
        var driver = game.Driver;
        game.TapThrough("メニュー", "アイテム");
        driver.WaitUntil(() => Find(rid) != null, $"{rid} lies on the shelf");
        driver.Wait(1f);
        driver.Tap(Driver.PlaceOf(Find(rid)!.Object));
        driver.Tap("使用");
    }

    /// <summary>
    /// Compares the rid made from each visible icon's data and returns the first match. The result
    /// is null when no icon matches and also when the item page isn't there, so a wait for null
    /// proves something only while the page is open.
    /// </summary>
    static cIconBase? Find(string rid) => SceneObject.FindAnywhere<OtherItemPage>()?.Object
        .GetAllBelow<cIconBase>(withInactive: false).Find(cell => cWalletManager.CreateRid(cell.Data) == rid);
}
