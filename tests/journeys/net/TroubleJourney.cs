using kvo.client.shell;
using kvo.database;
using kvo.server.hosting;

namespace kvo.journeys.net;

public sealed class TroubleJourney
{
    [Fact]
    public void Whatever_the_server_does_the_player_comes_home_in_the_end()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        var faults = game.Game.Server.Options.Faults;
        game.GoToTitle();

        faults.Add(Fault.CutLine with { Path = "auth/handshake" });
        faults.Add(Fault.Nonsense with { Path = "unit/all" });
        driver.Tap("Sky");
        driver.Tap("同意して始める");
        driver.WaitFor(Text(eMessage.NETWORK_ERROR_WITH_HTTP_STATUS_CODE, 0L));
        driver.Wait(1f);
        game.Show("trouble-no-answer");
        driver.Tap("もう一度");
        // The login goes on where it was, as far as the next fault.
        driver.WaitFor(Text(eMessage.NETWORK_ERROR_UNKNOWN));
        driver.Tap("タイトルへ");
        game.GoToTitle();

        faults.Add(Fault.Maintenance with { Path = "player/get" });
        driver.Tap("Sky");
        driver.WaitFor(Text(eMessage.TITLE_MAINTENANCE, "Kvo"));
        driver.Wait(1f);
        game.Show("trouble-maintenance");
        driver.Tap("Common_MaintenancePopup/WindowBase/Bottom/Ok");
        game.GoToTitle();

        // So long nobody asks again.
        driver.Wait(30f);
        game.EnterFromTitle();
    }

    static string Text(eMessage message, params object[] values) => cMessageExpand.GetMessage(message, values).message;
}
