/*
 * Wins a festival's quest and checks whether its unit grows: right after the battle, at a later
 * visit to the events, and not at all when the festival closes during the battle. WinAtTheFestival
 * carries two of the journeys from the home to the results and runs an action of the caller while
 * the battle is on. GoOn then leads from the results back to the home.
 */
using kvo.client.battle;
using kvo.client.events;
using kvo.client.flow;
using kvo.client.player;
using kvo.engine.scene;

namespace kvo.journeys.events;

public sealed class GrowthJourneys
{
    const int Festival = 401, FestivalQuest = 40101;

    [Fact]
    public void Stars_won_at_a_festival_let_its_unit_grow()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        WinAtTheFestival(game, () => { });

        driver.WaitFor<EventCharacterGrowthRewardPopup>();
        driver.Wait(1f);
        game.Show("event-grown");
        driver.Tap("Event_CharacterGrowthRewardPopup/WindowBase/Ok");
        driver.Wait(2f);
        // The player gets something else in place of steps that the unit can't take.
        if (driver.Find("OK") != null) driver.Tap("OK");
        GoOn(game);
        driver.Wait(2f);

        driver.Tap("イベントの育成");
        driver.WaitFor<EventCharacterGrowthListPopup>();
        driver.Wait(1f);
        game.Show("event-growth");
    }

    [Fact]
    public void The_unit_of_a_festival_also_grows_when_the_game_was_closed_before_the_results_told_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.WinWayTo(FestivalQuest);
        game.Win(FestivalQuest);
        // No results were seen here, so the way to the event's growth must bring up the popup
        // before the list.
        game.TapThrough("クエスト", "イベント", "イベントの育成");
        game.Driver.WaitFor<EventCharacterGrowthRewardPopup>();
        game.Driver.Wait(1f);
        game.Show("event-grown-later");
        game.Driver.Tap("Event_CharacterGrowthRewardPopup/WindowBase/Ok");
        game.Driver.WaitFor<EventCharacterGrowthListPopup>();
    }

    [Fact]
    public void A_battle_that_ends_after_its_festival_still_counts()
    {
        using var game = new PlayedGame();
        WinAtTheFestival(game, () =>
        {
            const string Yesterday = "2020/01/01 05:00:00";
            // Client and server each hold the closing time, so both are changed while the battle
            // runs.
            EventDataBase.Instance.GetEventData(Festival)!.close_time = Yesterday;
            game.Arrange(static call => call.Data.Events.GetData(Festival)!.close_time = Yesterday);
        });
        // The popup gets six seconds to appear, as a check made at once would pass even if it came
        // late.
        game.Driver.Wait(6f);
        Assert.Null(SceneObject.FindAnywhere<EventCharacterGrowthRewardPopup>());
        GoOn(game);
    }

    /// <summary>A player who has everything is told that there is no room for more.</summary>
    static void GoOn(PlayedGame game)
    {
        game.Driver.Tap("次へ");
        game.Driver.Tap("OK");
        game.Driver.WaitFor<HomeScene>();
    }

    /// <summary>
    /// Ends at the result summary, with its animation skipped if that is still possible. The caller
    /// goes on from there.
    /// </summary>
    static void WinAtTheFestival(PlayedGame game, Action meanwhile)
    {
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        var scene = game.Fight(FestivalQuest);
        // Must come after the fight has started and before it is fought out, because the caller
        // may end the festival here.
        meanwhile();
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        // A whole battle takes longer than a tap, so the driver may wait longer from here on, also
        // in the rest of the journey.
        game.Driver.Patience = 180f;
        game.FightOn();
        game.Driver.WaitFor<WindowPageResultSummary>();
        game.Driver.Wait(1f);
        if (game.Driver.Find("スキップ") != null) game.Driver.Tap("スキップ");
    }
}
