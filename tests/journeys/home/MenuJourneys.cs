using kvo.client.flow;
using kvo.client.home;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.ui;

namespace kvo.journeys.home;

public sealed class MenuJourneys : Journey
{
    [Fact]
    public void Options_are_heard_at_once_and_outlast_the_game()
    {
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
            Assert.Equal([0.7f, 0f, 0.4f], Volumes());
            game.Show("home-options");
            driver.Tap("Menu_Option/WindowBase/Close");
            driver.Wait(1f);
        }

        using var again = new PlayedGame(Folder);
        again.GoHome();
        Assert.Equal([0.7f, 0f, 0.4f], Volumes());
        again.Driver.Tap("Right/Options");
        again.Driver.WaitFor("CutIn/Off/On");
        Assert.Equal(7f, again.Driver.WaitFor("Music/Slider").Get<Slider>()!.Value);
        again.Driver.Tap("Effects/Mute");
        Assert.Equal(0.5f, Volumes()[1]);
    }

    [Fact]
    public void The_menu_leads_to_help_questions_and_papers_and_back_home()
    {
        using var game = new PlayedGame(Folder);
        var driver = game.Driver;
        game.GoHome();
        driver.Tap("Left/Tiles/Menu");
        driver.WaitFor<OtherSubMenuPage>();
        driver.Wait(1f);
        game.Show("menu");

        driver.Tap("Help");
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

    static float[] Volumes() =>
        [.. new[] { eSoundPlayerType.Bgm, eSoundPlayerType.Se,
            eSoundPlayerType.Voice }.Select(type => MathF.Round(SoundManager.Instance.GetVolumeRate(type), 3))];
}
