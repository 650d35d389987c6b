/*
 * Starts the game while its login can't be stored, once because a plain file takes the place of
 * the save folder and once because the server's store refuses to write. Both tests lift the
 * obstacle while the error is still shown and go on in the same game, which proves that it
 * recovers without a restart.
 */
using kvo.client.home;
using kvo.client.player;

namespace kvo.journeys;

public sealed class SaveJourneys : Journey
{
    [Fact]
    public void A_new_game_does_not_begin_if_its_login_can_not_be_saved()
    {
        string saves = Path.Combine(Folder, "Save");
        // A file with the folder's name keeps the folder from being created, so the login has
        // nowhere to go.
        File.WriteAllText(saves, "no folder");
        using var game = new PlayedGame(Folder) { ExpectsTrouble = true };
        game.GoToTitle();
        game.Driver.Tap("Sky");
        game.Driver.Tap("同意して始める");
        game.Driver.WaitFor("保存エラー");
        game.Show("trouble-saves");

        File.Delete(saves);
        game.Driver.Tap("OK");
        game.EnterFromTitle();
    }

    [Fact]
    public void A_player_whose_login_is_lost_comes_back_as_soon_as_a_new_one_can_be_stored()
    {
        string code;
        using (var game = new PlayedGame(Folder))
        {
            game.GoHome();
            code = UserData.Instance.MetaData!.Code;
        }
        // The second game runs in the same Folder and must come back to the old code, so only the
        // login is removed here.
        Directory.Delete(Path.Combine(Folder, "Save"), recursive: true);

        using var again = new PlayedGame(Folder) { ExpectsTrouble = true };
        var driver = again.Driver;
        again.GoToTitle();
        var store = again.Game.Server.World.Store;
        store.Run("pragma query_only = on");
        driver.Tap("Sky");
        driver.Tap("同意して始める");
        driver.Tap("はい");
        driver.WaitFor("保存エラー");

        store.Run("pragma query_only = off");
        driver.Tap("OK");
        driver.Tap("Sky");
        driver.Tap("はい");
        driver.WaitFor<HomeStateController>();
        Assert.Equal(code, UserData.Instance.MetaData!.Code);
    }
}
