using kvo.client.friends;
using kvo.client.quest;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.input;
using kvo.engine.scene;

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
