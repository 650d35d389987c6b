/*
 * Follows a player through the title screen. The first journey goes from the logo by way of the
 * menu and the news to the home, and watches that nothing flashes, opens twice or stays open. The
 * second holds the player back with a flag of the server's world and then lets the same running
 * game in. The third reads the log to see what is reported at the first login.
 */
using kvo.client.account;
using kvo.client.home;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.scene;

namespace kvo.journeys;

public sealed class TitleJourney
{
    /// <summary>
    /// The sound that a tap on the sky has to cause.
    /// </summary>
    const int Decide = 200006;

    [Fact]
    public void A_new_player_gets_from_the_logo_to_the_home()
    {
        using var game = new PlayedGame();
        // The sky of the title lies behind the logo already, and would flash if the screen weren't dark.
        while (game.Driver.Find("Title_CompanyLogo") == null)
        {
            // Checked in each frame, since a flash could last for just one.
            Assert.True(SceneObject.FindAnywhere<TitleScene>() == null || IsDark);
            game.Driver.Frames(1);
        }
        game.Show("logo");
        game.GoToTitle();
        game.Show("title");
        // A double click opens it, too.
        var menu = game.Driver.WaitForTouch("メニュー");
        game.Driver.Tap(menu);
        game.Driver.Tap(menu);
        game.Driver.Tap("お知らせ");
        game.Driver.WaitFor<HomeWindowPageNews>();
        game.Show("title-news");
        game.Driver.Press(Key.Escape);
        game.Driver.WaitUntil(
            static () => !WindowPageManager.Instance.IsOpened(typeof(HomeWindowPageNews)), "the news close");
        // The next Escape is meant for the menu, so the closing of the news gets time to finish
        // first.
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.WaitUntil(() => game.Driver.Find("データを消す") == null, "the menu closes");
        // Had the double tap opened two menus, one of them would still be here after a single
        // Escape.
        Assert.Null(SceneObject.FindAnywhere<WindowPopupPage>());
        game.EnterFromTitle();
        game.Driver.Wait(3f);
        game.Show("title-home");
        // The news have been opened at the title already, so the home must not point to them.
        Assert.Null(game.Driver.Find("News/Badge"));
    }

    /// <summary>
    /// A cover that is missing or inactive counts as not dark, and so does one that is still
    /// fading, up to an alpha of 0.9.
    /// </summary>
    static bool IsDark =>
        CanvasCoverManager.Instance.Object.FindBelow("Fade") is { IsActive: true } fade
        && fade.Get<ImageDrawObject>()!.GetColor() is { A: > 0.9f };

    [Fact]
    public void Before_the_opening_the_title_asks_the_player_to_wait()
    {
        using var game = new PlayedGame();
        game.Game.Server.World.IsBeforeDownload = true;
        game.GoToTitle();
        Assert.Null(game.Driver.Find("メニュー"));
        var ear = Ear.Open();
        game.Driver.Tap("Sky");
        Assert.True(ear.Hears(Decide), "The tap that starts the game is heard.");
        game.Driver.WaitFor("もうすぐ始まります");
        game.Driver.Wait(1f);
        game.Show("title-before-download");
        game.Driver.Tap("タイトルへ");
        game.Driver.Wait(1f);

        // The game isn't restarted: the next try has to notice the change by itself.
        game.Game.Server.World.IsBeforeDownload = false;
        game.EnterFromTitle();
    }

    [Fact]
    public void The_first_login_is_reported()
    {
        const string mark = "tracking: ";
        var reported = new List<string>();
        Log.Written += Note;
        try
        {
            using var game = new PlayedGame();
            game.GoHome();
        }
        finally { Log.Written -= Note; }
        // The whole list is compared, so a wrong order or a report that comes twice fails as well.
        Assert.Equal(["started, JPY", "registration", "login"], reported);

        void Note(LogLevel level, string text)
        {
            // Cuts off the mark and the white space at the end: "tracking: login" is noted as
            // "login".
            if (text.StartsWith(mark, StringComparison.Ordinal)) reported.Add(text[mark.Length..].TrimEnd());
        }
    }
}
