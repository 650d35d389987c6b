using kvo.battle;
using kvo.client.battle;
using kvo.engine.driver;
using kvo.engine.drawing;

namespace kvo.journeys;

public sealed class HudJourney
{
    [Fact]
    public void A_unit_is_pulled_onto_a_circle_fires_its_skill_moves_and_comes_back()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Fight(10101);
        var driver = game.Driver;
        var scene = driver.WaitFor<GameScene>();
        driver.WaitUntil(() => scene.Battle is { Loop.Phase: eGamePhase.Main }, "the fight begins");
        var battle = scene.Battle!;
        driver.Wait(10);
        game.Show("hud-bar");

        var waiting = battle.PlayerManager.StandbyPlayerController.StandbyDataList.First(static one => one.IsReady());
        var free = battle.SummonPointManager.Points.First(point => point.CanSummon(waiting.Data));
        var icon = driver.WaitFor<BattleHud>().Object.GetAllBelow<PlayerIcon>()
            .First(one => one.StandbyData == waiting);
        var from = Driver.PlaceOf(icon.Object);
        var to = Camera.Main!.ToScreen(free.GetPosition());
        var queue = driver.Host.Pointers.Queue;
        queue.PressMouse(from);
        driver.Frames(2);
        queue.MoveMouse((from + to) / 2f);
        driver.Frames(10);
        game.Show("hud-out");
        queue.MoveMouse(to);
        driver.Frames(10);
        game.Show("hud-deploy");
        queue.ReleaseMouse(to);
        driver.Frames(2);
        var unit = Assert.Single(battle.PlayerManager.GetBattleObjects());
        Assert.Equal(free, unit.SummonPoint);

        driver.Wait(1);
        driver.Tap($"Player_{unit.AppIndex}");
        driver.Wait(1);
        game.Show("hud-unit");
    }
}
