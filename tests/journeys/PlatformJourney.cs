using kvo.app;
using kvo.engine.scene;
using kvo.engine.system;
using Vantor.Sdk;

namespace kvo.journeys;

public sealed class PlatformJourney
{
    [Fact]
    public void With_the_platform_its_menu_is_above_every_scene()
    {
        var pages = new List<string>();
        var note = (Uri page) => pages.Add(page.AbsolutePath);
        // The event is static, so the handler is removed in the finally block. Otherwise it would
        // go on noting pages opened by later tests.
        AddressOpener.Opened += note;
        try
        {
            using var game = new PlayedGame(platform: PublisherPlatform.StandIn) { ExpectsTrouble = true };
            game.GoHome();
            game.Driver.Tap("platform/Menu/MenuButton");
            game.Driver.Tap("マイゲーム");
            game.Show("platform");
            Assert.Equal(["/platform/pages/MyGames"], pages);
        }
        finally { AddressOpener.Opened -= note; }
    }

    [Fact]
    public void Nothing_of_the_platform_runs_unless_it_is_switched_on()
    {
        using var game = new PlayedGame();
        game.GoToTitle();
        Assert.Null(SceneObject.FindAnywhere<Vantor.Sdk.Vantor>());
        Assert.False(AndroidNativePlugin.isInitialized);
        Assert.Null(game.Game.Server.Options.Platform);
    }
}
