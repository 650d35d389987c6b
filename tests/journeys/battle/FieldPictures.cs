using kvo.battle;
using kvo.client.battle;
using kvo.server.rules;

namespace kvo.journeys;

public sealed class FieldPictures
{
    /// <summary>Cards of people who fight in different ways.</summary>
    static readonly int[] Team = [4, 1, 57, 6, 2, 20, 3, 26, 24, 25];

    [Theory]
    [InlineData(10109, "meadow")]
    [InlineData(10205, "pass")]
    [InlineData(10207, "lake")]
    [InlineData(10301, "market")]
    [InlineData(10305, "festival")]
    public void A_battle_is_seen_on_every_land_and_goes_as_if_nobody_watched(int quest, string land)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Arrange(PutTeam);
        game.Fight(quest);
        var battle = game.Driver.WaitFor<GameScene>().Battle!;
        battle.Loop.IsAutoSkill = true;
        var coming = battle.PlayerManager.StandbyPlayerController.StandbyDataList.Where(static unit => !unit.Data.IsBom).ToList();
        for (int i = 1; i <= 8; i++)
        {
            for (int j = 0; j < 5; j++)
            {
                Place(battle, coming);
                game.Driver.Wait(1);
            }
            game.Show($"field-{land}-{i}");
        }

        var unseen = new GameSystem(battle.Setup with { Log = new BattleLog(quest, battle.Setup.Seed, battle.Recorder.Records) }, new NullStage());
        unseen.Begin();
        while (unseen.GameTime < battle.GameTime) unseen.Loop.Step();
        Assert.Equal(ShortHash.Of(battle), ShortHash.Of(unseen));
    }

    static void PutTeam(Call call)
    {
        var units = Team.Select(card => call.Player.Units.First(unit => unit.card_id == card)).ToList();
        foreach (var unit in units) call.Units.Train(unit, call.Data.UnitExperience.GetExp(call.Data.UnitCards[unit.card_id].rarityId, 40) - unit.t_exp);
        call.Player.Decks.Put(new("unit_deck", 1, "", [.. units.Select(static (unit, slot) => $"{slot}:{unit.instance_id}")]));
    }

    /// <summary>The first one who can come goes to the first circle that takes him.</summary>
    static void Place(GameSystem battle, List<CharacterStandbyData> coming)
    {
        foreach (var unit in coming.Where(static unit => unit.IsReady()))
            if (battle.SummonPointManager.Points.FirstOrDefault(point => point.CanSummon(unit.Data)) is { } free)
            {
                if (battle.Commands.CallSummonAction(unit.Index, free, default, isAddBattleMember: false)) coming.Remove(unit);
                return;
            }
    }
}
