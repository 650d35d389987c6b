/*
 * Plays the moving and deleting of accounts through the client's own screens, then checks the
 * client's data, the stored login and the server's world. A folder stands for a machine: a game
 * that starts in the folder of an earlier one continues with its login, and a new folder knows
 * nobody. With a server address the game joins that server, and with null it brings its own,
 * reachable as game.Game.Server. ExpectsTrouble is set for the games in which a login or a
 * deletion is made to fail.
 */
using kvo.app;
using kvo.client;
using kvo.client.account;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.ui;
using kvo.database;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.ui;
using kvo.server.hosting;

namespace kvo.journeys;

public sealed class AccountJourneys : Journey
{
    [Fact]
    public void An_account_can_be_moved_to_another_machine_with_a_password()
    {
        using var server = LocalGame.StartServer(Path.Combine(Folder, "server"), TimeProvider.System);
        string code;
        using (var old = new PlayedGame(Path.Combine(Folder, "old"), server.Address))
        {
            old.GoHome();
            code = UserData.Instance.MetaData!.Code;
            // The last assertion of this test depends on this choice: the player who later begins
            // anew in this folder must not be left with deck 3, which would be empty.
            FormationData.ChosenNumber = 3;
            old.Driver.Tap("メニュー");
            old.Driver.Tap("データの引き継ぎ");
            // Seven characters are refused as too short, while the nine of "lantern42" are
            // accepted.
            old.Write("Password", "short12");
            old.Write("Again", "short12");
            old.Driver.Tap("Ok");
            old.Driver.WaitFor(cMessageExpand.GetText(eMessage.DATA_COOPERATION_PASSWORD_TOO_SHORT));
            old.Write("Password", "lantern42");
            old.Write("Again", "lantern42");
            // The refusal has to vanish while the new password is written, before Ok is tapped
            // again.
            Assert.Null(old.Driver.Find(cMessageExpand.GetText(eMessage.DATA_COOPERATION_PASSWORD_TOO_SHORT)));
            old.Show("link-password");
            old.Driver.Tap("Ok");
            old.Driver.WaitFor(code);
            old.Driver.WaitFor("lantern42");
        }

        using var fresh = new PlayedGame(Path.Combine(Folder, "new"), server.Address);
        fresh.GoToTitle();
        fresh.Driver.Tap("メニュー");
        fresh.Driver.Tap("データの引き継ぎ");
        fresh.Write("Id", code);
        fresh.Write("Password", "wrong4242");
        fresh.Driver.Tap("さがす");
        fresh.Driver.WaitFor(cMessageExpand.GetText(eMessage.DATA_COOPERATION_PASSWORD_EXPIRED));
        fresh.Show("link-refused");
        fresh.Driver.Tap("閉じる");
        Find();
        fresh.Show("link-found");
        // The present account would be lost, so somebody who presses Enter twice must not take over the other one.
        fresh.Driver.Press(Key.Enter);
        // Gives a takeover time to show itself. Without the wait, the check below would pass even
        // if Enter had started one.
        fresh.Driver.Wait(1f);
        Assert.NotNull(SceneObject.FindAnywhere<DataCooperationRequestConfirmationPopup>());
        long linked = server.World.Accounts.PlayerOf(code)!.Value;
        // The link goes after the search has found it but before the player confirms. The takeover
        // must therefore check it again, and it answers with the same message as for a wrong
        // password.
        server.World.Arrange(linked, call => call.World.Links.Remove(linked)); // as a day later
        fresh.Driver.Tap("引き継ぐ");
        fresh.Driver.WaitFor(cMessageExpand.GetText(eMessage.DATA_COOPERATION_PASSWORD_EXPIRED));
        fresh.Driver.Tap("閉じる");

        server.World.Arrange(linked, call => call.World.Links.Set(linked, "lantern42", call.Now));
        fresh.Driver.Wait(1f);
        // The search has logged in, so there is an account now.
        Assert.True(fresh.Driver.WaitFor("List/Delete").Get<Button>()!.Interactable);
        fresh.Driver.Tap("データの引き継ぎ");
        // The code in lower case has to find the same player.
        fresh.Write("Id", code.ToLowerInvariant());
        Find();
        fresh.Driver.Tap("引き継ぐ");
        fresh.Driver.Tap(cMessageExpand.GetText(eMessage.COMMON_CLOSE));
        Assert.True(fresh.Driver.WaitFor("List/Delete").Get<Button>()!.Interactable);
        fresh.EnterFromTitle();
        Assert.Equal(code, UserData.Instance.MetaData!.Code);
        // The client's data hangs on static instances such as UserData.Instance, so this game ends
        // before the next one begins. The using declaration disposes it once more at the end of
        // the method.
        fresh.Dispose();

        // This folder still holds the login from before the takeover, which the server now
        // refuses. The player is then asked whether to begin anew.
        using var left = new PlayedGame(Path.Combine(Folder, "old"), server.Address) { ExpectsTrouble = true };
        left.GoToTitle();
        left.Driver.Tap("Sky");
        left.Driver.WaitFor("ログインできません");
        // Enter also begins the game at the title. Somebody who presses it twice must not give up the login.
        left.Driver.Wait(1f);
        left.Driver.Press(Key.Enter);
        left.Driver.Wait(1f);
        // If Enter had answered the question, this button would be gone and the tap would fail.
        left.Driver.Tap("はい");
        left.GoHome();
        Assert.NotEqual(code, UserData.Instance.MetaData!.Code);
        // The new player has no units in the deck that the old one had chosen here.
        Assert.False(UserData.Instance.GetFormationData().Chosen.IsEmpty());

        // Writes only the password, so the Id must be in its field already: the first search uses
        // the one left from the refused attempt, the second the one written just before.
        void Find()
        {
            fresh.Write("Password", "lantern42");
            fresh.Driver.Tap("さがす");
            fresh.Driver.WaitFor<DataCooperationRequestConfirmationPopup>();
        }
    }

    /// <summary>
    /// True plays with the game's own server, false with a separate one.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void After_deleting_an_account_the_player_begins_anew(bool isOwnServer)
    {
        using var server = isOwnServer
            ? null : LocalGame.StartServer(Path.Combine(Folder, "server"), TimeProvider.System);
        string player = Path.Combine(Folder, "player"), code;
        using (var first = new PlayedGame(player, server?.Address))
        {
            first.GoHome();
            code = UserData.Instance.MetaData!.Code;
        }

        using var game = new PlayedGame(player, server?.Address);
        game.GoToTitle();
        // The volume belongs to the machine and not to the account, so the 0.5 must still be there
        // after the deletion.
        SoundManager.Instance.SetVolumeRate(eSoundPlayerType.Bgm, isMute: true, 0.5f);
        game.Driver.Tap("メニュー");
        game.Driver.Tap("データを消す");
        game.Driver.WaitFor(code);
        game.Show("delete-account");
        // The whole path is needed, because the menu, this popup and its confirmation each have a
        // button named Delete. This first tap comes before the box is ticked and must only bring
        // up the reminder.
        game.Driver.Tap("AccountDeletionPopup/WindowBase/Bottom/Delete");
        game.Driver.WaitFor("先に、上のチェックを入れてください");
        game.Show("delete-account-unchecked");
        game.Driver.Tap("Confirm");
        game.Driver.Tap("AccountDeletionPopup/WindowBase/Bottom/Delete");
        game.Driver.Tap("AccountDeletionConfirmationPopup/WindowBase/Bottom/Delete");
        game.Driver.Tap(cMessageExpand.GetText(eMessage.COMMON_BUTTON_OK));
        Assert.False(ClientCredential.Exists());
        Assert.Equal(0.5f, SoundManager.Instance.GetVolumeRate(eSoundPlayerType.Bgm));
        // A guest's player isn't offered after the player was promised a new beginning.
        KnownPlayer.List = static () =>
            [new KnownPlayer("", "guest", 1, IsPresent: false, static () => new("", ""), static () => { })];
        game.EnterFromTitle();
        Assert.NotEqual(code, UserData.Instance.MetaData!.Code);
        // The login is gone from the folder in both cases; here the player must have left the
        // server's world, too.
        if (isOwnServer) Assert.DoesNotContain(game.Game.Server.World.ListPlayers(), known => known.Code == code);
    }

    [Fact]
    public void The_ways_to_link_two_machines_open_after_the_notes_were_read()
    {
        using var game = new PlayedGame();
        game.GoToTitle();
        WindowPageManager.Instance.OpenDialog<WindowCooperationPage>(
            cCooperationPopupPrefabDataExpand.GetPrefabPath(eCooperationPopupPrefabData.Base),
            static page => page.Setup(isSender: true));
        // Each way has a button Off until the notes are ticked and a button On afterwards.
        // Touching Off must say what is missing.
        game.TapThrough("Cooperation_1/Off");
        game.Driver.WaitFor("注意事項の内容を確認してチェックボックスにチェックを入れてください");
        game.TapThrough("Check", "Cooperation_1/On", "Cancel", "Cooperation_2/On");
        game.Driver.WaitFor("アカウントで引き継ぎますか？");
    }

    [Fact]
    public void An_account_can_be_deleted_as_soon_as_it_exists_even_if_its_first_login_has_failed()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoToTitle();
        game.Driver.Tap("メニュー");
        Assert.False(game.Driver.WaitFor("List/Delete").Get<Button>()!.Interactable);
        game.Driver.Tap("メニュー");
        // Only the login itself meets the maintenance, so the account has been made by the time it
        // fails. Delete, grey before, must then be open to the player.
        game.Game.Server.Options.Faults.Add(Fault.Maintenance with { Path = "auth/login/credential" });
        game.TapThrough("Sky", "同意して始める", "OK", "メニュー");
        Assert.True(game.Driver.WaitFor("List/Delete").Get<Button>()!.Interactable);
    }

    [Fact]
    public void A_player_who_cannot_be_deleted_keeps_the_login()
    {
        using (var first = new PlayedGame(Folder, null)) first.GoHome();
        using var game = new PlayedGame(Folder, null) { ExpectsTrouble = true };
        game.GoToTitle();
        // Keeps the earlier list in a variable of its own. A lambda that read KnownPlayer.List
        // instead would call itself without end.
        var list = KnownPlayer.List!;
        KnownPlayer.List = () => list().Select(
            static player => player with { Delete = static () => throw new IOException("The disk is full.") });
        game.TapThrough("メニュー", "データを消す", "Confirm", "AccountDeletionPopup/WindowBase/Bottom/Delete",
            "AccountDeletionConfirmationPopup/WindowBase/Bottom/Delete");
        game.Driver.WaitFor(cMessageExpand.GetText(eMessage.ACCOUNT_DELETION_FAILURE));
        // The player still exists, and without the login nobody could return to it.
        Assert.True(ClientCredential.Exists());
    }

    [Fact]
    public void New_terms_are_shown_before_the_next_login()
    {
        using var server = LocalGame.StartServer(Path.Combine(Folder, "server"), TimeProvider.System);
        using var game = new PlayedGame(Path.Combine(Folder, "player"), server.Address);
        game.GoToTitle();
        // The saved number is one above the Version that UseTerms gives here, and this difference
        // has to bring up the terms.
        cSaveUtl.Save(new UseTerms().Version + 1, cSaveUtl.SaveKind.UseTermsVersion);
        game.Driver.Tap("Sky");
        game.Driver.WaitFor<UseTermsConfirmationPopup>();
        game.Show("terms");
        // No account may be made before the player has agreed. Agreeing then continues the login
        // without another tap on the title.
        Assert.False(ClientCredential.Exists());
        game.Driver.Tap("同意して始める");
        game.Driver.WaitUntil(ClientCredential.Exists, "the player is known");
        Assert.False(new UseTerms().NeedsUseTermsConfirmation);
    }
}
