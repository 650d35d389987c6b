/*
 * Lets requests, file loads or scene changes go wrong around the login and checks that the player
 * still arrives. Faults are put into the options of the game's own server, or thrown from a log
 * handler. Tests that only care about arriving use GoOnUntil, which taps whatever button leads on.
 * The others tap exact steps, because there the moment of a reply or key press matters.
 */
using kvo.client.battle;
using kvo.client.home;
using kvo.client.net;
using kvo.client.shop;
using kvo.client.ui;
using kvo.database;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys;

/// <summary>
/// Whatever goes wrong at the start, the player gets to a title that accepts touches, and from there home.
/// </summary>
public sealed class WaysBackJourneys
{
    /// <summary>The buttons of a player who only wants to go on, the most direct ones first.</summary>
    static readonly string[] WaysOn = ["タイトルへ", "OK", "同意して始める", "見ながら始める", "スキップ", "Sky"];

    /// <summary>
    /// Each row names the request that fails and how. The test puts the path into the fault, and
    /// the other properties stay as they are, so only the first row sets a number of times itself.
    /// </summary>
    public static TheoryData<string, Fault> Troubles => new()
    {
        { "", Fault.CutLine with { Times = 8 } },
        { "appenv/ep-conf", Fault.CutLine },
        { "maintenance/check", Fault.Maintenance },
        { "asset_bundle/version", Fault.CutLine },
        { "auth/handshake", Fault.CutLine },
        { "auth/credential/issue", Fault.Broken },
        { "auth/login/credential", Fault.Maintenance },
        { "player/init", Fault.NoAnswer },
        { "player/get", Fault.Maintenance },
        { "prefs/list", Fault.CutLine },
        { "wallet/all", Fault.AssetsChanged },
        { "item/list", Fault.HalfReply },
        { "skin/all", Fault.Nonsense },
    };

    [Theory]
    [MemberData(nameof(Troubles))]
    public void After_a_failure_during_the_login_the_player_can_try_again(string operation, Fault trouble)
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        // The with expression makes a copy, so the shared fault keeps its own path for other
        // tests.
        game.Game.Server.Options.Faults.Add(trouble with { Path = operation });
        GoOnUntil(game, static () => SceneObject.FindAnywhere<HomeStateController>() != null);
        // A fault that is left over was never used, and then the player would have arrived without
        // meeting any trouble.
        Assert.True(game.Game.Server.Options.Faults.IsEmpty, $"{operation} was never asked for");
    }

    /// <summary>The error happens while this file loads: a page of the title, or a table that it prepares.</summary>
    [Theory, InlineData("Title_FirstDownload.prefab"), InlineData(MasterDataTables.FILE_NAME_GACHA_PRIZE_DATA)]
    public void After_an_error_during_the_login_the_player_can_try_again(string file)
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        bool hasFailed = false;
        // The handler runs inside the call that writes the log, so its exception comes up in the
        // middle of the code that loads the file. The event is static, hence the finally block.
        Log.Written += FailOnce;
        try { GoOnUntil(game, static () => SceneObject.FindAnywhere<HomeStateController>() != null); }
        finally { Log.Written -= FailOnce; }
        // Shows that the file was really loaded and the error thrown. Otherwise the arrival would
        // prove nothing.
        Assert.True(hasFailed);

        void FailOnce(LogLevel level, string text)
        {
            if (hasFailed || level != LogLevel.Info || !text.Contains(file, StringComparison.Ordinal)) return;

            // Set before the throw, so that the next attempt to load the file succeeds, and so
            // does any log entry that mentions it meanwhile.
            hasFailed = true;
            throw new InvalidOperationException("broken on purpose");
        }
    }

    [Fact]
    public void After_maintenance_in_the_tutorial_the_first_battle_can_be_started()
    {
        using var game = new PlayedGame(hasTutorial: true) { ExpectsTrouble = true };
        game.Game.Server.Options.Faults.Add(Fault.Maintenance with { Path = "quest/start" });
        // Here the goal is the battle, not the home: the start of the quest is refused once and
        // has to work when it is tried again.
        GoOnUntil(game, static () => SceneObject.FindAnywhere<GameScene>() != null);
        Assert.True(game.Game.Server.Options.Faults.IsEmpty);
    }

    /// <summary>The second login doesn't ask the server again, so its failure is known at once.</summary>
    [Fact]
    public void The_player_can_read_at_every_login_that_the_server_is_closed()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.Game.Server.Options.Faults.Add(Fault.Maintenance with { Path = "player/get" });
        game.GoToTitle();
        // The agreement is needed at the first login only. The second one below starts with the
        // sky alone.
        game.TapThrough("Sky", "同意して始める", "OK");
        game.GoToTitle();
        game.Driver.Tap("Sky");
        game.Driver.WaitFor<WindowMaintenancePopup>();
        // The message must stay until the player has read it. Five seconds are enough to notice if
        // something else closes it.
        game.Driver.Wait(5f);
        Assert.NotNull(SceneObject.FindAnywhere<WindowMaintenancePopup>());
        game.Driver.Tap("OK");
        game.GoToTitle();
    }

    [Fact]
    public void A_reply_that_comes_while_the_title_begins_locks_nobody_out()
    {
        using var game = new PlayedGame();
        game.GoHome();
        SceneChanger.Instance.MoveScene(SceneType.Title);
        // Waits only until the title is the current scene, not until it accepts touches. The
        // request below is sent in that gap, so its reply arrives while the title is still being
        // set up.
        game.Driver.WaitUntil(
            static () => SceneChanger.Instance.GetNowScene().SceneType == SceneType.Title, "the title begins");
        ServerAccessManager.Instance.GetPlayer(null, null);
        game.GoToTitle();
        game.EnterFromTitle();
    }

    [Fact]
    public void The_login_bonus_never_opens_over_the_title()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        // This request fails only after the home has been reached, so the player is sent back at a
        // time when the login bonus could still be on its way.
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "inbox/list/seq_start" });
        game.GoToTitle();
        game.EnterFromTitle();
        game.Driver.Tap("タイトルへ");
        game.GoToTitle();
        // Gives a late login bonus time to appear before its absence is checked.
        game.Driver.Wait(5f);
        Assert.Null(SceneObject.FindAnywhere<WindowLoginBonusPage>());
    }

    [Fact]
    public void The_back_key_does_nothing_while_the_home_gets_dark_or_light()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("クエスト");
        game.Driver.Wait(3f);
        SceneChanger.Instance.MoveScene(SceneType.Title);
        // Far enough for the change of scene to have begun, but too early for it to be over.
        game.Driver.Frames(25);
        game.Driver.Press(Key.Escape);
        game.GoToTitle();
        game.Driver.Wait(5f);

        game.EnterFromTitle();
        game.Driver.WaitUntil(static () => !CanvasCoverManager.Instance.IsAnyCoverCalled, "the screen gets light");
        // Makes sure that the key below is pressed during the change. If the home were already
        // finished, Escape could rightly open a page and the test would check something else.
        Assert.True(SceneChanger.Instance.IsChanging);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(3f);
        Assert.Null(SceneObject.FindAnywhere<WindowPopupPage>());
    }

    /// <summary>
    /// Acts once per second of the game, at most 240 times, and looks at the goal before each step,
    /// so nothing is tapped after the arrival. If the goal isn't reached, the assertion lists the
    /// texts on the screen, which shows where the player is stuck.
    /// </summary>
    static void GoOnUntil(PlayedGame game, Func<bool> hasArrived)
    {
        for (int second = 0; second < 240 && !hasArrived(); second++)
        {
            game.Driver.Wait(1f);
            // The order of WaysOn decides: if both "OK" and "Sky" can be touched, "OK" is tapped.
            // If none can, the result is null and the loop just waits for another second.
            if (WaysOn.FirstOrDefault(game.Driver.CanTouch) is { } way) game.Driver.Tap(way);
        }
        Assert.True(hasArrived(), $"The player is stuck at: {string.Join(" | ", game.Driver.Texts())}");
    }
}
