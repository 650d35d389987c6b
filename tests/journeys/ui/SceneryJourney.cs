/*
 * Plays the game through its driver and checks the scenery, a LeftScenery object, that a closing
 * page leaves on the screen until something else covers it. Each test starts its own PlayedGame,
 * goes home, opens and closes pages, and then searches for LeftScenery in the whole scene.
 * ExpectSceneryUntil and the loops in the tests look again after every single frame, because a gap
 * of one frame would already be a visible flash.
 */
using kvo.client.friends;
using kvo.client.quest;
using kvo.client.shop;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.ui;

public sealed class SceneryJourney
{
    [Fact]
    public void The_scenery_of_a_page_stays_until_the_page_of_the_next_tab_covers_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ユニット");
        game.Driver.Wait(2f);
        // While the page is still open there must be no scenery. One that lay around already would
        // satisfy the checks after the next tap without the page having left anything.
        Assert.Null(SceneObject.FindAnywhere<LeftScenery>());

        game.Driver.Tap("クエスト");
        ExpectSceneryUntil<cQuestStatePageEntrance>(game);
    }

    [Fact]
    public void The_scenery_of_a_unit_stays_until_the_list_covers_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("ユニット", "くわしく見る");
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        game.Driver.Wait(2f);
        game.Driver.Press(Key.Escape);
        // The pattern holds when the page is animating and also when it can't be found, so the
        // wait ends even if the page vanishes between two looks.
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<HomeWindowPageUnitDetailRework>() is not { IsAnimating: false },
            "the page leaves");
        ExpectSceneryUntil<cUnitStatePageUnitSelect>(game);
    }

    [Fact]
    public void The_home_doesnt_flash_between_the_friends_and_the_profile()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("フレンド");
        game.Driver.WaitFor<OtherFriendsPage>();
        game.Driver.Wait(2f);
        game.Driver.Tap("プロフィール");
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<OtherFriendsPage>() is not { IsAnimating: false }, "the page leaves");
        ExpectSceneryUntil<MyProfilePage>(game);
    }

    [Fact]
    public void The_scenery_of_the_shop_doesnt_stay_behind_the_home()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("Column/Sale");
        var shop = game.Driver.WaitFor<WindowPurchaseBase>();
        shop.Close();
        // The check follows as soon as closing has begun, not after the shop has gone, because a
        // scenery that fades soon would be missed later.
        game.Driver.WaitUntil(() => shop.IsStartClosing, "the shop leaves");
        Assert.Null(SceneObject.FindAnywhere<LeftScenery>());
    }

    [Fact]
    public void The_tabs_dont_flash_between_two_pages_that_cover_them()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("フレンド", "プロフィール");
        game.Driver.WaitFor<MyProfilePage>();
        game.Driver.Wait(2f);
        game.Driver.Tap("お出迎えを変える");
        ExpectCoveredTabs();
        game.Driver.Tap("くわしく見る");
        ExpectCoveredTabs();
        game.Driver.Press(Key.Escape);
        ExpectCoveredTabs();

        void ExpectCoveredTabs()
        {
            // This wait has to come first: without a scenery the loop below would end at once and
            // check nothing.
            game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<LeftScenery>() != null, "the page leaves");
            while (SceneObject.FindAnywhere<LeftScenery>() is { } scenery)
            {
                // The order has to be strictly above that of the home frame in each frame, or the
                // tabs would show through between the two pages.
                Assert.True(scenery.Get<Canvas>()!.Order > CanvasOrder.HomeFrame);
                game.Driver.Frames(1);
            }
        }
    }

    [Fact]
    public void A_page_that_closes_soon_after_another_leaves_its_own_scenery()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("フレンド", "プロフィール", "お出迎えを変える");
        // The first type is the page on top, the second the one below it. Both have to be open
        // already.
        CloseBoth<HomeStandUnitViewPageIndividual, MyProfilePage>();
        game.TapThrough("クエスト", "メイン", "ヤシロ精のアカリ", "Panel/Sortie", "Friend/Place/Empty", "All/Profile");
        CloseBoth<OtherProfilePage, cDeckViewPageSelectRentalUnit>();

        // Closes the upper page, waits until the lower one rests, and closes that while the first
        // scenery is still there. The check for a scenery before the second Close makes sure that
        // the two really overlap.
        void CloseBoth<TAbove, TBelow>() where TAbove : WindowPage where TBelow : WindowPage
        {
            game.Driver.WaitFor<TAbove>().Close();
            var below = game.Driver.WaitFor<TBelow>();
            game.Driver.WaitUntil(() => !below.IsAnimating, "the page below is back");
            Assert.NotNull(SceneObject.FindAnywhere<LeftScenery>());
            below.Close();
            game.Driver.WaitUntil(() => below.IsStartClosing, "it closes, too");
            // Compares the pictures by identity: the scenery that is found now has to show the
            // picture of the lower page, not the one left by the page above.
            Assert.Same(below.Object.GetBelow<PageScenery>()!.Get<ImageView>()!.Sprite,
                SceneObject.FindAnywhere<LeftScenery>()!.Get<ImageView>()!.Sprite);
        }
    }

    [Fact]
    public void The_scenery_of_a_page_doesnt_come_back_while_it_fades()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ショップ");
        game.Driver.Wait(2f);
        game.Driver.Tap("ホーム");
        // Both limits are exclusive and null doesn't match, so the next page opens in the middle
        // of the fading, neither before it starts nor after it has ended.
        game.Driver.WaitUntil(static () => SceneryAlpha is > 0f and < 1f, "the shop fades away");
        WindowPageHelp.Open("battle");
        // Each value becomes the upper limit of the next one. After 0.6 and 0.4, another 0.6 would
        // fail, while an unchanged 0.4 passes. The loop ends when the scenery is gone and
        // SceneryAlpha is null.
        for (float last = 1f; SceneryAlpha is { } alpha; last = alpha)
        {
            Assert.InRange(alpha, 0f, last);
            game.Driver.Frames(1);
        }
    }

    /// <summary>
    /// Null as long as there is no scenery. One without a FadeGroup would end the test with an
    /// exception.
    /// </summary>
    static float? SceneryAlpha => SceneObject.FindAnywhere<LeftScenery>()?.Get<FadeGroup>()!.Alpha;

    /// <summary>
    /// Call this when the page before has begun to leave, since the first look comes before any
    /// frame has passed. For 30 frames, either the page T must be effective and at rest, or a
    /// scenery must be there; both at once are fine. After that the scenery must be gone.
    /// </summary>
    static void ExpectSceneryUntil<T>(PlayedGame game) where T : WindowPage
    {
        for (int frame = 0; frame < 30; frame++)
        {
            bool isCovered = SceneObject.FindAnywhere<T>() is { IsEffective: true, IsAnimating: false };
            Assert.True(isCovered || SceneObject.FindAnywhere<LeftScenery>() != null, $"frame {frame}");
            game.Driver.Frames(1);
        }
        Assert.Null(SceneObject.FindAnywhere<LeftScenery>());
    }
}
