/*
 * Takes pictures of one battle to be looked at by eye, and asserts nothing. It photographs the
 * first units being deployed, then the boss while SimplePlayer goes on sending units, and last the
 * moments after that loop.
 */
using kvo.battle;
using kvo.client.battle;

namespace kvo.journeys;

public sealed class TempShots
{
    [Fact]
    public void Shots()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Arrange(SimplePlayer.Arrange);
        game.Fight(50100);
        var scene = game.Driver.WaitFor<GameScene>();
        var battle = scene.Battle!;
        battle.Loop.IsAutoSkill = true;
        game.Driver.Wait(5);
        var player = new SimplePlayer(battle);
        player.Think();
        foreach (int frame in new[] { 1, 2, 3, 5, 8, 12, 16 })
        {
            game.Driver.TakePicture($"/tmp/views/deploy-{frame:D2}.png");
            game.Driver.Frames(frame == 1 || frame == 2 ? 1 : 3);
        }
        int shots = 0;
        for (int i = 0; i < 400 && shots < 16 && battle.Loop.Phase == eGamePhase.Main; i++)
        {
            player.Think();
            game.Driver.Frames(15);
            // Rounds last 15 frames and only each sixth may take a picture, so pictures of the
            // boss are at least 90 frames apart.
            if (battle.EnemyManager.GetBattleObjects().Any(e => e is BossEnemy) && i % 6 == 0) game.Driver.TakePicture($"/tmp/views/boss-{shots++:D2}.png");
        }
        for (int i = 0; i < 8; i++)
        {
            game.Driver.TakePicture($"/tmp/views/end-{i:D2}.png");
            game.Driver.Frames(15);
        }
    }
}
