/*
 * Plays the home screen in a running game: what opens by itself on arrival, how the back key and
 * repeated presses behave, and how the stamina display, the speaking unit, rank announcements and
 * guides act when the player leaves and returns. Tests drive the game through its Driver and then
 * read the game's singletons, such as WindowPageManager and UserData, or the scene's objects. A
 * check that nothing opens comes after a wait, because a window could still appear late.
 */
using System.Numerics;
using kvo.client;
using kvo.client.flow;
using kvo.client.friends;
using kvo.client.home;
using kvo.client.player;
using kvo.client.ui;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.server.hosting;
using ServerData;

namespace kvo.journeys.home;

/// <summary>
/// Folder comes from Journey. Games opened on the same Folder one after the other share what was
/// saved, which the news test relies on.
/// </summary>
public sealed class HomeJourneys : Journey
{
    /// <summary>
    /// Three arrivals are compared: the first day opens nothing, the next day opens the pictures
    /// and then the news, and a second game on the same folder opens nothing again.
    /// </summary>
    [Fact]
    public void News_open_by_themselves_only_once()
    {
        // The block ends the first game before the second one opens the same folder.
        using (var game = new PlayedGame(Folder))
        {
            var driver = game.Driver;
            game.GoToTitle();
            game.EnterFromTitle();
            game.CloseLoginBonus();
            driver.Wait(3f);
            Assert.False(WindowPageManager.Instance.IsAnyOpened());

            // On the first day the home shows less.
            NextDay(game);
            // Leaving for another tab and coming back makes the home look again at what it has to
            // show after the day has changed.
            driver.Tap("ユニット");
            driver.Wait(1f);
            driver.Tap("ホーム");
            game.CloseLoginBonus();
            driver.WaitFor<WindowAnnounceImagePopup>();
            driver.Wait(1f);
            game.Show("home-announcement");
            driver.Tap("AnnounceImagePopup/Right");
            // The Left button shows that the popup has moved on from its first picture.
            driver.WaitFor("AnnounceImagePopup/Left");
            driver.Tap("AnnounceImagePopup/Close");

            driver.WaitFor<HomeWindowPageNews>();
            driver.Wait(1f);
            game.Show("home-news");
            driver.Tap("常夏の空島まつり、始まりました");
            driver.WaitFor<cNewsDialog>();
            driver.Wait(1f);
            game.Show("home-news-entry");
            driver.Tap("News_Dialog/WindowBase/Close");
            driver.Tap("News_List/Close");
            driver.Wait(1f);
            Assert.Null(driver.Find("News/Badge"));
            game.Show("home");

            // The first picture is in its place from the beginning, although it was added before the window opened.
            WindowAnnounceImagePopup.CreateAsync(static popup =>
            {
                popup.Setup([.. AnnounceImageDataBase.Instance.GetVisibleDatas()]);
                popup.OpenAsDialog();
            });
            var pictures = driver.WaitFor<WindowAnnounceImagePopup>().Object.GetBelow<Carousel>()!;
            // The place is taken as soon as the popup is found and compared a second later; a
            // picture that slid in from elsewhere would differ by more than 50.
            float start = Driver.PlaceOf(pictures.Contents[0]).X;
            driver.Wait(1f);
            Assert.Equal(Driver.PlaceOf(pictures.Contents[0]).X, start, 50f);
        }

        using var again = new PlayedGame(Folder);
        // Without this skip the home could stay quiet merely because it is the first day, and the
        // check below would prove nothing.
        NextDay(again);
        again.GoToTitle();
        again.EnterFromTitle();
        again.Driver.Wait(5f);
        Assert.False(WindowPageManager.Instance.IsAnyOpened());

        static void NextDay(PlayedGame game) => game.Game.Host.Skip(TimeSpan.FromDays(1));
    }

    /// <summary>
    /// With the home hidden, Escape must only bring it back; it must not also open a window.
    /// </summary>
    [Fact]
    public void Escape_shows_the_hidden_home_again()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Driver.Tap("Hide");
        game.Driver.WaitFor("画面をもどす");
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(0.5f);
        Assert.Null(game.Driver.Find("画面をもどす"));
        Assert.False(WindowPageManager.Instance.IsAnyOpened());
    }

    [Fact]
    public void A_double_click_that_closes_a_window_presses_no_button_behind_it()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Driver.Tap("プレゼント");
        game.Driver.Wait(1f);
        // This is a position, not an object, so the second tap lands on the same spot even when
        // the window has begun to close.
        var close = game.Driver.WaitForTouch("Present_List/All/Window/Close");
        game.Driver.Tap(close);
        game.Driver.Tap(close);
        game.Driver.Wait(1f);
        Assert.False(WindowPageManager.Instance.IsAnyOpened());
        // No window is open and the tab is still the home, so the second tap reached neither a
        // button nor a tab behind.
        Assert.Equal(eHomeStateData.Home, SceneChanger.Instance.GetNowScene().GetNowState);
    }

    /// <summary>
    /// The profile lies where the way back was, and the back key would ask whether to leave the home.
    /// </summary>
    [Theory, InlineData("フレンド", 2), InlineData("クエスト", 3)]
    public void Who_goes_back_too_often_presses_nothing_in_the_home(string way, int presses)
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        // The same journey runs twice, first with touches at the back button's position, then with
        // the back key, which ignores the position.
        GoBack(game.Driver.Tap);
        GoBack(_ => game.Driver.Press(Key.Escape));

        void GoBack(Action<Vector2> press)
        {
            game.Driver.Tap(way);
            game.Driver.Wait(1f);
            var back = game.Driver.WaitForTouch("BackButton");
            for (int i = 0; i < presses; i++)
            {
                press(back);
                // Three frames are far less than the wait after the loop, so the later presses
                // arrive while the page is still going away.
                game.Driver.Frames(3);
            }
            game.Driver.Wait(1f);
            Assert.False(WindowPageManager.Instance.IsAnyOpened());
        }
    }

    [Fact]
    public void News_that_failed_to_load_open_at_the_next_try()
    {
        using var game = new PlayedGame(Folder) { ExpectsTrouble = true };
        game.GoHome();
        // The fault is added after GoHome so that it doesn't disturb the way there, only the
        // loading that the tap starts.
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "res/news/news.json" });
        game.Driver.Tap("お知らせ");
        game.Driver.WaitFor(cMessageExpand.GetText(eMessage.COMMON_NULL_DATA));
        game.Driver.Tap("OK");
        game.Driver.Tap("お知らせ");
        game.Driver.WaitFor<HomeWindowPageNews>();
    }

    [Fact]
    public void The_stamina_stands_still_on_the_way_from_the_home_to_another_tab()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Single fails unless exactly one stamina button exists at the start.
        var place = Places().Single();
        game.Driver.Tap("ユニット");
        for (int frame = 0; frame < 30; frame++)
        {
            // Comparing the whole list in each of 30 frames catches a moved button, a missing one
            // and a second copy, even if it lasts one frame.
            Assert.Equal([place], Places());
            game.Driver.Frames(1);
        }
        // The other tab has to arrive in the end, or standing still would mean nothing.
        game.Driver.WaitFor("しぼる");

        Vector2[] Places() => [.. game.Driver.FindAll("Stamina/Plus").Select(Driver.PlaceOf)];
    }

    [Fact]
    public void The_stamina_stays_when_a_page_that_would_hide_it_fails_to_open()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        bool hasFailed = false;
        OtherFriendsPage.Open(_ =>
        {
            // The flag is set before the exception, or the wait below would never end.
            hasFailed = true;
            throw new InvalidOperationException("no page");
        });
        game.Driver.WaitUntil(() => hasFailed, "the page has failed");
        // Waiting for a touchable button, not just an existing one, also fails if something still
        // covers it.
        game.Driver.WaitForTouch("Stamina/Plus");
    }

    [Fact]
    public void What_the_unit_says_fades_with_it_when_the_player_leaves_the_home()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("Unit/Touch");
        var bubble = game.Driver.WaitFor("Unit/Bubble").Get<FadeGroup>()!;
        // The bubble must first be fully visible; otherwise the 0 at the end could be its value
        // from before any speech.
        game.Driver.WaitUntil(() => bubble.Alpha == 1f, "the unit speaks");
        game.Driver.Tap("ユニット");
        game.Driver.WaitFor("しぼる");
        // The object found earlier is read again, so the check doesn't depend on finding the
        // bubble outside the home.
        Assert.Equal(0f, bubble.Alpha);
    }

    /// <summary>
    /// The unit speaks after a touch, after a touch while its figure is being made anew, and
    /// unprompted. Leaving the home must then cut it short.
    /// </summary>
    [Fact]
    public void The_unit_in_the_home_speaks_when_it_is_touched_and_after_a_while()
    {
        using var game = new PlayedGame(Folder);
        var driver = game.Driver;
        game.GoHome();
        var unit = driver.WaitFor<cHomeUnitPlayer>();
        var bubble = driver.WaitFor("Unit/Bubble").Get<FadeGroup>()!;

        driver.Tap("Unit/Touch");
        driver.WaitUntil(() => unit.IsVoicePlaying && bubble.Alpha == 1f, "it speaks");
        game.Show("home-speech");
        driver.WaitUntil(() => !unit.IsVoicePlaying && bubble.Alpha == 0f, "it has spoken");

        // The same unit's figure is requested again and touched at once, so that the speech starts
        // while the figure is still on its way.
        unit.CreateHomeCharacter(GameDataFactory.Instance.CreatePlayerData(
            UserData.Instance.HomeUnitId, isRental: false)!.ResourceId, CharacterType.DrawIllust.Normal);
        driver.Tap("Unit/Touch");
        driver.Wait(1f);
        Assert.Equal(1f, bubble.Alpha);
        driver.WaitUntil(() => !unit.IsVoicePlaying && bubble.Alpha == 0f, "it has spoken while its figure arrived");

        // Unprompted speech comes only after a long pause, so the waits from here on may take
        // longer.
        driver.Patience = 130f;
        driver.WaitUntil(() => unit.IsVoicePlaying, "it speaks by itself");

        // The unit is still speaking when the menu opens; back at home, voice and bubble must both
        // be off.
        driver.Tap("Left/Tiles/Menu");
        driver.WaitFor<OtherSubMenuPage>();
        driver.Tap("BackButton");
        driver.WaitFor<HomeStateController>();
        Assert.Equal((false, 0f), (unit.IsVoicePlaying, bubble.Alpha));
    }

    [Fact]
    public void Several_new_ranks_are_announced_together()
    {
        using var game = new PlayedGame(Folder);
        var driver = game.Driver;
        game.GoHome();
        var user = UserData.Instance;
        int before = user.Level, closed = 0;
        // Each turn hands over the experience for one more rank. From rank 4 the loop uses 4 and
        // 5, and the page must show 4 and 6 in one announcement.
        for (int rank = before; rank < before + 2; rank++)
            user.SetExpData(new ExpModule { exp = user.GetUserNextExp(rank) });

        WindowPlayerRankupPage.UpdateRank(() => closed++, WindowPageController.ParentType.Main, 630);
        driver.WaitFor<WindowPlayerRankupPage>();
        driver.Wait(1f);
        game.Show("home-rank");
        Assert.Equal([$"{before}", $"{before + 2}"],
            new[] { "Level/Before", "Level/After" }.Select(row => driver.Find(row)!.Get<TextLabel>()!.Text));
        // The callback waits for the player's OK; it must not run while the page is open, and must
        // run once afterwards.
        Assert.Equal(0, closed);
        driver.Tap("OK");
        driver.WaitUntil(() => closed == 1, "the caller goes on");

        // With no new rank to announce, the callback runs within the call itself, so closed is 2
        // without any wait.
        WindowPlayerRankupPage.UpdateRank(() => closed++, WindowPageController.ParentType.Main);
        Assert.Equal(2, closed);

        const int HighRank = 98;
        user.SetExpData(new ExpModule { exp = user.GetUserNextExp(HighRank) });
        driver.Wait(1f);
        game.Show("home-high-rank");
    }

    [Fact]
    public void Guides_to_unlocked_features_are_shown_once()
    {
        using var game = new PlayedGame(Folder);
        var driver = game.Driver;
        game.GoHome();
        ExtraDefine.Int[] keys = [ExtraDefine.Int.Game_AfterTutorial_BossChallenge_UnlockQuest,
            ExtraDefine.Int.Game_AfterTutorial_ClassChange_UnlockQuest];
        // One win in each unlocking quest is enough to make both guides due.
        QuestDataBase.Instance.Update(keys.Select(
            static key => new PlayerQuest { questId = ExtraDefineManager.Instance.Property.GetData(key), wins = 1 }));

        ComeHomeOnANewDay();
        // The guides are expected in this order, each closed before the next appears, although the
        // keys above are listed the other way round.
        foreach (var guide in new[] { "新しいクラスへ", "ボスに挑む" })
        {
            driver.WaitFor(guide);
            driver.Tap("閉じる");
        }
        driver.WaitUntil(() => !WindowPageManager.Instance.IsAnyOpened(), "the player is at home");
        // The second new day shows that the guides stay away because they were seen, not because
        // the day was already used up.
        ComeHomeOnANewDay();
        driver.Wait(3f);
        Assert.False(WindowPageManager.Instance.IsAnyOpened());

        void ComeHomeOnANewDay()
        {
            driver.Tap("Left/Tiles/Menu");
            driver.WaitFor<OtherSubMenuPage>();
            // The timestamps are cleared while the menu is open, before the way back, so that the
            // home finds them gone when it arrives.
            ClientTime.ClearTimestamps();
            driver.Tap("BackButton");
            driver.WaitFor<HomeStateController>();
        }
    }
}
