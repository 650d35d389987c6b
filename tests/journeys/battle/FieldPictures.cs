using kvo.battle;
using kvo.client.battle;

namespace kvo.journeys;

public sealed class FieldPictures
{
    /// <summary>Quests on all lands.</summary>
    [Theory, InlineData(10101, "meadow")]
    public void A_battle_is_seen_on_every_land(int quest, string land)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Fight(quest);
        var battle = game.Driver.WaitFor<GameScene>().Battle!;
        battle.Loop.IsAutoSkill = true;
        for (int i = 1; i <= 6; i++)
        {
            for (int j = 0; j < 10; j++)
            {
                Place(battle);
                game.Driver.Wait(1);
            }
            game.Show($"field-{land}-{i}");
        }
    }

    /// <summary>Somebody who can come goes to the first circle that takes him.</summary>
    static void Place(GameSystem battle)
    {
        foreach (var unit in battle.PlayerManager.StandbyPlayerController.StandbyDataList.Where(
            static unit => unit.IsReady()))
            if (battle.SummonPointManager.Points.FirstOrDefault(point => point.CanSummon(unit.Data)) is { } free)
            {
                battle.Commands.CallSummonAction(unit.Index, free, default, isAddBattleMember: false);
                return;
            }
    }
}
