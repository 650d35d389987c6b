/*
 * Checks that a guest keeps one player on each server and finds it again on the next visit.
 * GuestFolder derives the folder from the server's address. Visit keeps the order around it: older
 * saves are taken over before the game opens the folder, and the login is awaited once the game
 * exists. Enter returns the player's code, which is compared between visits.
 */
using kvo.app;
using kvo.client.player;
using kvo.server;

namespace kvo.journeys;

public sealed class GuestJourneys : Journey
{
    [Theory]
    [InlineData("http://127.0.0.1:4000/", "127.0.0.1-4000"), InlineData("http://localhost:4000/", "127.0.0.1-4000")]
    [InlineData("http://[::1]:4000/", "127.0.0.1-4000"), InlineData("http://127.0.0.1:4001/", "127.0.0.1-4001")]
    [InlineData("https://Game.example/", "game.example-443"), InlineData("http://[fe80::1]:80/", "fe80..1-80")]
    public void A_server_has_one_folder_by_all_names_of_this_machine(string address, string folder) =>
        Assert.Equal(Path.Combine(Folder, "servers", folder), new GuestFolder(Folder, new Uri(address)).FullName);

    [Fact]
    public void A_guest_of_two_servers_keeps_a_player_on_each()
    {
        using var first = LocalGame.StartServer(Path.Combine(Folder, "first"), TimeProvider.System);
        using var second = LocalGame.StartServer(Path.Combine(Folder, "second"), TimeProvider.System);
        // Earlier versions had one folder for both. Its login belongs to the server that is visited later.
        string shared = Path.Combine(Folder, "servers", "127.0.0.1"), known, other;
        using (var game = new PlayedGame(shared, first.Address)) known = Enter(game);

        using (var game = Visit(second.Address))
        {
            game.ExpectsTrouble = true;
            game.GoToTitle();
            game.Driver.Tap("Sky");
            game.Driver.WaitFor("ログインできません");
            game.Driver.Tap("はい");
            other = Enter(game);
        }
        // The login that the second server refused must still be there for the first one. After
        // that, nothing may remain of the shared folder.
        using (var game = Visit(first.Address)) Assert.Equal(known, Enter(game));
        Assert.False(Directory.Exists(shared));
        using (var game = Visit(second.Address)) Assert.Equal(other, Enter(game));
        using (var game = Visit(first.Address)) Assert.Equal(known, Enter(game));
    }

    [Fact]
    public void A_guest_who_reaches_no_host_is_told_what_to_do()
    {
        // Nobody answers at this port.
        using var game = Visit(new Uri("http://127.0.0.1:1/"));
        game.ExpectsTrouble = true;
        game.Driver.WaitFor("つながりません");
        game.Show("host-closed");
    }

    PlayedGame Visit(Uri server)
    {
        var guest = new GuestFolder(Folder, server);
        guest.TakeOverSaves();
        var game = new PlayedGame(guest.FullName, server);
        guest.AwaitLogin();
        return game;
    }

    static string Enter(PlayedGame game)
    {
        game.GoToTitle();
        game.EnterFromTitle();
        return UserData.Instance.MetaData!.Code;
    }
}
