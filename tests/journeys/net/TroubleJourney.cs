/*
 * Lets the server fail chosen requests and checks that the player gets a message and can go on,
 * either by trying again or by way of the title. A fault is a copy of a ready-made one with the
 * path of an operation, added to the server's options. It has to be there before the step that
 * sends the request. Each game sets ExpectsTrouble, since failures are part of the plan here.
 */
using kvo.client;
using kvo.client.home;
using kvo.client.net;
using kvo.client.ui;
using kvo.database;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys.net;

public sealed class TroubleJourney
{
    [Fact]
    public void After_a_failed_request_the_player_can_try_again_or_go_to_the_title()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        var driver = game.Driver;
        var faults = game.Game.Server.Options.Faults;
        game.GoToTitle();
        string[] operations = ["auth/login/credential", "player/init", "unit/all", "item/list"];
        foreach (string operation in operations) faults.Add(Fault.CutLine with { Path = operation });
        driver.Tap("Sky");
        driver.Tap("同意して始める");
        // The line is cut before any answer, so the status in the message is 0. A broken answer
        // further down gives 500.
        driver.WaitFor(Text(eMessage.NETWORK_ERROR_WITH_HTTP_STATUS_CODE, 0L));
        driver.Wait(1f);
        game.Show("trouble-no-answer");
        // The request waits below its cover, but Enter reaches the yellow button as a finger does.
        driver.Press(Key.Enter);
        driver.Wait(1f);
        // Each of the four faults hits one request. Enter has already repeated the first, so three
        // more taps are left for the other three.
        foreach (string _ in operations[1..]) driver.Tap("もう一度");
        driver.WaitFor<HomeStateController>();
        game.CloseFirstPages();

        // During a change of home states.
        driver.Tap("Left/Tiles/Menu");
        driver.WaitFor<OtherSubMenuPage>();
        driver.Wait(1f);
        // Added only when the menu has settled, so that it strikes the request sent on the way
        // back to home.
        faults.Add(Fault.Broken with { Path = "inbox/list/seq_start" });
        driver.Press(Key.Escape);
        driver.WaitFor(Text(eMessage.NETWORK_ERROR_WITH_HTTP_STATUS_CODE, 500L));
        game.Show("trouble-between-states");
        // A token that can't be sent at all has to be forgotten at the title.
        Configuration.ApiKeyExtra["x-qz-token"] = "灯";
        driver.Tap("タイトルへ");
        game.GoToTitle();
        // Consent was given at the first entry, so now the sky alone leads home.
        driver.Tap("Sky");
        driver.WaitFor<HomeStateController>();
    }

    /// <summary>
    /// The server would count the login bonus as seen, and its story would begin in front of the title.
    /// </summary>
    [Fact]
    public void The_login_bonus_waits_when_a_failure_before_it_leads_back_to_the_title()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoToTitle();
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "mission/list/category" });
        game.Driver.Tap("Sky");
        game.Driver.Tap("同意して始める");
        game.Driver.Tap("タイトルへ");
        game.GoToTitle();
        game.Driver.Tap("Sky");
        // The bonus is expected at this second entry, because the first one broke off before it.
        game.CloseLoginBonus();
    }

    [Fact]
    public void A_present_that_can_not_be_asked_for_is_not_said_to_lack_room()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Arrange(static call => call.Delivery.Post("wallet.point.gold", 10));
        game.Driver.Tap("プレゼント");
        // The list is already open, so only the request that accepts the present breaks.
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "inbox/message/open" });
        game.Driver.Tap("受け取る");
        game.Driver.Tap("タイトルへ");
        game.Driver.Wait(0.5f);
        // The half second before this gives a wrong second message time to appear.
        Assert.Null(SceneObject.FindAnywhere<WindowMessagePopup>());
    }

    [Fact]
    public void A_failure_on_top_of_a_new_day_ends_at_a_title_that_can_be_played()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "wallet/all" });
        // The first request after the skipped day makes the client notice the new day. The second
        // one then fails while that announcement is still waiting for its OK.
        ServerAccessManager.Instance.GetGachaList(null, null);
        game.Driver.WaitUntil(() => game.Driver.CanTouch("OK"), "the new day is announced");
        ServerAccessManager.Instance.GetWallets(null, null);
        // The failure lies on top of the announcement, so it has to be answered first.
        game.Driver.Tap("タイトルへ");
        game.Driver.Tap("OK");
        game.GoHome();
    }

    static string Text(eMessage message, params object[] values) => cMessageExpand.GetText(message, values);
}
