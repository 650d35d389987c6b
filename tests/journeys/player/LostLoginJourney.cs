/*
 * Checks how the title screen copes with a login that is gone or can't be read, and with damaged
 * player data on the server's side. Each test first calls Play, which creates an account in Folder
 * and returns its code. Then files are deleted, locked or overwritten, and a new PlayedGame starts
 * on the same folder. Comparing UserData's code with the one from Play tells whether the same
 * account has come back.
 */
using System.Numerics;
using kvo.api;
using kvo.client;
using kvo.client.home;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.input;

namespace kvo.journeys.player;

public sealed class LostLoginJourney : Journey
{
    /// <summary>
    /// Holds the client's saved files, among them the login. The accounts themselves lie in the
    /// folder "server" beside it, so deleting this one loses the login but not the player.
    /// </summary>
    string Saves => Path.Combine(Folder, "Save");

    [Fact]
    public void Without_a_login_the_player_can_choose_a_known_account()
    {
        string code = Play();
        Directory.Delete(Saves, recursive: true);

        using var game = new PlayedGame(Folder);
        game.GoToTitle();
        // A guest who plays already isn't offered.
        game.Game.Host.Skip(TimeSpan.FromHours(1));
        var world = game.Game.Server.World;
        // Creating the account gives only an id and a password. Logging in gives the session that
        // the request for a new player needs. As the clock was moved first, this guest is an hour
        // younger than the player, and choosing simply the latest account would fail the check of
        // the code.
        var (id, password) = world.Accounts.Create(world.Now.ToUnixTimeSeconds());
        var guest = world.Accounts.LogIn(id, password, world.AssetVersion, world.Now.ToUnixTimeSeconds());
        world.Ask(new KvoInitPlayerRequest(0), guest!.Value.Session);

        game.Driver.Tap("Sky");
        game.Driver.Tap("同意して始める");
        game.Driver.WaitFor("はい");
        game.Driver.Wait(1f);
        game.Show("lost-login");
        // Neither Escape nor a click beside the question is an answer. Otherwise a new player would begin.
        game.Driver.Press(Key.Escape);
        game.Driver.Tap(new Vector2(40f, 40f));
        game.Driver.Wait(1f);
        game.Driver.Tap("はい");
        game.Driver.WaitFor<HomeStateController>();
        Assert.Equal(code, UserData.Instance.MetaData!.Code);

        // A login whose files disappear during the game is stored again, so there is nothing to ask.
        game.CloseFirstPages();
        Directory.Delete(Saves, recursive: true);
        SceneChanger.Instance.MoveScene(SceneType.Title);
        game.GoToTitle();
        game.EnterFromTitle();
        Assert.Equal(code, UserData.Instance.MetaData!.Code);
    }

    [Fact]
    public void A_lost_account_comes_back_also_when_another_one_is_searched_first()
    {
        string code = Play();
        Directory.Delete(Saves, recursive: true);

        using var game = new PlayedGame(Folder);
        game.GoToTitle();
        SearchAnotherAccount(game);
        // These steps clear away what the search has opened, so that the title can be touched
        // again.
        game.Driver.Tap("はい");
        game.Driver.Tap("閉じる");
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        game.EnterFromTitle();
        Assert.Equal(code, UserData.Instance.MetaData!.Code);
    }

    [Fact]
    public void Whoever_has_begun_anew_by_mistake_is_asked_again_after_deleting_the_new_account()
    {
        string code = Play();
        Directory.Delete(Saves, recursive: true);
        using (var game = new PlayedGame(Folder))
        {
            game.GoToTitle();
            // "いいえ" turns down the known account, so a new player begins and the login stored in
            // the folder is now the wrong one.
            game.TapThrough("Sky", "同意して始める", "いいえ");
            game.Driver.WaitFor<HomeStateController>();
            Assert.NotEqual(code, UserData.Instance.MetaData!.Code);
        }
        using (var game = new PlayedGame(Folder))
        {
            game.GoToTitle();
            // Both popups have a button under WindowBase/Bottom/Delete, so the paths begin with
            // the popup's name.
            game.TapThrough("メニュー", "データを消す", "Confirm", "AccountDeletionPopup/WindowBase/Bottom/Delete",
                "AccountDeletionConfirmationPopup/WindowBase/Bottom/Delete", "OK");
        }

        using var again = new PlayedGame(Folder);
        again.GoToTitle();
        // With the new account deleted there is no login again, and the question must offer the
        // first account once more.
        again.TapThrough("Sky", "同意して始める", "はい");
        again.Driver.WaitFor<HomeStateController>();
        Assert.Equal(code, UserData.Instance.MetaData!.Code);
    }

    [Fact]
    public void A_login_that_can_not_be_read_at_the_moment_is_not_replaced_by_a_new_player()
    {
        string code = Play();
        using var game = new PlayedGame(Folder) { ExpectsTrouble = true };
        // The saved file is named after the number of its SaveKind.
        string login = Path.Combine(Saves, $"{(int)cSaveUtl.SaveKind.ClientCredentialId}");
        // FileShare.None keeps the client from opening the file until the block ends. The login
        // exists and is intact all the while, so taking it for missing would be wrong.
        using (File.Open(login, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            game.GoToTitle();
            game.Driver.Tap("Sky");
            game.Driver.WaitFor("読みこみエラー");
            game.Driver.Wait(1f);
            game.Show("locked-login");
            game.Driver.Tap("OK");
            // Searching for an account must stop at the same error, since it could otherwise
            // replace the login that can't be read just now.
            SearchAnotherAccount(game);
            game.Driver.WaitFor("読みこみエラー");
            game.Driver.Tap("OK");
            game.Driver.Press(Key.Escape);
            game.Driver.Wait(1f);
        }
        // The file is free again, and the old login must work as if nothing had happened.
        game.EnterFromTitle();
        Assert.Equal(code, UserData.Instance.MetaData!.Code);
    }

    [Fact]
    public void The_player_is_told_about_damaged_saved_games()
    {
        string code = Play(), players = Path.Combine(Folder, "server", "players.db");
        // An empty file holds no accounts, so the equal code below shows that the player came back
        // from another copy.
        File.WriteAllBytes(players, []);
        using (var game = new PlayedGame(Folder) { ExpectsTrouble = true })
        {
            game.GoToTitle();
            game.Driver.Tap("Sky");
            WaitForWords(game, "もどしました");
            game.Driver.Wait(1f);
            game.Show("damaged-players");
            game.Driver.Tap("OK");
            game.Driver.WaitFor<HomeStateController>();
            Assert.Equal(code, UserData.Instance.MetaData!.Code);
        }

        // The pattern also covers the files beside the database whose names begin like it, so this
        // time nothing readable is left to restore from. The message must then say that the files
        // were kept.
        foreach (string file in Directory.GetFiles(Path.GetDirectoryName(players)!, "players.db*"))
            File.WriteAllText(file, new string('x', 9000));
        using (var game = new PlayedGame(Folder) { ExpectsTrouble = true })
        {
            game.GoToTitle();
            game.Driver.Tap("Sky");
            WaitForWords(game, "消さずに残してあります");
            game.Driver.Wait(1f);
            game.Show("lost-players");
            game.Driver.Tap("OK");
            // The client still has its login, but the server no longer knows the account.
            game.Driver.WaitFor("ログインできません");
        }
    }

    /// <summary>
    /// Needs the title screen. It returns right after the search has been started, so the caller
    /// has to deal with whatever appears.
    /// </summary>
    static void SearchAnotherAccount(PlayedGame game)
    {
        game.TapThrough("メニュー", "データの引き継ぎ");
        game.Write("Id", "ABCD-EFGH");
        game.Write("Password", "lantern42");
        game.Driver.Tap("さがす");
    }

    /// <summary>
    /// Looks for a part of any text on the screen, as the messages are longer than the words. The
    /// words also serve as the description of the wait.
    /// </summary>
    static void WaitForWords(PlayedGame game, string words) =>
        game.Driver.WaitUntil(() => game.Driver.Texts().Any(text => text.Contains(words)), words);

    /// <summary>
    /// The game has ended when this returns, so the caller may delete or overwrite its files. The
    /// code is read before that.
    /// </summary>
    string Play()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        return UserData.Instance.MetaData!.Code;
    }
}
