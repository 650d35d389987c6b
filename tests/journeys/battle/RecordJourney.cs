using kvo.battle;
using kvo.client.battle;
using kvo.client;
using kvo.client.net;
using kvo.client.player;
using kvo.database;
using kvo.engine.scene;

namespace kvo.journeys;

/// <summary>Whoever watches a battle, pauses it and hurries it sees the same one as nobody at all.</summary>
public sealed class RecordJourney
{
    /// <summary>With a chest on the field.</summary>
    const int Quest = 10103;

    [Fact]
    public void A_battle_that_was_paused_and_hurried_goes_the_same_way_without_a_window()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        TakeTheStrongest();
        game.Fight(Quest);
        var scene = game.Driver.WaitFor<GameScene>();
        var battle = scene.Battle!;
        var hashes = Play(game, scene);
        Assert.Equal(eGamePhase.Victory, battle.Loop.Phase);
        Assert.Equal(1, UserData.Instance.DropCount);

        var record = BattleRecord.Read(scene.WriteRecord());
        var again =
            new GameSystem(battle.Setup with { Roster = record.Team.CreateRoster(), Seed = record.Seed,
            Log = record.Log }, new NullStage());
        again.Begin();
        while (again.Loop.Step() != StepResult.Over)
            if (hashes.TryGetValue(again.GameTime, out ulong hash))
                Assert.True(hash == ShortHash.Of(again), $"Another battle at step {again.GameTime}");
        Assert.Empty(again.Recorder.Failures);
        Assert.Equal((battle.GameTime, battle.Evaluation, battle.KillCount),
            (again.GameTime, again.Evaluation, again.KillCount));
    }

    [Fact]
    public void A_battle_can_be_watched_again_from_the_record_that_the_server_keeps()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        TakeTheStrongest();
        game.Fight(Quest);
        var scene = game.Driver.WaitFor<GameScene>();
        Play(game, scene);
        var (time, kills) = (scene.Battle!.GameTime, scene.Battle.KillCount);
        game.Driver.WaitFor<WindowPageResultSummary>();

        string? text = null;
        var logs = UserData.Instance.BattleLog;
        logs.LoadInfoAsync(infos => logs.LoadLogAsync(infos[0].FileName, found => text = found));
        game.Driver.WaitUntil(() => text != null, "the record has come");
        GameScene.PlayReplay(Quest, text!, defeatMax: -1);
        game.Driver.WaitUntil(() => !Life.IsAlive(scene), "the old scene has gone");
        scene = game.Driver.WaitFor<GameScene>();
        game.Driver.WaitUntil(() => scene.Battle is { Loop.Phase: eGamePhase.Main }, "the fight begins again");
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.Driver.Wait(20f);
        game.Show("battle-replay");
        game.Driver.Patience = 120f;
        game.Driver.WaitUntil(() => scene.Battle!.Loop.Phase == eGamePhase.Victory, "the fight is won again");
        Assert.Equal((time, kills), (scene.Battle!.GameTime, scene.Battle.KillCount));
        game.Driver.WaitFor<WindowPageResultReplay>();
        game.Driver.Wait(5f);
        game.Show("battle-replayed");
    }

    /// <summary>Half of them hold the road, the others shoot.</summary>
    static void TakeTheStrongest()
    {
        var units = UserData.Instance.GetAllPossUnitData()
            .Select(static unit => GameDataFactory.Instance.CreatePlayerData(unit, isRental: false)!)
            .Zip(UserData.Instance.GetAllPossUnitInvIds(), static (unit, id) => (Unit: unit, Id: id))
            .OrderByDescending(static unit => unit.Unit.Level).ToList();
        var blockers = units.Where(static unit => unit.Unit.SummonType == eSummonPointType.Near)
            .Take(DeckData.MaxSlots / 2);
        var others = units.Where(static unit => unit.Unit.SummonType != eSummonPointType.Near)
            .Take(DeckData.MaxSlots / 2);
        BattleTeam.SelectedDeck.SetSlots([.. blockers.Concat(others).Select(static unit => unit.Id)]);
    }

    /// <summary>At full speed, with a rest now and then.</summary>
    static Dictionary<int, ulong> Play(PlayedGame game, GameScene scene)
    {
        var battle = scene.Battle!;
        var hashes = new Dictionary<int, ulong>();
        game.Driver.WaitUntil(() => battle.Loop.Phase == eGamePhase.Main, "the fight begins");
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.Driver.Tap("Auto");
        for (int frame = 0; battle.Loop.Phase == eGamePhase.Main && frame < 10_000; frame++)
        {
            game.Driver.Frames(1);
            hashes[battle.GameTime] = ShortHash.Of(battle);
            if (frame % 20 == 0) Send(battle, game.Driver.WaitFor<BattleHud>());
            if (frame % 500 == 100) Rest(game, scene);
        }
        return hashes;
    }

    /// <summary>Whoever is ready goes to a chest first, then to any circle that takes him.</summary>
    static void Send(GameSystem battle, BattleHud hud)
    {
        foreach (var unit in hud.Object.GetAllBelow<PlayerIcon>().Select(static icon => icon.StandbyData)
            .Where(static unit => unit.IsReady()))
        {
            if (battle.SummonPointManager.Points.Where(point => point.CanSummon(unit.Data))
                .MinBy(HasNoChest) is not { } point)
                continue;

            battle.Commands.CallSummonAction(unit.Index, point, default, isAddBattleMember: false);
            return;
        }

        static bool HasNoChest(SummonPoint point) =>
            point.IsAcquired || point.TreasureRarity == eTreasureBoxRarity.None;
    }

    static void Rest(PlayedGame game, GameScene scene)
    {
        scene.OnMenuButton();
        game.Driver.WaitFor<cPausePage>();
        game.Driver.Tap("続ける");
    }
}
