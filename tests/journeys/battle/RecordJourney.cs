/*
 * Plays real battles, takes their records and runs them again, either as a bare GameSystem without
 * a window or as a replay in the scene. Play fights a battle to its end with pauses and a support
 * unit, while Replay records a battle that has only just begun and starts its replay. Both rely on
 * the constructor, which gives the player everything and puts a support unit into the deck. The
 * outcome of a rerun is compared by time, kills and, without a window, by state hashes.
 */
using System.Numerics;
using kvo.battle;
using kvo.client.battle;
using kvo.client.net;
using kvo.client.player;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;

namespace kvo.journeys;

/// <summary>A battle must be the same whether somebody watches, pauses and speeds it up or not.</summary>
public sealed class RecordJourney : IDisposable
{
    /// <summary>A quest with a chest on the field.</summary>
    const int Quest = 10103;

    readonly PlayedGame m_game = new();

    public RecordJourney()
    {
        m_game.GoHome();
        m_game.GiveAll();
        PlayedGame.TakeTheStrongest();
        // Play looks for a support unit with First, which throws if the deck holds none.
        BattleTeam.SelectedDeck.SetBom(UserData.Instance.GetAllPossBomData().First().InvId);
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_replay_without_a_window_equals_the_battle_with_its_pauses_and_speeds()
    {
        var scene = m_game.Fight(Quest);
        var battle = scene.Battle!;
        var hashes = new Dictionary<int, ulong>();
        // Only the first frame of each step is compared, because the clock stands still while a support unit is shown.
        Play(scene, () => hashes.TryAdd(battle.GameTime, ShortHash.Of(battle)));
        Assert.Equal(eGamePhase.Victory, battle.Loop.Phase);
        Assert.Equal(1, UserData.Instance.DropCount);

        var record = BattleRecord.Read(scene.WriteRecord());
        // Roster, seed and log come from the record that was written and read back, so an error in
        // either direction shows up as a different battle. The rest of the setup is shared with
        // the first run.
        var setup = battle.Setup with { Roster = record.Team.CreateRoster(), Seed = record.Seed, Log = record.Log };
        var again = new GameSystem(setup, new NullStage());
        again.Begin();
        // Hashes are compared only when the time has moved on, which matches the first frame kept
        // above. With times 7, 7, 8 the second 7 is skipped. Times that no frame of the watched
        // battle saw have no hash and are passed over; the final step is covered by the totals
        // below.
        for (int before = 0; again.Loop.Step() != StepResult.Over; before = again.GameTime)
            if (again.GameTime > before && hashes.TryGetValue(again.GameTime, out ulong hash))
                Assert.True(hash == ShortHash.Of(again), $"Another battle at step {again.GameTime}");
        Assert.Empty(again.Recorder.Failures);
        Assert.Equal((battle.GameTime, battle.Evaluation, battle.KillCount),
            (again.GameTime, again.Evaluation, again.KillCount));
    }

    [Fact]
    public void A_battle_can_be_watched_again_from_the_servers_record()
    {
        var scene = m_game.Fight(Quest);
        Play(scene, static () => { });
        // The values are copied now because the scene is gone by the time the replay ends.
        var (time, kills) = (scene.Battle!.GameTime, scene.Battle.KillCount);
        m_game.Driver.WaitFor<WindowPageResultSummary>();

        string? text = null;
        var logs = UserData.Instance.BattleLog;
        logs.LoadInfoAsync(infos => logs.LoadLogAsync(infos[0].FileName, found => text = found));
        m_game.Driver.WaitUntil(() => text != null, "the record has come");
        m_game.ExpectsTrouble = true;
        // The record belongs to Quest, so asking for the next number must leave the present scene
        // alive. Trouble is expected only around this call.
        GameScene.PlayReplay(Quest + 1, text!, defeatMax: -1);
        m_game.Driver.Wait(1f);
        Assert.True(Life.IsAlive(scene), "The record of another quest is refused.");
        m_game.ExpectsTrouble = false;
        GameScene.PlayReplay(Quest, text!, defeatMax: -1);
        // The old scene must be gone first, or the wait for a fight could find it instead of the
        // replay.
        m_game.Driver.WaitUntil(() => !Life.IsAlive(scene), "the old scene has gone");
        scene = m_game.WaitForFight();
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        m_game.Driver.Wait(20f);
        m_game.Show("battle-replay");
        // The result page appears only after the whole battle has been replayed, so this wait
        // needs a longer limit.
        m_game.Driver.Patience = 120f;
        m_game.Driver.WaitFor<WindowPageResultReplay>();
        Assert.Equal((eGamePhase.Victory, time, kills),
            (scene.Battle!.Loop.Phase, scene.Battle.GameTime, scene.Battle.KillCount));
        m_game.Driver.Wait(5f);
        m_game.Show("battle-replayed");
        m_game.Driver.Press(Key.Escape);
        m_game.Driver.WaitFor<HomeWindowPageBattleLog>();
    }

    [Fact]
    public void No_units_can_be_sent_in_a_replay()
    {
        var scene = Replay(Quest);
        m_game.Driver.WaitFor("再生中");
        var hud = m_game.Driver.WaitFor<BattleHud>();
        PlayerIcon? ready = null;
        // An icon that is ready is needed: pressing one that is not would prove nothing about
        // replays.
        m_game.Driver.WaitUntil(() => (ready = hud.Object.GetAllBelow<PlayerIcon>()
            .FirstOrDefault(static icon => icon.StandbyData.IsReady())) != null, "somebody is ready");

        var finger = m_game.Driver.Host.Pointers.Queue;
        var icon = Driver.PlaceOf(ready!.Object);
        finger.PressMouse(icon);
        m_game.Driver.Frames(3);
        Assert.False(hud.IsTimeSlow);
        finger.ReleaseMouse(icon);
        m_game.Driver.Frames(3);
    }

    [Fact]
    public void The_dark_edges_of_a_recorded_defeat_lie_behind_the_button_that_leads_back()
    {
        // The event forces a defeat at once, so the test need not wait for a battle to be lost.
        Replay(Quest).Battle!.Loop.AddMainPhaseEvent(new(eSimultaneousPattern.Single, static data =>
        {
            data.SuddenlyLoseFlag = true;
            return [];
        }));
        m_game.Driver.WaitForTouch("記録にもどる");
        List<SceneObject> drawn = [.. m_game.Game.Host.Drawing.ListBackToFront().Select(static part => part.Object)];
        // The list runs from back to front, so a smaller index lies further behind: Edges at 12
        // and Next at 30 would pass. If no Edges are drawn, FindIndex gives -1 and the lower bound
        // of 0 fails.
        Assert.InRange(drawn.FindIndex(static part => part.Name == "Edges"),
            0, drawn.IndexOf(m_game.Driver.WaitFor<WindowPageResultReplay>().Object.Find("Next")!));
    }

    [Theory, InlineData(Quest, false), InlineData(60000, true)]
    public void A_replay_shows_the_chest_of_a_rare_ability_only_where_there_was_one_to_win(int quest, bool hasPrize)
    {
        Replay(quest).Battle!.Stage.Effect(MapStageEntryController.ItemDropEffectName, Vector2.Zero);
        m_game.Driver.Frames(1);
        Assert.Equal(hasPrize, m_game.Driver.Find(MapStageEntryController.ItemDropEffectName) != null);
    }

    /// <summary>Begins a battle, and then plays what was recorded of it.</summary>
    GameScene Replay(int quest)
    {
        var before = m_game.Fight(quest);
        // The record is written before any unit is sent, so the replay holds no commands from the
        // test.
        GameScene.PlayReplay(quest, before.WriteRecord(), defeatMax: -1);
        m_game.Driver.WaitUntil(() => !Life.IsAlive(before), "the old scene has gone");
        return m_game.WaitForFight();
    }

    /// <summary>Plays at full speed with some pauses. The support unit is called as soon as possible.</summary>
    void Play(GameScene scene, Action eachFrame)
    {
        const int FramesBetweenRests = 500;
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        var battle = scene.Battle!;
        var support = battle.PlayerManager.StandbyPlayerController.StandbyDataList.First(
            static waiting => waiting.Data.IsBom);
        int frame = 0;
        bool hasHelped = false;
        m_game.FightOn(() =>
        {
            // The callback sees the state of the frame before a support call can change it.
            eachFrame();
            // Without a foe there is no target, so the call waits. A refused call leaves hasHelped
            // false and is tried again on the next frame.
            if (!hasHelped && support.IsReady() && battle.EnemyManager.GetBattleObjects() is [var foe, ..])
                hasHelped = battle.Commands.CallSummonAction(support.Index, null, foe.GetPosition(), false);
            // Pauses come at frames 500, 1000 and so on.
            if (++frame % FramesBetweenRests == 0) Rest(scene);
            return false;
        });
        // A battle without the support unit would leave its command out of the record, and the
        // comparison would prove less.
        Assert.True(hasHelped, "The support unit has come.");
    }

    /// <summary>
    /// Opens the pause page and taps its button to go on; the page must be there before the tap.
    /// </summary>
    void Rest(GameScene scene)
    {
        scene.OnMenuButton();
        m_game.Driver.WaitFor<cPausePage>();
        m_game.Driver.Tap("続ける");
    }
}
