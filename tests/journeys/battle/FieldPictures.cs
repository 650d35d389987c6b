/*
 * Fights in nine quests on different maps, takes eight pictures of each, and then replays the
 * recorded battle without drawing. The replay gets the same setup and the log of the recorder, so
 * equal hashes at the same game time mean that drawing has left the battle as it was.
 */
using kvo.battle;

namespace kvo.journeys;

public sealed class FieldPictures
{
    [Theory]
    [InlineData(10107, "meadow")]
    [InlineData(10103, "deck")]
    [InlineData(10104, "mill")]
    [InlineData(10109, "port")]
    [InlineData(10304, "quay")]
    [InlineData(10205, "pass")]
    [InlineData(10207, "lake")]
    [InlineData(10301, "market")]
    [InlineData(10305, "festival")]
    public void Drawing_a_battle_does_not_change_it_on_any_map(int quest, string land)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        var battle = game.Fight(quest).Battle!;
        for (int i = 1; i <= 8; i++)
        {
            game.FightOn(seconds: 5f);
            game.Show($"field-{land}-{i}");
        }

        // While a support unit is shown the clock stands still, and units that were sent meanwhile appear in its next
        // step.
        int now = battle.GameTime;
        game.Driver.WaitUntil(() => battle.GameTime > now || battle.Loop.Phase != eGamePhase.Main, "the clock goes on");
        var log = new BattleLog(quest, battle.Setup.Seed, battle.Recorder.Records);
        var unseen = new GameSystem(battle.Setup with { Log = log }, new NullStage());
        // Steps are run by hand up to the game time of the drawn battle, because hashes of two
        // different moments couldn't be compared.
        unseen.Begin();
        while (unseen.GameTime < battle.GameTime) unseen.Loop.Step();
        Assert.Equal(ShortHash.Of(battle), ShortHash.Of(unseen));
    }
}
