using kvo.client.home;
using kvo.client.player;

namespace kvo.journeys.player;

public sealed class LostLoginJourney : Journey
{
    [Fact]
    public void Whoever_lost_his_login_is_offered_his_player_before_a_new_one_begins()
    {
        string code;
        using (var game = new PlayedGame(Folder))
        {
            game.GoHome();
            code = UserData.Instance.MetaData!.Code;
        }
        Directory.Delete(Path.Combine(Folder, "Save"), recursive: true);

        using (var game = new PlayedGame(Folder))
        {
            game.GoToTitle();
            game.Driver.Tap("Sky");
            game.Driver.Tap("同意して始める");
            game.Driver.WaitFor("はい");
            game.Driver.Wait(1f);
            game.Show("lost-login");
            game.Driver.Tap("はい");
            game.Driver.WaitFor<HomeStateController>();
            Assert.Equal(code, UserData.Instance.MetaData!.Code);
        }
    }
}
