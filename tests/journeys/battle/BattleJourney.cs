/*
 * Plays battles through the client's own windows and buttons: pausing, losing, retiring,
 * restarting, closing the window, special scenes, placing units and moving the map. The
 * constructor brings a fresh game to the home with everything given, and each test then starts its
 * battle with Fight. Most checks rest on GameTime, which counts only while the battle runs: two
 * equal readings with a wait between them show that it stands still, and a greater one shows that
 * it goes on. Arrange is used to look at what the server has noted about the quest run.
 */
using System.Numerics;
using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.skeleton;

namespace kvo.journeys;

public sealed class BattleJourney : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case and disposes it afterwards, so
    /// no game is shared between tests.
    /// </summary>
    readonly PlayedGame m_game = new();

    public BattleJourney()
    {
        m_game.GoHome();
        m_game.GiveAll();
        // Some waits last as long as a whole battle, such as the one for the defeat, so the driver
        // has to be more patient here.
        m_game.Driver.Patience = 120f;
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_battle_can_be_paused_sped_up_and_lost()
    {
        var scene = m_game.Fight(10101);
        m_game.Driver.Wait(5f);
        m_game.Show("battle");
        // The banners that end a battle are asked of the cache while it is still being fought, so
        // they must have been loaded before they are needed.
        Assert.All([eBattleMotionData.Win, eBattleMotionData.EvaluationStar1, eBattleMotionData.Lose],
            static banner => Assert.NotNull(
                GeneralResourceLoader.Instance.LoadAssetFromCache<SceneObject>(banner.GetPrefabPath())));

        m_game.Driver.Press(Key.Escape);
        m_game.Driver.WaitFor<cPausePage>();
        m_game.Show("battle-pause");
        // Read only after the pause page has appeared, because time still runs between the key
        // press and the pause.
        int time = scene.Battle!.GameTime;
        m_game.Driver.Wait(2f);
        Assert.Equal(time, scene.Battle.GameTime);

        m_game.Driver.Tap("島を見わたす");
        var enemy = scene.Battle.EnemyManager.GetBattleObjects()[0];
        // The enemy's object is named after its type and AppIndex, so the name is put together in
        // the same way to tap it.
        m_game.Driver.Tap($"{enemy.GetType().Name}_{enemy.AppIndex}");
        m_game.Driver.WaitFor("Target/Control");
        m_game.Show("battle-look");
        m_game.Driver.Tap("Target/Control/Foe");
        m_game.Driver.Tap("閉じる");
        m_game.Driver.Wait(1f);
        Assert.Null(m_game.Driver.Find("Panel_Bg"));
        // Losing the focus pauses a running battle, but here it is already halted. The player must
        // stay in the look around the island.
        m_game.Game.Host.ReportFocus(false);
        m_game.Driver.Frames(2);
        m_game.Game.Host.ReportFocus(true);
        Assert.True(scene.IsLookedAt);
        m_game.Driver.Tap("Header/Whole/Pause");
        // Still the reading from the first pause: neither looking around nor coming back to the
        // pause page may let a step of the battle through.
        Assert.Equal(time, scene.Battle.GameTime);
        m_game.Driver.Tap("続ける");
        m_game.Driver.WaitUntil(() => scene.Battle.GameTime > time, "the battle goes on");

        // The three buttons lie at the same place.
        var speed = m_game.Driver.WaitForTouch("Speed1");
        // Two taps take the speed from 1 to 3. The first one swaps the button, and the second hits
        // its successor.
        m_game.Driver.Tap(speed);
        m_game.Driver.Tap(speed);
        m_game.Driver.Frames(2);
        Assert.Equal(3f, Clock.Scale);
        // No unit has been placed, so nothing stops the enemies and the battle is lost without
        // further input.
        m_game.Driver.WaitUntil(() => scene.Battle.Loop.Phase == eGamePhase.Defeat, "the battle is lost");
        m_game.Driver.WaitFor("Btl_Defeat/Light/Flame");
        m_game.Driver.WaitFor("Btl_Phase_Lose");
        m_game.Driver.Wait(1f);
        m_game.Show("battle-lose");
        m_game.Driver.WaitFor<WindowPageResultDefeat>();
        m_game.Driver.Tap("次へ");
        m_game.Driver.WaitFor("LeftScenery/Dusk");
        m_game.Driver.WaitFor<QuestStateController>();
        // Clock.Scale is static and outlives the battle, so it has to be back at 1 or the quest
        // page would run three times as fast.
        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void Giving_up_a_battle_leads_home_without_a_reward()
    {
        // Read after GiveAll has run in the constructor, so that only a reward of this battle
        // could change it.
        long gold = PlayerValues.Gold;
        m_game.Fight(10101);
        m_game.Driver.Press(Key.Escape);
        m_game.Driver.Tap("リタイア");
        m_game.Driver.WaitFor<cRetirePage>();
        m_game.Show("battle-retire");
        m_game.Driver.Tap("WindowBase/Bottom/Retire");
        m_game.Driver.WaitFor<QuestStateController>();
        Assert.Equal(gold, PlayerValues.Gold);
    }

    /// <summary>Another window is in front, perhaps since the battle was loading, or the game is minimised.</summary>
    [Theory, InlineData(true, false), InlineData(false, false), InlineData(false, true)]
    public void A_battle_pauses_while_its_window_is_not_in_front(bool isMinimized, bool isEarly)
    {
        var host = m_game.Game.Host;
        // In the early case the focus is lost once, before the battle exists, and not reported
        // again. The battle has to find out by itself that it must begin paused.
        if (isEarly) TurnAway();
        var battle = m_game.Fight(10101).Battle!;
        if (!isEarly) TurnAway();
        m_game.Driver.WaitFor<cPausePage>();
        int time = battle.GameTime;
        m_game.Driver.Wait(2f);
        Assert.Equal(time, battle.GameTime);

        // Undoes both ways of turning away, whichever was used. Coming back alone does not resume
        // the battle; the player has to tap.
        host.ReportPause(false);
        host.ReportFocus(true);
        m_game.Driver.Tap("続ける");
        m_game.Driver.WaitUntil(() => battle.GameTime > time, "the battle goes on");

        void TurnAway()
        {
            if (isMinimized) host.ReportPause(true);
            else host.ReportFocus(false);
        }
    }

    [Fact]
    public void Closing_the_window_during_a_battle_asks_first()
    {
        var battle = m_game.Fight(10101).Battle!;
        var host = m_game.Game.Host;
        // A double click asks only once.
        Assert.False(host.ReportClosing());
        Assert.False(host.ReportClosing());
        m_game.Driver.WaitFor<cRetirePage>();
        m_game.Show("battle-leave");
        int time = battle.GameTime;
        // The focus goes and comes back while the question is open, which must not set the battle
        // going behind it.
        host.ReportFocus(false);
        m_game.Driver.Wait(2f);
        host.ReportFocus(true);
        Assert.Equal(time, battle.GameTime);
        m_game.Driver.Tap("いいえ");
        m_game.Driver.WaitUntil(() => battle.GameTime > time, "the battle goes on");
        // If the second click had opened a page of its own, it would still be here after the
        // single answer.
        Assert.Null(SceneObject.FindAnywhere<cRetirePage>());

        // False means that the window stays open for now. After the answer the game quits by
        // itself, with no second request to close.
        Assert.False(host.ReportClosing());
        m_game.Driver.Tap("終える");
        m_game.Driver.WaitUntil(() => host.IsQuitting, "the game closes");
        // By the time the game quits, the server must already have heard that the run is over.
        m_game.Arrange(static call => Assert.False(call.Player.QuestRuns.Single().IsUnderWay));
    }

    [Fact]
    public void The_server_hears_of_a_battle_that_was_given_up_before_the_home_appears()
    {
        var scene = m_game.Fight(10101);
        scene.OnRetire();
        // Waits only for the old scene to go, not for the home, because the server must know of
        // the end by this moment.
        m_game.Driver.WaitUntil(() => !Life.IsAlive(scene), "the battle has gone");
        m_game.Arrange(static call => Assert.False(call.Player.QuestRuns.Single().IsUnderWay));
    }

    /// <summary>The next login gives back what it has cost.</summary>
    [Fact]
    public void The_window_closes_at_once_while_a_battle_loads()
    {
        var before = m_game.Fight(10101);
        // A restart gives a moment in which the old scene is gone and the new one still loads,
        // which the next lines need.
        before.OnRetry();
        m_game.Driver.WaitUntil(() => !Life.IsAlive(before), "the old battle has gone");
        // Without a battle in the new scene, this proves that the loading has not finished yet.
        Assert.Null(m_game.Driver.WaitFor<GameScene>().Battle);
        Assert.True(m_game.Game.Host.ReportClosing());
        // Closing at once leaves the run open on the server, unlike closing after the question,
        // where it is ended first.
        m_game.Arrange(static call => Assert.True(call.Player.QuestRuns.Single().IsUnderWay));
    }

    [Fact]
    public void A_restarted_battle_begins_anew_with_the_same_treasures()
    {
        const int WithChest = 10103;
        PlayedGame.TakeTheStrongest();
        var before = m_game.Fight(WithChest);
        // Fights only until the first chest is found, so that there is a treasure which the
        // restart has to take back.
        m_game.FightOn(static () => UserData.Instance.DropCount > 0);
        m_game.Driver.Press(Key.Escape);
        m_game.Driver.Tap("やり直す");
        m_game.Driver.Tap("はい");
        m_game.Driver.WaitUntil(() => !Life.IsAlive(before), "the old battle has gone");

        m_game.WaitForFight();
        Assert.Equal(0, UserData.Instance.DropCount);
        // Read after the restart and before the victory: a battle that was begun twice and won
        // once must add exactly one.
        int wins = QuestDataBase.Instance.GetDataFromId(WithChest).ClearCount;
        m_game.FightOn();
        // One again, not two: the find from the broken-off attempt does not count, and the chest
        // holds its treasure anew.
        Assert.Equal(1, UserData.Instance.DropCount);
        m_game.Driver.WaitFor<WindowPageResultSummary>();
        Assert.Equal(wins + 1, QuestDataBase.Instance.GetDataFromId(WithChest).ClearCount);
    }

    [Fact]
    public void The_battle_waits_while_a_special_skill_or_a_support_unit_is_shown()
    {
        const int Toki = 29;
        var user = UserData.Instance;
        // With a single unit in the deck, the standby list has Toki at index 0 and the support
        // unit from SetBom at index 1.
        BattleTeam.SelectedDeck.SetSlots([user.GetUnitIdToInvId(Toki)]);
        BattleTeam.SelectedDeck.SetBom(user.GetAllPossBomData().First().InvId);
        var scene = m_game.Fight(10101);
        var battle = scene.Battle!;
        var waiting = battle.PlayerManager.StandbyPlayerController.StandbyDataList;
        m_game.Driver.WaitUntil(() => waiting[0].IsReady(), "there are enough points");
        battle.Commands.CallSummonAction(waiting[0].Index,
            battle.SummonPointManager.Points.First(point => point.CanSummon(waiting[0].Data)), default,
            isAddBattleMember: false);

        var toki = Assert.Single(battle.PlayerManager.GetBattleObjects());
        battle.Stage.SpecialSkill(toki, toki.SpecialSkill!);
        StandsStill(battle, "battle-cutin", () =>
            Assert.True(m_game.Driver.WaitFor("Middle/Picture").Place.LocalScale.X < 1f, "His comb has room."));
        // A support unit needs no circle, so the point is null and only a position is given.
        Assert.True(battle.Commands.CallSummonAction(waiting[1].Index, null, Vector2.Zero, isAddBattleMember: false));
        StandsStill(battle, "battle-support");
    }

    /// <summary>Some bosses rise again as somebody else while a unit blocks them.</summary>
    [Fact]
    public void An_enemy_that_changes_into_another_one_while_it_waits_does_not_stand_stiff()
    {
        var scene = m_game.Fight(10101);
        var enemies = scene.Battle!.EnemyManager.GetBattleObjects();
        // An enemy that has struck and then waits is one that a unit blocks, which is the
        // situation this test is about.
        m_game.FightOn(() => enemies.Exists(static one => one.ActionState == CharacterState.Type.Attacking));
        var enemy = enemies.First(static one => one.ActionState == CharacterState.Type.Attacking);
        m_game.Driver.WaitUntil(() => enemy.ActionState == CharacterState.Type.Wait, "it has struck");
        // The enemy changes into its own kind. The figure is replaced, while the state stays Wait
        // and gives no new signal to start a movement.
        enemy.SetModeChangeID(enemy.Data.Id);
        m_game.Driver.Frames(4);
        // The figure is looked up by its distance to the enemy after the change, because one found
        // earlier could be the old figure.
        var figure = scene.Views.Field.GetAllBelow<SkeletonView>(withInactive: false)
            .MinBy(figure => Vector2.Distance(figure.Place.WorldMatrix.Translation, enemy.GetPosition()))!;
        var pose = PoseOf(figure);
        m_game.Driver.Frames(8);
        // The state must still be Wait, or the different pose could come from another action
        // instead of from the waiting movement.
        Assert.Equal(CharacterState.Type.Wait, enemy.ActionState);
        Assert.NotEqual(pose, PoseOf(figure));

        // Takes the matrix of each bone, so that a single moving bone is enough to make two poses
        // differ.
        static List<Matrix3x2> PoseOf(SkeletonView figure) =>
            [.. figure.Data!.bones.Select((_, bone) => figure.Skeleton!.BoneMatrix(bone))];
    }

    [Fact]
    public void A_unit_goes_to_the_circle_that_was_clicked_although_another_one_is_close_to_it()
    {
        const int Haru = 1, Quest = 10203, Circle = 6;
        BattleTeam.SelectedDeck.SetSlots([UserData.Instance.GetUnitIdToInvId(Haru)]);
        var battle = m_game.Fight(Quest).Battle!;
        var driver = m_game.Driver;
        var card = driver.WaitFor<PlayerIcon>();
        driver.WaitUntil(card.StandbyData.IsReady, "there are enough points");
        driver.Tap(Driver.PlaceOf(card.Object));
        var circle = battle.SummonPointManager.GetSummonPoint(Circle)!;
        // The click misses the middle of the circle by 18, and circle 6 must still win over its
        // neighbour.
        driver.Tap(Camera.Main!.ToScreen(circle.GetPosition()) + new Vector2(0f, -18f));
        Assert.Equal(circle, Assert.Single(battle.PlayerManager.GetBattleObjects()).SummonPoint);
    }

    [Fact]
    public void A_large_map_can_be_moved_and_zoomed_within_its_edges()
    {
        const int Festival = 10305;
        var scene = m_game.Fight(Festival);
        // The map size counts 100 for one unit of the world, so dividing by 200 gives the distance
        // from the middle to the edges. A map 2000 wide reaches from -10 to 10.
        var half = scene.Battle!.MapManager.GetMapSize() / 200f;
        var driver = m_game.Driver;
        m_game.Show("battle-large");

        driver.Drag(new Vector2(900, 400), new Vector2(400, 300));
        // The camera goes against the pointer at 100 to one unit: from 900 to 400 is 500 to the
        // left and moves it 5 to the right, and from 400 to 300 moves it up by 1.
        Assert.Equal(new Vector2(5f, 1f), cCameraUtl.GetMainScrollCamera(Camera.Main!).Position, NearlyEqual);
        // Five drags of 900 by 400 would carry the camera 45 and 20 units further, so the edges of
        // the map have to hold it.
        for (int i = 0; i < 5; i++) driver.Drag(new Vector2(1100, 600), new Vector2(200, 200));
        IsInside();
        m_game.Show("battle-corner");

        var units = scene.Battle.PlayerManager.GetBattleObjects();
        m_game.FightOn(() => units.Count > 0);
        var hud = driver.WaitFor<BattleHud>();
        hud.SelectPlayer(units[0]);
        driver.Frames(2);
        // The distance on the screen is measured before the zoom, as the buttons must keep it
        // although the map shrinks beneath them.
        var away = FromUnitToButton();
        // A fast turn brings many steps in one frame.
        driver.Host.Pointers.Queue.TurnWheel(new Vector2(600, 300), new Vector2(0, -12));
        driver.Frames(1);
        Assert.True(Vector2.Distance(away, FromUnitToButton()) < 1f, "The buttons stay around the chosen unit.");
        hud.CancelSelectPlayer();
        driver.Frames(2);
        Assert.True(Camera.MainView.Width > 13f, "The wheel shows more of the map.");
        IsInside();
        m_game.Show("battle-wide");

        Vector2 FromUnitToButton() =>
            Driver.PlaceOf(driver.Find("Action/Move")!) - Camera.Main!.ToScreen(units[0].GetPosition());

        // Each side of the view has to lie within the map. The 0.01 allows for rounding at the
        // edge that this side can reach.
        void IsInside()
        {
            var view = Camera.MainView;
            Assert.InRange(view.X, -half.X - 0.01f, half.X);
            Assert.InRange(view.Right, -half.X, half.X + 0.01f);
            Assert.InRange(view.Y, -half.Y - 0.01f, half.Y);
            Assert.InRange(view.Top, -half.Y, half.Y + 0.01f);
        }
    }

    /// <summary>
    /// A distance of 0.02 in the world is two pixels at the scale of the drags above.
    /// </summary>
    static bool NearlyEqual(Vector2 one, Vector2 other) => Vector2.Distance(one, other) < 0.02f;

    /// <summary>
    /// Expects that the caller has just begun something that halts the battle. The halt must
    /// outlast the half second and the picture, and then end without input. The optional look runs
    /// before the second reading, while the scene is still shown.
    /// </summary>
    void StandsStill(GameSystem battle, string picture, Action? look = null)
    {
        int time = battle.GameTime;
        m_game.Driver.Wait(0.5f);
        m_game.Show(picture);
        look?.Invoke();
        Assert.Equal(time, battle.GameTime);
        m_game.Driver.WaitUntil(() => battle.GameTime > time, "the battle goes on");
    }
}
