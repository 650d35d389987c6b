/*
 * Uses the search menu and the detail page with the game's real templates. The first journey
 * chooses a sorting and a filter, saves them, and reads them back in a second game that starts
 * from the same folder. OpenSearch builds the menu without a list around it, so the caller's
 * condition stands in for the list's answer.
 */
using Filter;
using kvo.client.player;
using kvo.client.shell;
using kvo.client.ui;
using kvo.engine.drawing;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.ui;

/// <summary>What the game's lists share, with their real templates.</summary>
public sealed class ListJourneys : IDisposable
{
    /// <summary>
    /// xUnit creates the class for each test, so each has a folder of its own. Both games of one
    /// test share it, and Dispose deletes it after they have ended.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo").FullName;

    [Fact]
    public void A_player_sorts_and_filters_and_finds_his_choice_after_the_next_start()
    {
        using (var game = new PlayedGame(m_folder))
        {
            var driver = game.Driver;
            game.GoHome();
            // Accepts a choice only if it contains SSR. 火 alone is therefore refused with a toast
            // and the page stays open; with SSR added, the same button closes it.
            var menu = OpenSearch(accepts: static context => context.FilterOption!.IsEnabledItem("Rarity_SSR"));
            driver.Tap("攻撃");
            driver.Tap("大きい順");
            game.Show("sorting");
            driver.Tap("Tabs/Filter");
            driver.Tap("火");
            // The list says that nobody would be left.
            driver.Tap("Common_SortFilter/WindowBase/Decide");
            driver.WaitFor<ToastObject>();
            driver.Tap("SSR");
            game.Show("filtering");
            driver.Tap("Common_SortFilter/WindowBase/Decide");
            driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the choice is taken");
            Assert.Equal("AttackPower Attribute_Fire Rarity_SSR", Choice(menu.SearchContext!));
            // Saved before the reset below, so the next game must find this choice.
            menu.SearchContext!.SaveOptionState();

            // Reset is followed by Close and not by Decide, so the page must drop the change and
            // keep the former choice.
            menu.PopUpFilter();
            driver.Tap("リセット");
            driver.Tap("Common_SortFilter/WindowBase/Close");
            driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the page is closed");
            Assert.Equal("AttackPower Attribute_Fire Rarity_SSR", Choice(menu.SearchContext));
        }

        using var again = new PlayedGame(m_folder);
        again.GoHome();
        var context = SearchContextFactory.CreateUnitSearchContext();
        // The options have to exist before the saved state can be applied to them.
        context.LoadOptions();
        context.LoadOptionState();
        Assert.Equal("AttackPower Attribute_Fire Rarity_SSR", Choice(context));

        // Puts the sorting first and then the enabled filters by name, so the order in which they
        // were tapped doesn't matter.
        static string Choice(ISearchContext context) =>
            string.Join(" ", context.FilterOption!.Items.Where(static item => item.Enabled).Select(static item => item.Id).Order().Prepend($"{context.SortOption!.MainSortType}"));
    }

    [Fact]
    public void An_icon_says_what_it_stands_for()
    {
        using var game = new PlayedGame(m_folder);
        game.GoHome();
        var gold = cWalletManager.Instance.CreateIconData("wallet.point.gold")!;
        // Gives the button a text of its own, by which the tap below finds it.
        gold.OpenSimpleDetailPage(onSetup: static (icon, page) => page.SetupButton(WindowSimpleDetailPage.ButtonType.CLOSE_CENTER, page.Close, "わかった"));
        game.Driver.WaitFor(gold.GetIconName());
        // In its own colours, not as a black shape.
        var picture = game.Driver.WaitFor("Base/Image").Get<ImageView>()!;
        game.Driver.WaitUntil(() => picture.Color == Color.White, "its picture has come");
        game.Show("item-detail");
        game.Driver.Tap("わかった");
        game.Driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the popup is closed");
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    /// <summary>
    /// Setup must come before the popup, which needs the context and the condition. The menu is
    /// returned so that the journey can read its context and open it again.
    /// </summary>
    static cSortFilterMenu OpenSearch(Func<ISearchContext, bool> accepts)
    {
        var menu = new SceneObject("Menu").Add<cSortFilterMenu>();
        menu.Setup(SearchContextFactory.CreateUnitSearchContext(), accepts);
        menu.PopUpFilter();
        return menu;
    }
}
