/*
 * Walks through the options, the menu with its sub pages, and pages reached by a link or from an
 * icon, and checks that they open and can be left again. The driver taps texts or object paths,
 * and the outcome is read from WindowPageManager, SoundManager or the object that must appear
 * next. Each game is started on the Folder that comes with Journey. The options test depends on
 * that: its second game has to find there what the first one has saved.
 */
using kvo.client.flow;
using kvo.client.friends;
using kvo.client.home;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.input;
using kvo.engine.sound;
using kvo.engine.ui;

namespace kvo.journeys.home;

public sealed class MenuJourneys : Journey
{
    [Fact]
    public void Options_take_effect_at_once_and_are_saved()
    {
        // The block ends the first game before the second one starts on the same folder.
        using (var game = new PlayedGame(Folder))
        {
            var driver = game.Driver;
            game.GoHome();
            driver.Tap("Right/Options");
            driver.Tap("Music/Plus");
            driver.Tap("Music/Plus");
            driver.Tap("Voices/Minus");
            driver.Tap("Effects/Mute");
            driver.Tap("CutIn/Off");
            // The order is music, effects, voices. A step is 0.1, so two steps up from 0.5 give
            // 0.7, the mute gives 0, and one step down gives 0.4.
            Assert.Equal([0.7f, 0f, 0.4f], Volumes());
            game.Show("home-options");
            driver.Tap("Menu_Option/WindowBase/Close");
            driver.Wait(1f);

            // The player may also end the game while the page is open.
            driver.Tap("Right/Options");
            driver.Tap("Music/Plus");
        }

        using var again = new PlayedGame(Folder);
        again.GoHome();
        // 0.8 includes the step made after the page was opened again and not closed, so saving
        // must not depend on the Close button.
        Assert.Equal([0.8f, 0f, 0.4f], Volumes());
        again.Driver.Tap("Right/Options");
        again.Driver.WaitFor("CutIn/Off/On");
        // The slider counts in tenths: a volume of 0.8 stands at 8.
        Assert.Equal(8f, again.Driver.WaitFor("Music/Slider").Get<Slider>()!.Value);
        again.Driver.Tap("Effects/Mute");
        // Index 1 is the effects. Lifting the mute must bring back 0.5, so the volume from before
        // the mute has to survive the restart too.
        Assert.Equal(0.5f, Volumes()[1]);
    }

    [Fact]
    public void The_sound_of_the_air_ends_with_the_options_although_a_finger_still_moves_its_slider()
    {
        using var game = new PlayedGame(Folder);
        var driver = game.Driver;
        game.GoHome();
        driver.Tap("Right/Options");
        driver.Wait(1f);
        var place = driver.WaitForTouch("Air/Slider");
        // The raw pointer queue is used because a tap would let go at once. Here the button has to
        // stay down while Escape closes the page.
        var queue = driver.Host.Pointers.Queue;
        queue.PressMouse(place);
        driver.Press(Key.Escape);
        // Both positions are counted from the starting point, so the pointer goes 60 to the right
        // and then to 60 on the left of it. The frame after each move lets the game handle it
        // while the page is closing.
        foreach (float way in (float[])[60f, -60f])
        {
            queue.MoveMouse(place with { X = place.X + way });
            driver.Frames(1);
        }
        queue.ReleaseMouse(place);
        driver.Wait(1f);
        Assert.False(WindowPageManager.Instance.IsAnyOpened());
        // A source without a clip doesn't match the pattern and is passed over. The test fails
        // only if this very clip is still playing somewhere below the sound manager.
        Assert.DoesNotContain(SoundManager.Instance.Object.GetAllBelow<AudioSource>(),
            static source => source is { IsPlaying: true, Clip.Name: "se_60103.wav" });
    }

    [Fact]
    public void The_pages_of_the_menu_open_and_lead_back_home()
    {
        using var game = new PlayedGame(Folder);
        var driver = game.Driver;
        game.GoHome();
        driver.Tap("Left/Tiles/Menu");
        driver.WaitFor<OtherSubMenuPage>();
        driver.Wait(1f);
        game.Show("menu");
        foreach (string part in (string[])["Parts/Stamina", "Parts/Gold", "Parts/Stone"])
            Assert.NotNull(driver.Find(part));

        driver.Tap("Help");
        // The text awaited next belongs to the following page of the help, so it shows that the
        // button has turned the page.
        driver.Tap("次へ");
        driver.WaitFor("強くなるには");
        driver.Wait(1f);
        game.Show("menu-help");
        driver.Tap("Common_HelpWindow/WindowBase/Close");

        driver.Tap("よくある質問");
        driver.Tap("スタミナが足りません");
        driver.WaitFor<WindowFAQDetailPage>();
        driver.Wait(1f);
        game.Show("menu-answer");
        // The answer lies on top of the list of questions and both have a WindowBase/Close. The
        // paths therefore begin with the window's own name, and the upper one is closed first.
        driver.Tap("Menu_FAQ_Detail/WindowBase/Close");
        driver.Tap("Menu_FAQ/WindowBase/Close");

        driver.Tap("利用規約");
        driver.WaitFor<UseTermsPopup>();
        driver.Tap("UseTermsPopup/WindowBase/Close");
        driver.Tap("データの引き継ぎ");
        driver.WaitFor<DataCooperationPasswordRegistrationPopup>();
        driver.Wait(1f);
        driver.Press(Key.Escape);

        driver.Tap("BackButton");
        driver.WaitFor<HomeStateController>();
    }

    [Theory]
    [InlineData(OtherStateController.MainState.Friend, typeof(OtherFriendsPage))]
    [InlineData(OtherStateController.MainState.Profile, typeof(MyProfilePage))]
    public void A_page_opened_by_a_link_leads_back_to_the_menu(
        OtherStateController.MainState link, Type page)
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        SceneChanger.Instance.GetNowScene().ChangeState(
            new OtherStateController.StateCmd(link, backToPrevState: false));
        // The page is only known as a Type at run time, so the generic WaitFor can't be used and
        // the manager is asked instead.
        game.Driver.WaitUntil(() => WindowPageManager.Instance.IsOpened(page), "the link opens its page");
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.WaitUntil(() => !WindowPageManager.Instance.IsOpened(page), "the page closes");
        // This entry belongs to the menu, so being able to tap it shows that the menu lies below
        // the closed page, although the link came straight from home.
        game.Driver.Tap("よくある質問");
        game.Driver.WaitFor<WindowFAQPage>();
    }

    /// <summary>
    /// A skin has no page of its own: its rid must lead to the same page as a unit's. A bom has a
    /// different one.
    /// </summary>
    [Theory]
    [InlineData("unit.16", typeof(HomeWindowPageUnitDetailRework))]
    [InlineData("bom.201", typeof(HomeWindowPageBomDetail))]
    [InlineData("item.unit_skin.2_1", typeof(HomeWindowPageUnitDetailRework))]
    public void The_short_description_of_a_unit_leads_to_the_complete_one(string rid, Type page)
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        cWalletManager.Instance.CreateIconData(rid)!.OpenSimpleDetailPage();
        game.Driver.Tap("くわしく見る");
        game.Driver.WaitUntil(() => WindowPageManager.Instance.IsOpened(page), "the unit's page opens");
        game.Show($"card-{rid}");
        // The short description must close itself when the complete page opens, or it would be
        // left lying in the stack of pages.
        Assert.False(WindowPageManager.Instance.IsOpened(typeof(WindowSimpleDetailPage)));
    }

    /// <summary>
    /// Steps of 0.1 don't add up exactly in a float, so the rates are rounded to three places. Only
    /// then can the tests compare them with literals such as 0.7f. Callers rely on the order music,
    /// effects, voices.
    /// </summary>
    static float[] Volumes() =>
        [.. new[] { eSoundPlayerType.Bgm, eSoundPlayerType.Se,
            eSoundPlayerType.Voice }.Select(type => MathF.Round(SoundManager.Instance.GetVolumeRate(type), 3))];
}
