using kvo.client.home;
using kvo.client.ui;
using kvo.engine.input;

namespace kvo.journeys;

public sealed class TitleJourney
{
    [Fact]
    public void A_new_player_finds_his_way_from_the_logo_to_his_home()
    {
        using var game = new PlayedGame();
        game.Driver.WaitFor("Title_CompanyLogo");
        game.Show("logo");
        game.GoToTitle();
        game.Show("title");
        game.Driver.Tap("メニュー");
        game.Driver.Tap("お知らせ");
        game.Driver.WaitFor<HomeWindowPageNews>();
        game.Show("title-news");
        game.Driver.Press(Key.Escape);
        game.Driver.WaitUntil(
            static () => !WindowPageManager.Instance.IsOpened(typeof(HomeWindowPageNews)), "the news close");
        game.EnterFromTitle();
        game.Driver.Wait(3f);
        game.Show("home");
    }
}
