using kvo.client.home;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.loop;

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

    [Fact]
    public void The_first_login_is_reported()
    {
        const string mark = "tracking: ";
        var reported = new List<string>();
        Log.Written += Note;
        try
        {
            using var game = new PlayedGame();
            game.GoHome();
        }
        finally { Log.Written -= Note; }
        Assert.Equal(["started, JPY", "registration", "login"], reported);

        void Note(LogLevel level, string text)
        {
            if (text.StartsWith(mark, StringComparison.Ordinal)) reported.Add(text[mark.Length..].TrimEnd());
        }
    }
}
