/*
 * Plays the tutorial in a running game by tapping, dragging and pressing keys, and checks what the
 * player meets during it and after it. The journeys through the real tutorial start with Begin,
 * which stops at the question whether to skip it; GoOn starts the game again from the same Folder.
 * Follow repeats FollowOnce until a wanted step is reached, FollowOnce picks the next action from
 * what the scene shows, and Send carries out the drags in battle. The other journeys go straight
 * home and bring about a single lesson or cover there. Step and Hole read the state of the current
 * game, so they mean something only while one runs.
 */
using System.Numerics;
using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.friends;
using kvo.client.home;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.database;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.scenario;
using kvo.engine.scene;
using kvo.engine.skeleton;
using kvo.engine.ui;

namespace kvo.journeys;

/// <summary>The tutorial, up to the home.</summary>
public sealed class TutorialJourneys : Journey
{
    /// <summary>
    /// The buttons that the player presses when nothing is pointed at. The first one that exists is used.
    /// </summary>
    static readonly string[] WaysOn = ["閉じる", "次へ", "スキップ", "OK"];

    /// <summary>The steps after which a battle has explained everything.</summary>
    const int Explained = 60;

    /// <summary>
    /// Bounds the loops that wait for progress, so that a tutorial that is stuck fails the journey.
    /// A turn that finds nothing to press waits half a second, so 900 idle turns are 450 seconds of
    /// waiting.
    /// </summary>
    const int MostTurns = 900;

    /// <summary>
    /// Serves as the old selection when the tutorial is skipped: it is saved first, so that its
    /// replacement by 0 can be seen.
    /// </summary>
    const int FirstQuest = 10000;

    /// <summary>The first quest after the tutorial. It brings the first support unit.</summary>
    const int QuestWithAkari = 10005;

    static eTutorialStep Step => TutorialManager.Instance.CurrentTutorialStep;

    /// <summary>
    /// Five games share one list of steps, and each game is disposed before the next one opens the
    /// same folder. The places where a game ends are chosen between a success and what follows it,
    /// because progress could be lost or repeated there.
    /// </summary>
    [Fact]
    public void The_tutorial_can_be_completed_in_spite_of_restarts()
    {
        var steps = new List<eTutorialStep>();
        using (var game = Begin())
        {
            game.Show("tutorial-skip");
            game.Driver.Press(engine.input.Key.Escape);
            game.Driver.Tap("見ながら始める");
            game.Driver.WaitFor<ScenarioEngine>();
            Assert.True(game.Game.Host.ReportClosing(), "Nobody is asked, because nothing would be lost.");
            Follow(game, steps, until: eTutorialStep.Battle_Quest2);
        }
        using (var game = GoOn())
        {
            // Follow stops before it records the step it waits for, and the next game may already
            // begin beyond it. So the step is added by hand below. If the next game does begin
            // with it, it isn't added twice.
            Follow(game, steps, until: eTutorialStep.Battle_Quest2_Deck);
            steps.Add(Step);
        }
        // The battle is won, but the player left before its new unit came.
        using (var game = GoOn())
        {
            // The step changes while the result of the draw is still to come. Follow would return
            // at once now, so single turns go on until the button for another draw exists. If it
            // never appears, the assertion below fails on null.
            Follow(game, steps, until: eTutorialStep.Trans_Deck);
            for (int turn = 0; turn < MostTurns && game.Driver.Find("もう一度引く") == null; turn++) FollowOnce(game);
            // Hasty taps may reach the button before the tutorial covers it, but the server allows no second draw.
            Assert.False(game.Driver.Find("もう一度引く")!.GetAbove<Button>()!.Interactable);
        }
        using (var game = GoOn())
        {
            // The text at the footer shows that the lesson about the deck starts again after the
            // restart, before anything is pressed.
            game.Driver.WaitFor(cMessageExpand.GetText(eMessage.TUTORIAL_DECK_FOOTER));
            Follow(game, steps, until: eTutorialStep.Trans_Last_Home);
        }
        // The last battle is won, but the player left before its story was told.
        using (var game = GoOn())
        {
            // The turns end as soon as the help exists. One more turn could press 閉じる, the first
            // of the WaysOn, and Escape would have nothing left to close.
            game.Driver.WaitFor<AdvScene>();
            while (SceneObject.FindAnywhere<WindowPageHelp>() == null) FollowOnce(game);
            var help = game.Driver.WaitFor<WindowPageHelp>();
            // The help exists before it can be used, so Escape has to wait until its button can be
            // touched.
            game.Driver.WaitForTouch("閉じる");
            game.Driver.Press(engine.input.Key.Escape);
            game.Driver.WaitUntil(() => help.IsStartClosing, "Escape closes the last help text");
            steps.Add(Step);
            // The assertion is inside the condition, so it is checked at every look until the
            // login bonus begins and not only once at the end.
            game.Driver.WaitUntil(() =>
            {
                // Another page would open below the login bonus, without its presents.
                Assert.False(game.Driver.CanTouch("Left/Tiles/Menu"));
                return SceneObject.FindAnywhere<AdvScene>() != null;
            }, "the login bonus begins");
            Follow(game, steps, until: eTutorialStep.End);
            Assert.Equal([
                eTutorialStep.Battle_Quest1, eTutorialStep.Battle_Quest2, eTutorialStep.Battle_Quest2_Deck,
                eTutorialStep.Battle_Quest3, eTutorialStep.Battle_Quest3_Deck, eTutorialStep.Trans_Quest4,
                eTutorialStep.Trans_Gacha, eTutorialStep.Trans_Deck, eTutorialStep.Trans_Quest5,
                eTutorialStep.Trans_Last_Home,
            ], steps);
            // A slot with the id 0 is empty, so this expects five units in the deck.
            Assert.Equal(5, BattleTeam.SelectedDeck.GetSlots().Count(static id => id != 0));
            game.Driver.WaitFor("Present/Badge");
            // The next quest is selected, not the one that was won last.
            Assert.Equal(QuestWithAkari, cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0));
        }
    }

    /// <summary>
    /// Begin leaves the question open, so the old selection can still be saved before the skipping
    /// starts. Skipping takes two taps, because the choice has to be confirmed with OK.
    /// </summary>
    [Fact]
    public void Skipping_the_tutorial_leads_home_with_everything_unlocked()
    {
        using var game = Begin();
        // Somebody who has closed the game during the first battle is asked again at the next start.
        cSaveUtl.Save(FirstQuest, cSaveUtl.SaveKind.SelectQuest);
        game.Driver.Tap("スキップ");
        game.Driver.Tap("OK");
        game.Driver.WaitFor<HomeStateController>();
        Assert.True(TutorialManager.Instance.IsEndTutorial);
        Assert.Null(SceneObject.FindAnywhere<TutorialAttractCover>());
        // The next quest is selected, not the one that was begun.
        Assert.Equal(0, cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0));
    }

    /// <summary>
    /// The clock is moved while the question about the tutorial is still open, so the draw begins
    /// before the player gets home. The list must then contain it without a restart.
    /// </summary>
    [Fact]
    public void A_banner_that_begins_during_the_tutorial_can_be_drawn_from_after_it()
    {
        using var game = Begin();
        var draws = GachaDataBase.Instance;
        // With isAll the groups outside their term are listed too, and the first of them is taken.
        // It is compared with the open ones again at the end.
        var later = draws.GetEnclosures(isAll: true).First(static group => !group.Enclosure[0].IsInTerm);
        var draw = later.Enclosure[0];
        // Goes to one minute after the start. If the draw starts at 12:00 and it is 11:00 now, the
        // clock skips 61 minutes.
        game.Game.Host.Skip(ClientTime.TermOf(draw.start_at, draw.end_at).Start!.Value.AddMinutes(1) - ClientTime.Now);
        game.TapThrough("スキップ", "OK");
        game.Driver.WaitUntil(() => draws.GetEnclosures(isAll: false).Contains(later), "the banner is open");
    }

    [Fact]
    public void A_tab_can_be_touched_although_it_was_still_sliding_when_the_tutorial_covered_the_others()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var footer = game.Driver.WaitFor<cFooter>();
        // The footer is hidden completely first, so that showing it again needs a whole slide.
        footer.PlayShowAnimation(false);
        game.Driver.Wait(1f);
        footer.PlayShowAnimation(true);
        // Nothing waits between the start of the slide and this call, so the cover is laid while
        // the tab is still on its way. A hole that stayed at that early place would miss the tab
        // when it has arrived, and the tap on Footer/Quest would fail.
        TutorialManager.Instance.FooterAttractCover(eHomeStateData.Quest, eMessage.TUTORIAL_QUEST_4_FOOTER);
        game.Driver.Wait(1f);
        Assert.False(game.Driver.CanTouch("Footer/Unit"));
        game.Driver.Tap("Footer/Quest");
        game.Driver.WaitFor<cQuestStatePageEntrance>();
    }

    /// <summary>
    /// The button of the present tab leads to no other place, so everything can be pressed again after a moment.
    /// </summary>
    [Fact]
    public void Between_two_places_that_the_tutorial_points_at_nothing_else_can_be_pressed()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Points at the tab that is already open, so the tap changes no page that could end the
        // block.
        TutorialManager.Instance.FooterAttractCover(eHomeStateData.Home, eMessage.NONE);
        game.Driver.Tap("Footer/Home");
        Assert.Null(SceneObject.FindAnywhere<TutorialAttractCover>());
        // The cover has gone, yet the player's button must still be blocked at this moment. The
        // tap that follows gets through once the block has ended.
        Assert.False(game.Driver.CanTouch("Whole/Player"));
        game.Driver.Tap("Whole/Player");
        game.Driver.WaitFor<MyProfilePage>();
    }

    /// <summary>
    /// The first battle is lost on purpose, and the journey checks that もう一度 leads to a new
    /// GameScene without a StandAdvScene before it.
    /// </summary>
    [Fact]
    public void A_lost_tutorial_battle_is_repeated_without_its_story()
    {
        using var game = Begin();
        game.Driver.Tap("見ながら始める");
        while (SceneObject.FindAnywhere<GameScene>()?.Battle == null) FollowOnce(game);
        var lost = game.Driver.WaitFor<GameScene>();
        // Loses at the next main phase instead of waiting for the enemies to win. The event itself
        // adds nothing further, hence the empty list.
        lost.Battle!.Loop.AddMainPhaseEvent(new(eSimultaneousPattern.Single, static data =>
        {
            data.SuddenlyLoseFlag = true;
            return [];
        }));
        game.Driver.WaitFor<WindowPageResultDefeat>();
        game.Show("tutorial-lost");
        // Nobody has reached the lamp, so no advice has a button that opens the help.
        WindowPageManager.Instance.OpenDialog<WindowPageHelp>(WindowPageHelp.TemplatePath,
            static page => page.Setup("battle"), layer: WindowPageController.ParentType.Result);
        var help = game.Driver.WaitFor<WindowPageHelp>();
        game.Driver.Wait(1f);
        game.Driver.Press(engine.input.Key.Escape);
        game.Driver.WaitUntil(() => help.IsStartClosing, "Escape closes the advice");
        game.Driver.Tap("もう一度");
        // The old scene has to be gone first, or the last wait for a GameScene could be satisfied
        // by the lost battle.
        game.Driver.WaitUntil(() => !Life.IsAlive(lost), "the lost battle has gone");
        Assert.Null(SceneObject.FindAnywhere<StandAdvScene>());
        game.Driver.WaitFor<GameScene>();
    }

    /// <summary>
    /// Escape is pressed in pairs: the first press opens the backlog and the second closes it, and
    /// later it opens and closes the pause in the battle. In between it closes the slots for
    /// saving. A press that did nothing would make the next wait or assertion fail.
    /// </summary>
    [Fact]
    public void Escape_works_from_the_first_story_of_the_tutorial_on()
    {
        using var game = Begin();
        game.Driver.Tap("見ながら始める");
        var story = game.Driver.WaitFor<ScenarioEngine>();
        // The backlog needs something to show, so the first line must have come.
        game.Driver.WaitUntil(() => story.Lines.Count > 0, "the story begins");
        game.Driver.Press(engine.input.Key.Escape);
        game.Driver.WaitFor("Backlog/Window/Close");
        game.Driver.Press(engine.input.Key.Escape);
        game.Driver.Tap("保存");
        game.Driver.WaitFor("Slot1");
        game.Driver.Press(engine.input.Key.Escape);
        Assert.Null(game.Driver.Find("Slot1"));

        // Goes on while there is no battle, while it is held for an explanation, or until its time
        // exceeds 60; at exactly 60 another turn follows. Only then does Escape meet a battle that
        // runs freely.
        GameSystem? battle = null;
        while (battle is not { Loop: { Phase: eGamePhase.Main, IsHeld: false }, GameTime: > Explained })
        {
            FollowOnce(game);
            battle = SceneObject.FindAnywhere<GameScene>()?.Battle;
        }
        game.Driver.Press(engine.input.Key.Escape);
        var pause = game.Driver.WaitFor<cPausePage>();
        game.Driver.Wait(1f);
        game.Driver.Press(engine.input.Key.Escape);
        game.Driver.WaitUntil(() => !Life.IsAlive(pause), "the battle goes on");
    }

    /// <summary>
    /// The player may have bought another support unit before. It isn't taken along, because the lesson would wait for
    /// it otherwise.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_tutorial_waits_for_the_first_support_unit(bool hasAnother)
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The other support unit is put into the deck, so its absence from the battle is due to
        // the lesson and not to an empty slot. Single also checks that the player owns just this
        // one.
        if (hasAnother)
        {
            game.Give("bom.202");
            BattleTeam.SelectedDeck.SetBom(UserData.Instance.GetAllPossBomData().Single().InvId);
        }
        var battle = game.Fight(QuestWithAkari).Battle!;
        // The help opens only when the support unit comes, so the waits have to outlast the
        // fighting before it.
        game.Driver.Patience = 60f;
        var help = game.Driver.WaitFor<WindowPageHelp>();
        game.Driver.Wait(1f);
        // The story came while the player was doing something else.
        game.Driver.Tap(new Vector2(100f, 300f));
        game.Driver.Wait(1f);
        Assert.False(help.IsStartClosing);
        game.Driver.Tap("閉じる");
        game.Driver.WaitUntil(() => battle.Loop.IsTimeStopped, "the battle waits");
        game.Driver.WaitFor<DragExample>();
        game.Show("tutorial-battle-support");
        // Closing the game is refused here because a battle would be lost, and a question with いいえ
        // appears instead. Escape answers it, and the lesson must still accept the drag
        // afterwards.
        Assert.False(game.Game.Host.ReportClosing());
        game.Driver.WaitForTouch("いいえ");
        game.Driver.Wait(1f);
        game.Driver.Press(engine.input.Key.Escape);
        game.Driver.Wait(1f);
        Send(game.Driver, battle);
        // The figure alone isn't enough: its skeleton must have been loaded as well.
        Assert.NotNull(game.Driver.WaitFor<BomCharacter>().Object.GetBelow<SkeletonView>()!.Data);
        game.Driver.WaitUntil(() => !battle.Loop.IsHeld && !battle.IsSuspended, "the battle goes on");
        Assert.Null(SceneObject.FindAnywhere<DragExample>());
        // Akari has just been sent, so a support unit that is ready now could only be the one from
        // the deck.
        Assert.DoesNotContain(battle.PlayerManager.StandbyPlayerController.StandbyDataList,
            static one => one.Data.IsBom && one.IsReady());
    }

    /// <summary>
    /// The lesson starts while the player is busy with another unit: either it is selected on the
    /// road, or it is still grasped with the mouse button down. Dragging the support unit must work
    /// in both cases.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_first_support_unit_can_be_called_although_a_unit_was_chosen_or_held_when_it_came(bool isHeld)
    {
        using var game = new PlayedGame();
        game.GoHome();
        var battle = game.Fight(QuestWithAkari).Battle!;
        game.Driver.Patience = 60f;
        var units = battle.PlayerManager.GetBattleObjects();
        // Needs a unit on the road, because the case without a grasp selects the first one.
        game.FightOn(() => units.Count > 0);
        game.Driver.WaitFor<WindowPageHelp>();
        game.Driver.Tap("閉じる");
        var hud = game.Driver.WaitFor<BattleHud>();
        if (isHeld)
        {
            // Presses the mouse on a ready unit without releasing it. Support units are left out,
            // since the grasped one must differ from the one that the lesson is about.
            game.Driver.Wait(0.5f);
            game.Driver.Host.Pointers.Queue.PressMouse(Driver.PlaceOf(hud.Object.GetAllBelow<PlayerIcon>()
                .First(static icon => !icon.StandbyData.Data.IsBom && icon.StandbyData.IsReady()).Object));
            game.Driver.WaitUntil(() => hud.IsGrasping, "the unit is in the hand");
        }
        else hud.SelectPlayer(units[0]);
        game.Driver.WaitFor<DragExample>();
        // Released only after the lesson has begun, so that it really meets a full hand. Send
        // presses the button anew and needs it up before.
        if (isHeld) game.Driver.Host.Pointers.Queue.ReleaseMouse(Vector2.Zero);
        game.Driver.Wait(1f);
        Send(game.Driver, battle);
        game.Driver.WaitFor<BomCharacter>();
    }

    /// <summary>
    /// A support unit that was clicked instead of dragged follows the mouse. Everything can be pressed meanwhile.
    /// </summary>
    [Fact]
    public void Help_about_an_enemy_can_be_closed_during_a_lesson()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var battle = game.Fight(QuestWithAkari).Battle!;
        game.Driver.Patience = 60f;
        game.Driver.WaitFor<WindowPageHelp>();
        game.Driver.Tap("閉じる");
        game.Driver.WaitFor<DragExample>();
        // The enemy is selected directly, because the cover of the lesson leaves only its hole
        // free.
        game.Driver.WaitFor<BattleHud>().SelectEnemy(battle.EnemyManager.GetBattleObjects()[0]);
        // A click in the hole takes the support unit without dragging it, which frees the other
        // buttons. Without it the tap on Foe would end at the cover.
        game.Driver.Tap(Driver.PlaceOf(Hole!));
        game.Driver.Tap("Target/Control/Foe");
        game.Driver.WaitFor<WindowPageHelp>();
        game.Driver.Tap("閉じる");
        // Closing the help must bring the lesson back, so that the unit can still be sent.
        game.Driver.WaitFor<DragExample>();
        Send(game.Driver, battle);
        game.Driver.WaitFor<BomCharacter>();
    }

    [Fact]
    public void A_battle_that_was_won_before_explains_nothing()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(QuestWithAkari);
        var battle = game.Fight(QuestWithAkari).Battle!;
        // The lesson would begin when this unit comes. Looking for the help sooner would prove
        // nothing, so the journey waits for the unit and then two seconds more.
        game.Driver.WaitUntil(() => battle.PlayerManager.StandbyPlayerController.StandbyDataList
            .Any(static one => one.Data.IsBom), "Akari has come");
        game.Driver.Wait(2f);
        Assert.Null(SceneObject.FindAnywhere<WindowPageHelp>());
    }

    /// <summary>
    /// Starts a new player and returns with the question about skipping open, so the caller decides
    /// between スキップ and 見ながら始める. The caller has to dispose the game.
    /// </summary>
    PlayedGame Begin()
    {
        var game = new PlayedGame(Folder, hasTutorial: true);
        game.Driver.Patience = 60f;
        game.GoToTitle();
        game.Driver.WaitUntil(() => game.Driver.CanTouch("Sky"), "the title can be touched");
        // Sooner it would belong to the click that has closed the notice before the title.
        game.Driver.Wait(engine.input.LastClick.DoubleClickSeconds);
        game.Driver.Press(engine.input.Key.Enter);
        game.Driver.Tap("同意して始める");
        game.Driver.WaitFor<cPopupTutorialSkip>();
        return game;
    }

    /// <summary>
    /// Continues from what the previous game left in Folder, so that game must be disposed before.
    /// It returns right after the tap on the title, without waiting for a scene or for the player's
    /// data.
    /// </summary>
    PlayedGame GoOn()
    {
        var game = new PlayedGame(Folder, hasTutorial: true);
        game.Driver.Patience = 60f;
        game.GoToTitle();
        game.Driver.Tap("Sky");
        return game;
    }

    /// <summary>
    /// Plays until the given step is current and records the steps passed on the way, without that
    /// last one. Starting at Battle_Quest1 with Battle_Quest2 as the goal adds only Battle_Quest1.
    /// </summary>
    static void Follow(PlayedGame game, List<eTutorialStep> steps, eTutorialStep until)
    {
        // After a start the player's data is missing for a while. It is tested first, so that no
        // step is compared before the data is there.
        for (int turn = 0; UserData.Instance.MetaData == null || Step != until; turn++)
        {
            if (turn > MostTurns) throw new DriverException($"The tutorial doesn't go on at {Step}.");
            // A step lasts many turns but is recorded once, because it is compared with the last
            // entry. The list outlives a restart, so a step that continues in the next game isn't
            // doubled either.
            if (UserData.Instance.MetaData != null && steps.LastOrDefault() != Step) steps.Add(Step);
            FollowOnce(game);
        }
    }

    /// <summary>Presses what the cover leaves free, fights, or presses a button that leads on.</summary>
    static void FollowOnce(PlayedGame game)
    {
        var battle = SceneObject.FindAnywhere<GameScene>()?.Battle;
        // The order of the cases matters. A hole goes first, because the cover blocks what lies
        // outside it, but not during a change of scene. A battle is fought freely only after 60
        // and until it is held for the next explanation; before that, buttons are pressed or time
        // passes.
        if (!SceneChanger.Instance.IsChanging && Hole is { } hole)
        {
            game.Driver.Wait(0.5f);
            // Outside a battle the hole shows something to tap. In a battle it shows a unit that
            // has to be dragged.
            if (battle == null) game.Driver.Tap(Driver.PlaceOf(hole));
            else Send(game.Driver, battle);
            game.Driver.Wait(0.5f);
        }
        else if (battle is { Loop: { Phase: eGamePhase.Main, IsHeld: false }, GameTime: > Explained })
            game.FightOn(() => battle.Loop.IsHeld);
        else if (WaysOn.FirstOrDefault(game.Driver.CanTouch) is { } way) game.Driver.Tap(way);
        else game.Driver.Wait(0.5f);
    }

    /// <summary>
    /// Null if there is no cover or if it is inactive, which FollowOnce takes as nothing being
    /// pointed at.
    /// </summary>
    static SceneObject? Hole => SceneObject.FindAnywhere<TutorialButtonCover>() is { Object.IsActive: true } cover
        ? cover.Object.Find("Hole")
        : null;

    /// <summary>Drags an available unit onto the road.</summary>
    static void Send(Driver driver, GameSystem battle)
    {
        // Needs a visible hole, where the drag starts, and a free near point on the road; First
        // throws if none is left. The point lies in the world, so the camera turns it into a place
        // on the screen.
        var road = battle.SummonPointManager.Points.First(
            static point => point is { SummonPointType: eSummonPointType.Near, IsSummoned: false });
        driver.Drag(Driver.PlaceOf(Hole!), Camera.Main!.ToScreen(road.GetPosition()));
    }
}
