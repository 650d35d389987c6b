/*
 * Drives widgets that several screens share in a running game, by taps on captions or object
 * paths, and checks the results in the client's own objects. The sort and filter test needs two
 * PlayedGame instances on one Folder, one after the other, because it reads back what the first
 * has saved. The icon and number tests call the widgets' own entry points directly, so they don't
 * depend on the route a player would take to them. Pictures arrive some time after their objects,
 * which is why colours and sprites are waited for before they are judged.
 */
using System.Numerics;
using Filter;
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.numbers;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.ui;

/// <summary>The widgets that many screens share, with their real templates.</summary>
public sealed class WidgetJourneys : Journey
{
    /// <summary>
    /// The choice is followed through three stages: decided in the menu, left alone by a cancelled
    /// visit, and read back by a second game.
    /// </summary>
    [Fact]
    public void Sorting_and_filter_of_a_list_are_kept_after_a_restart()
    {
        // A block and not a plain using declaration: the first game must be disposed before the
        // second opens the same Folder.
        using (var game = new PlayedGame(Folder))
        {
            var driver = game.Driver;
            game.GoHome();
            // The predicate stands in for a list where some units match. Fire alone is refused
            // because Rarity_SSR isn't enabled; once SSR is tapped too, the same Decide button
            // closes the page.
            var menu = OpenSearch(accepts: static context => context.FilterOption!.IsEnabledItem("Rarity_SSR"));
            driver.Tap("攻撃");
            driver.Tap("大きい順");
            game.Show("sorting");
            driver.Tap("Tabs/Filter");
            driver.Tap("火");
            // The list says that nothing would be left.
            driver.Tap("Common_SortFilter/WindowBase/Decide");
            driver.WaitFor<ToastObject>();
            driver.Tap("SSR");
            game.Show("filtering");
            driver.Tap("Common_SortFilter/WindowBase/Decide");
            driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the choice is taken");
            Assert.Equal("AttackPower Attribute_Fire Rarity_SSR", Choice(menu.SearchContext!));
            // The test saves by itself. Without this call the second game would have no saved
            // state from this menu to load.
            menu.SearchContext!.SaveOptionState();

            // Reset followed by Close, without Decide, must leave the context as it was. The reset
            // belongs to the open page until it is decided.
            menu.PopUpFilter();
            driver.Tap("リセット");
            driver.Tap("Common_SortFilter/WindowBase/Close");
            driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the page is closed");
            Assert.Equal("AttackPower Attribute_Fire Rarity_SSR", Choice(menu.SearchContext));
        }

        using var again = new PlayedGame(Folder);
        again.GoHome();
        // A fresh context has no memory of the menu above, so what it holds after the two loads
        // comes from storage. The options are loaded before the state that is laid over them.
        var context = SearchContextFactory.CreateUnitSearchContext();
        context.LoadOptions();
        context.LoadOptionState();
        Assert.Equal("AttackPower Attribute_Fire Rarity_SSR", Choice(context));

        // Sorts the ids of the enabled items and puts the sort type in front afterwards, so the
        // text doesn't depend on the order of the taps. The direction of the sorting isn't part of
        // it.
        static string Choice(ISearchContext context) =>
            string.Join(" ", context.FilterOption!.Items.Where(static item => item.Enabled)
                .Select(static item => item.Id).Order().Prepend($"{context.SortOption!.MainSortType}"));
    }

    [Fact]
    public void A_tap_on_an_icon_shows_its_description()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        var gold = cWalletManager.Instance.CreateIconData("wallet.point.gold")!;
        // The setup gives the middle button its caption and its action. The tap on わかった further
        // down finds the button by this caption.
        gold.OpenSimpleDetailPage(onSetup: static (icon, page) =>
            page.SetupButton(WindowSimpleDetailPage.ButtonType.CLOSE_CENTER, page.Close, "わかった"));
        game.Driver.WaitFor(gold.GetIconName());
        // The picture has its own colours and isn't a black shape.
        var picture = game.Driver.WaitFor("Base/Image").Get<ImageView>()!;
        // White means that the sprite is drawn without a tint. The colour is polled because the
        // picture is loaded after the page has appeared.
        game.Driver.WaitUntil(() => picture.Color == Color.White, "its picture has come");
        game.Show("item-detail");
        game.Driver.Tap("わかった");
        game.Driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the popup is closed");
    }

    [Fact]
    public void The_icon_of_a_costume_shows_its_unit_without_a_level()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        cWalletManager.Instance.CreateIconData("item.unit_skin.2_1")!.OpenSimpleDetailPage();
        var face = game.Driver.WaitFor<cIconFaceUnit>().Object;
        // The costume item.unit_skin.2_1 belongs to unit 2, so the signs expected on the icon are
        // taken from that unit's own data.
        var unit = GameDataFactory.Instance.CreatePlayerData(2)!;
        game.Driver.WaitUntil(() => Shows("Attribute", unit.Attribute.GetTypeIconPath())
            && Shows("Foot/Job", CharacterType.GetJobIconPath(unit.ClassId)), "her signs have come");
        Assert.False(face.Find("Foot/Level")!.IsActive);

        // Compares the bare file name, so a path such as "a/b/c.png" matches a sprite called "c".
        // While no sprite is set the result is false and the wait goes on.
        bool Shows(string part, string path) =>
            face.Find<ImageView>(part)!.Sprite?.Name == Path.GetFileNameWithoutExtension(path);
    }

    [Fact]
    public void Every_kind_of_icon_can_be_shown()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        var unit =
            GameDataFactory.Instance.CreatePlayerData(UserData.Instance.GetAllPossUnitData().First(), isRental: false)!;
        var gold = cWalletManager.Instance.CreateIconData("wallet.point.gold")!;
        // The panel hangs on the canvas for top popups, so that the icons lie above the home page
        // in the picture.
        var wall = new SceneObject("Icons", SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.TopPopup));
        wall.Place.HasRect = true;
        wall.Place.Size = new Vector2(1040, 460);
        wall.Add<ImageView>().Color = Color.Parse("#FBF6EA");
        wall.Add<GridLayout>();
        foreach (var type in Enum.GetValues<eIconType>().Where(static type => type != eIconType.None))
        {
            // The arms are tried from top to bottom. Enemies and NPCs need records of their own,
            // so they come before the general test for units; kinds that no arm names are shown
            // with the gold record.
            cIconKeysData record = type switch
            {
                eIconType.Enemy or eIconType.EnemyPicture => new cIconKeysDataEnemy(type, 1001, 100),
                eIconType.Npc => new cIconKeysDataNpc(type, 1, unit.Id),
                eIconType.Remove => new cIconKeysDataPlane(type),
                _ when type.IsUnit() || type == eIconType.Player => new cIconKeysDataUnit(type, unit, 1),
                _ => gold,
            };
            // The icon comes from a cache, so its parent and its active state are set here and not
            // taken for granted.
            var icon = type.CreateIconFromCache(record);
            icon.Object.SetParent(wall);
            icon.Object.IsActive = true;
            (icon as UnitIcon)?.ShowFooterStatus(eUnitIconFaceType.Level);
        }
        game.Show("icons");
        Assert.All(wall.GetAllBelow<cIcon>(),
            static icon => Assert.Equal(Color.White, icon.Object.Find<ImageView>("Image")!.Color));
    }

    [Fact]
    public void The_number_of_a_material_is_chosen_up_to_what_the_player_has()
    {
        using var game = new PlayedGame(Folder);
        var driver = game.Driver;
        game.GoHome();
        var icon = cWalletManager.Instance.CreateIconData("wallet.point.gold")!;
        // The dialog writes the chosen number into this object, which starts at 0. That is why the
        // test can read Num while the dialog is still open.
        var material = new UnitCommonDataManager.MaterialData(icon, 0);
        WindowPageManager.Instance.CreateWindowAsync<WindowPageMultiSelect>(
            "UI/Common/Common_MultiSelect.prefab", page =>
        {
            // The limit is maxValue, 12, and not the 5448 shown as the player's stock.
            page.Setup(material, maxValue: 12, iconPossess: 5448, icon, updateFunction: null);
            page.OpenAsDialog();
        }, ignoreIfStateChanged: true);
        driver.Tap("Dialog/Plus");
        driver.Tap("Dialog/Plus");
        driver.Tap("Dialog/Minus");
        // From 0, two taps on Plus and one on Minus give 0 + 2 - 1 = 1.
        Assert.Equal(1, material.Num);
        driver.Hold("Dialog/Plus", seconds: 1.2f);
        // Holding has to repeat: a single step would give 2. The upper bound of 11 shows that the
        // hold hasn't run into the limit of 12; the range leaves room for differences in timing.
        Assert.InRange(material.Num, 4, 11);
        game.Show("material");
        driver.Tap("最大");
        // One more step at the maximum must change nothing, so 12 stays 12.
        driver.Tap("Dialog/Plus");
        Assert.Equal(12, material.Num);
        driver.Tap("Dialog/Least");
        Assert.Equal(0, material.Num);
        driver.Tap("Dialog/Decide");
        driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the dialog is closed");
    }

    /// <summary>
    /// Puts the menu on an object of its own, outside any screen, and opens its page. The menu is
    /// returned because its SearchContext holds the choice after the page has closed.
    /// </summary>
    static cSortFilterMenu OpenSearch(Func<ISearchContext, bool> accepts)
    {
        var menu = new SceneObject("Menu").Add<cSortFilterMenu>();
        menu.Setup(SearchContextFactory.CreateUnitSearchContext(), accepts);
        menu.PopUpFilter();
        return menu;
    }
}
