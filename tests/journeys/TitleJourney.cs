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
        game.EnterFromTitle();
        game.Driver.Wait(3f);
        game.Show("home");
    }
}
