using kvo.client.battle;
using kvo.client.home;

namespace kvo.journeys;

public sealed class BattleJourney
{
    [Fact]
    public void A_quest_is_fought_until_it_is_lost_and_leads_home()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Fight(10101);
        game.Driver.Wait(2.2f);
        game.Show("battle-start");
        game.Driver.Wait(20);
        game.Show("battle");
        game.Driver.WaitFor<GameScene>().ChangeGameSpeed(3);
        game.Driver.Patience = 120;
        game.Driver.WaitFor<HomeStateController>();
    }
}
