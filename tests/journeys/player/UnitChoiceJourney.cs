/*
 * Checks two pages on which the player picks a unit: the one for a selection ticket and the
 * general unit menu. Both are opened asynchronously and hand over the page or the decision through
 * a callback, so the tests wait before they read anything. Both show their units through
 * HomeSummonIconController, which gives the tests the records on offer and the icons to tap.
 */
using kvo.client.player;
using kvo.client.resources;
using kvo.client.shell;
using kvo.client.shop;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.scene;

namespace kvo.journeys.player;

public sealed class UnitChoiceJourney
{
    const string Ticket = "wallet.sel_ticket.sr_first";

    [Fact]
    public void A_ticket_offers_whom_the_shop_gives_for_it()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        WindowPageUnitSelectTicket? page = null;
        WindowPageUnitSelectTicket.Open(Ticket, sortingOrder: 700, opened => page = opened);
        driver.WaitUntil(() => page != null, "the page is open");
        driver.Wait(1f);
        game.Show("unit-ticket");

        var offered = ShopDataBase.Instance.WherePriceRid(Ticket).ToList();
        var list = SceneObject.FindAnywhere<HomeSummonIconController>()!;
        var units = list.GetSelectableIcons<cIconKeysDataUnit>().ToList();
        // A reward's name is the unit's id as text. Both sides are sorted because only the set on
        // offer matters, not the order on the page. A unit missing, added or listed twice would
        // still fail.
        Assert.Equal(offered.SelectMany(static row => row.shopItems.Rewards).Select(static reward => int.Parse(reward.Name)).Order(), units.Select(static unit => unit.Id).Order());
        // Nothing has been tapped yet, so the page must have made a choice of its own from the
        // rows of the shop.
        Assert.Contains(page!.SelectUnitCardShopData!, offered);

        // Taps the third icon, so the ticket must offer at least three units. The name has to
        // follow the tap before the chosen shop row is compared.
        driver.Tap(kvo.engine.driver.Driver.PlaceOf(list.GetIcon(units[2])!.Object));
        driver.WaitFor(units[2].UnitData.FullName);
        Assert.Equal($"{units[2].Id}", page.SelectUnitCardShopData!.shopItems.Rewards.First().Name);
    }

    [Fact]
    public void A_menu_tells_its_opener_who_was_chosen()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        // Each owned unit becomes a record with its InvId. The same objects are used for the later
        // checks, so they show which record the menu passes on.
        List<cIconKeysDataUnit> units = [.. UserData.Instance.GetAllPossUnitData()
            .Select(static unit => new cIconKeysDataUnit(eIconType.UnitList, GameDataFactory.Instance.CreatePlayerData(unit, isRental: false)!, unit.InvId))];
        cIconKeysDataUnit? decided = null;
        // The callbacks are set before Setup gets the units, and the dialog is opened last.
        WindowPageManager.Instance.CreateWindowAsync<cMenuUnitSelect>(cMenuUnitSelect.PagePath, menu =>
        {
            menu.OnIconDrawAction = static cell => (cell.GetIcon() as UnitIcon)?.ShowGeneralNumber(2);
            // Picks out the first unit, which must then move to the end of the list. The check
            // below expects it as the last record that isn't excluded.
            menu.OnIconDropoffFunc = record => record.Equals(units[0]);
            menu.OnDecideAction = unit => decided = unit;
            menu.Setup(units, sortingOrder: 1350, initialSelectUnit: units[0]);
            menu.OpenAsDialog();
        }, ignoreIfStateChanged: true);
        driver.WaitFor("ユニット選択");
        driver.Wait(1f);
        game.Show("unit-menu");
        var list = SceneObject.FindAnywhere<HomeSummonIconController>()!;
        Assert.Same(units[0], list.IconKeysDatas.Last(static record => !record.Exclude));

        // The menu starts with units[0] selected. Choosing units[1] makes sure that the opener
        // hears of the tap and not of the initial selection.
        driver.Tap(kvo.engine.driver.Driver.PlaceOf(list.GetIcon(units[1])!.Object));
        driver.Tap("決定");
        driver.WaitUntil(() => decided == units[1], "the opener knows");
    }
}
