/*
 * Checks that a quest of a festival can't be delegated on its return until it has been won again.
 * WaitForFestival moves the game's clock and is called twice: the quest is won in between, and the
 * second call brings the next festival.
 */
using kvo.client;
using kvo.client.player;
using kvo.database;

namespace kvo.journeys.quest;

public sealed class ReturningQuestJourney
{
    const int LastOfChapter = 10106, Lending = 40803;

    [Fact]
    public void A_quest_of_a_returning_festival_is_won_in_person_before_units_can_play_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        WaitForFestival(game);
        game.Win(LastOfChapter, 40801, 40802, Lending);
        // The quest keeps a try and skip tickets are at hand, so neither explains the refusal
        // below.
        game.Arrange(static call => call.Player.Quests.Change(Lending).tries = 1);
        game.Give("wallet.ticket.quest_skip", 5);
        WaitForFestival(game);

        // The win from before the second wait no longer counts.
        Assert.Equal(0, QuestDataBase.Instance.GetDataFromId(Lending).ClearCount);
        game.TapThrough("クエスト", "イベント", "貸し出しは、三回まで");
        game.Driver.Wait(1f);
        game.Show("returning-quest");
        game.Driver.Tap("Panel/Delegate");
        game.Driver.Wait(1f);
        game.Show("returning-quest-delegate");
        game.Driver.WaitFor("一度勝つと、おまかせできます");
    }

    static void WaitForFestival(PlayedGame game)
    {
        // Skips to seven hours after the end of the term that TermAt finds from now on. Changing
        // pages afterwards lets the game notice the new time.
        var next = GameCalendar.TermAt(ClientTime.Now, "*/*/29", "*/*/29").End!.Value;
        game.Game.Host.Skip(next.AddHours(7) - ClientTime.Now);
        game.TapThrough("ユニット", "ホーム");
        game.CloseFirstPages();
    }
}
