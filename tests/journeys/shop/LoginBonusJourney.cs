/*
 * Plays the sheet of the login bonus: its story and reward on the first day, its return after a
 * change of day, and its order among other pages. The tests move the clock with Host.Skip and then
 * enter the home again, after which the sheet is awaited. Pages are looked up by type through the
 * driver or SceneObject, and the reward view on a sheet marks the moment at which it can be
 * confirmed.
 */
using kvo.api;
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.friends;
using kvo.client.home;
using kvo.client.player;
using kvo.client.shop;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.scenario;
using kvo.engine.scene;

namespace kvo.journeys.shop;

public sealed class LoginBonusJourney
{
    /// <summary>The first day begins with a story, the second one doesn't.</summary>
    [Fact]
    public void The_login_bonus_of_each_day_is_added_to_the_presents()
    {
        using var game = new PlayedGame();
        // Enters through the title step by step, because the story and the sheet that follow the
        // entry are what is tested here.
        game.GoToTitle();
        game.EnterFromTitle();
        var story = game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.WaitUntil(() => story.Lines.Count > 0, "the story begins");
        Assert.Equal("login-1", story.StartLabel);
        // The sheet follows at once, as it is loaded already.
        Assert.NotNull(BundleStock.Instance.Library.Find(AssetPath.BundleOfFolder("LoginBonus/Sheet")!));
        game.Driver.Tap("Screen");
        game.Driver.Wait(0.5f);
        game.Driver.Tap("Screen");
        game.Driver.Wait(2f);
        game.Show("login-story");
        game.Driver.Tap("スキップ");
        game.Driver.WaitFor<WindowLoginBonusPage>();
        game.Driver.WaitFor<WindowPageRewardItemViewPopup>();
        game.Show("login-reward");
        game.Driver.Tap("OK");
        game.Driver.Wait(1f);
        game.Show("login");
        game.Driver.Press(Key.Enter);
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<WindowLoginBonusPage>() == null, "the sheet closes");
        // Closes the other pages of the entry, so that the buttons of the home can be tapped.
        game.CloseFirstPages();

        game.Driver.Tap("プレゼント");
        game.Driver.WaitFor("「はじめての灯ともし」の報酬です");
        game.Driver.Tap("Window/Close");
        game.Driver.Wait(1f);

        // The day changes while the player is at home; the walk to the units and back enters the
        // home anew, and there the sheet of the second day is awaited.
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Tap("ユニット");
        game.Driver.Wait(1f);
        game.Driver.Tap("ホーム");
        game.Driver.WaitFor<WindowLoginBonusPage>();
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Show("login-second");

        // The next sheet covers this one, so the home never shows up between them.
        game.Driver.Tap("OK");
        game.Driver.Tap("LoginBonusSheet_1/Touch");
        // The assertion stands inside the condition, so it runs at each check of the wait. A check
        // that finds no sheet fails the test, even if the next sheet would come later.
        game.Driver.WaitUntil(static () =>
        {
            Assert.NotNull(SceneObject.FindAnywhere<WindowLoginBonusPage>());
            return SceneObject.FindAnywhere<WindowPageRewardItemViewBase>() != null;
        }, "the next sheet shows its reward");
    }

    /// <summary>The day may change while the player watches a recorded battle.</summary>
    [Fact]
    public void The_recorded_battles_do_not_open_over_the_login_bonus()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The same request is made twice. With 1 the day has changed, so the login bonus comes and
        // the battles must stay closed; with 0 the day is the same, and after the loop the battles
        // must open.
        foreach (int days in (int[])[1, 0])
        {
            game.Game.Host.Skip(TimeSpan.FromDays(days));
            // The request has to be set before the scene changes, since the home acts on it when
            // it is entered.
            HomeScene.BackHomeData = new HomeStateController.StateCmd(HomeStateController.AddState.OpenBattleLog);
            SceneChanger.Instance.MoveScene(SceneType.Home);
            if (days == 0) continue;

            game.Driver.WaitFor<WindowPageRewardItemViewBase>();
            Assert.Null(SceneObject.FindAnywhere<HomeWindowPageBattleLog>());
            game.CloseFirstPages();
        }
        game.Driver.WaitFor<HomeWindowPageBattleLog>();
    }

    /// <summary>The player may open a page while the second sheet loads.</summary>
    [Fact]
    public void A_sheet_covers_the_profile_that_was_opened_before_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("Whole/Player");
        // The button can be touched at this point, which gives the last check its meaning: only
        // the sheet has come in between.
        game.Driver.WaitForTouch("Menu_My_Profile/Friends");
        // Opens the sheet directly, with progress going from 1 to 2, so that it arrives while the
        // profile is open.
        WindowLoginBonusPage.ShowLoginBonus(
            [new LoginBonusStatus(new LoginBonus { sheet_id = 2, progress = 2, prev_progress = 1 })], null);
        game.Driver.WaitFor<WindowLoginBonusPage>();
        game.Driver.Wait(1f);
        game.Show("login-over-profile");
        Assert.False(game.Driver.CanTouch("Menu_My_Profile/Friends"));
    }

    /// <summary>The player has pressed a button of the home just before the sheet came.</summary>
    [Fact]
    public void A_sheet_can_be_closed_although_another_page_has_hidden_it_for_a_while()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Tap("ユニット");
        game.Driver.Wait(1f);
        game.Driver.Tap("ホーム");
        var sheet = game.Driver.WaitFor<WindowLoginBonusPage>();
        game.Driver.Wait(1f);
        // The other page opens before the sheet has been confirmed. After Escape the sheet must go
        // on to its reward, or it could never be closed.
        OtherFriendsPage.Open();
        game.Driver.WaitFor<OtherFriendsPage>();
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Driver.Tap("OK");
        game.Driver.Tap("LoginBonusSheet_1/Touch");
        // Asks the very sheet found above, because a search by type would also find a sheet that
        // came after it.
        game.Driver.WaitUntil(() => !sheet.IsAlive, "the sheet closes");
    }
}
