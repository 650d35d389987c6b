/*
 * Plays one battle with simulated fingers and checks what taps, drags, double clicks and
 * interrupted touches do to it. The constructor starts the battle, with a support unit in the
 * deck, and the tests share its game, battle and HUD through fields. A test first waits until a
 * unit, a skill or a way is ready, then queues presses, moves and releases and lets frames pass,
 * since the game handles the touches while frames run. Finally it compares the state of the battle
 * with what the HUD shows. Small helpers at the end find cards and circles on the screen and send
 * units.
 */
using System.Numerics;
using kvo.battle;
using kvo.client.battle;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.numbers;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys;

/// <summary>Touches during a battle, including fingers that slip or are taken away by the system.</summary>
public sealed class FingerJourneys : IDisposable
{
    /// <summary>The sign above a unit whose skill the player can use.</summary>
    const string SkillSign = "Btl_SkillNotice_Skill";

    /// <summary>
    /// The test framework creates a new instance of the class for each test case, so a test begins
    /// with its own battle and Dispose ends that game.
    /// </summary>
    readonly PlayedGame m_game = new();
    readonly GameSystem m_battle;
    readonly BattleHud m_hud;

    public FingerJourneys()
    {
        // The order matters: the deck can take the first support unit only after GiveAll has
        // handed out the possessions, and the deck must be complete before the fight starts.
        m_game.GoHome();
        m_game.GiveAll();
        BattleTeam.SelectedDeck.SetBom(UserData.Instance.GetAllPossBomData().First().InvId);
        m_battle = m_game.Fight(10101).Battle!;
        m_hud = Driver.WaitFor<BattleHud>();
        Driver.Patience = 60f;
    }

    Driver Driver => m_game.Driver;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Skills_are_used_automatically_only_when_the_player_switches_that_on()
    {
        var unit = SendUnit();
        // The first tap switches the mode on, which the message confirms, and the next one
        // switches it off again. So the skill stays ready for two seconds with the mode off before
        // the third tap lets it fire.
        Driver.Tap("AUTO");
        Driver.WaitFor("スキルは自動で、出撃はあなたが決めます");
        Driver.Tap("AUTO");
        Driver.WaitUntil(() => IsReady(unit), "his skill is ready");
        Driver.Wait(2f);
        Assert.False(unit.IsSkillActivated);

        Driver.Tap("AUTO");
        Driver.WaitUntil(() => unit.IsSkillActivated, "he fires his skill by himself");
        m_game.Show("battle-auto");
    }

    [Fact]
    public void Two_quick_taps_on_a_unit_use_its_skill()
    {
        var unit = SendUnit();
        Driver.WaitUntil(() => IsReady(unit), "his skill is ready");
        var place = Driver.WaitForTouch($"Player_{unit.AppIndex}");
        TapQuickly(place);
        // One tap alone must not use the skill. The second one follows five frames after the first
        // press, which is quick enough to count as a pair.
        Assert.False(unit.IsSkillActivated);
        TapQuickly(place);
        Assert.True(unit.IsSkillActivated);
        Driver.Wait(1f);
        // Choosing a unit slows the time. Normal speed after a second shows that the pair of taps
        // hasn't also been taken as a choice.
        Assert.False(m_hud.IsTimeSlow);
    }

    [Fact]
    public void A_released_unit_is_seen_and_paid_for_in_the_same_frame()
    {
        var waiting = WaitForUnit();
        var (finger, units) = (Driver.Host.Pointers.Queue, m_battle.PlayerManager.GetBattleObjects());
        var circle = ScreenOf(FreePoint(waiting));
        finger.PressMouse(PlaceOfIcon(waiting));
        Driver.Frames(2);
        finger.MoveMouse(circle);
        Driver.Frames(2);
        finger.ReleaseMouse(circle);
        // The wait ends as soon as the battle lists the unit. The figure and the points are then
        // compared without asking for further frames, so a HUD that follows one frame later would
        // fail.
        Driver.WaitUntil(() => units.Count > 0, "the unit has come");
        Assert.NotNull(Driver.WaitFor<GameScene>().Views.Fighters.Find(units[0]));
        Assert.Equal($"{m_battle.SortieCostManager.Point}", Driver.Find("Points/Cost")!.Get<TextLabel>()!.Text);
        // The price of a unit that the player can't pay for any more is grey.
        foreach (var icon in m_hud.Object.GetAllBelow<PlayerIcon>().Where(static icon => !icon.StandbyData.Data.IsBom))
            Assert.Equal(icon.StandbyData.IsReady(), icon.Object.Find<ImageView>("Look/Cost")!.Color == Color.White);
    }

    [Fact]
    public void No_unit_asks_for_its_skill_when_the_fight_is_over()
    {
        SendUnit();
        // The sign must have been there before the victory, or its absence afterwards would prove
        // nothing.
        Driver.WaitFor(SkillSign);
        m_game.WinFight();
        Driver.Frames(2);
        Assert.Null(Driver.Find(SkillSign));
    }

    [Fact]
    public void No_unit_asks_for_a_skill_that_is_used_automatically()
    {
        var unit = SendUnit();
        m_battle.Loop.IsAutoSkill = true;
        // The check is part of the condition, so it is repeated while the wait goes on. A sign
        // that appears just briefly before the skill is used also fails the test.
        Driver.WaitUntil(() =>
        {
            Assert.Null(Driver.Find(SkillSign));
            return unit.IsSkillActivated;
        }, "the unit uses its skill");
    }

    /// <summary>The sign may be drawn over a unit that stands behind.</summary>
    [Fact]
    public void Two_quick_taps_on_the_sign_above_a_unit_use_its_skill()
    {
        // Looks for two circles of which one lies about one unit above the other, where the sign
        // of the front unit reaches the unit behind. With the front at (2, -1) and the other at
        // (2.2, 0.1), the distance to (2, 0) is 0.22 and the pair fits. A circle paired with
        // itself is 1 away and drops out.
        var circles = m_battle.SummonPointManager.Points;
        var (front, behind) = circles.SelectMany(front => circles.Select(behind => (front, behind))).First(static two =>
            Vector2.Distance(two.front.GetPosition() + Vector2.UnitY, two.behind.GetPosition()) < 0.4f);
        var (unit, neighbour) = (SendTo(front), SendTo(behind));
        Driver.WaitUntil(() => IsReady(unit), "his skill is ready");
        Driver.WaitFor(SkillSign);
        // The place of the sign is given in the world, so the camera has to turn it into a place
        // on the screen before it can be tapped.
        var sign = Driver.WaitFor<GameScene>().Views.Fighters.Find(unit)!.SkillSignPlace!.Value;
        TapQuickly(Camera.Main!.ToScreen(sign));
        TapQuickly(Camera.Main!.ToScreen(sign));
        Assert.Equal((true, false), (unit.IsSkillActivated, neighbour.IsSkillActivated));
    }

    [Fact]
    public void A_double_click_on_the_button_for_moving_does_not_choose_the_circle_behind_it()
    {
        // Chooses a circle that has another one about 0.9 below it, within 0.3, because there the
        // button for moving covers the lower circle. For a circle at (0, 1) a neighbour at (0,
        // 0.2) fits, being 0.1 away from (0, 0.1).
        var circles = m_battle.SummonPointManager.Points;
        var unit = SendTo(circles.First(circle => circles.Any(
            below => Vector2.Distance(below.GetPosition(), circle.GetPosition() - new Vector2(0f, 0.9f)) < 0.3f)));
        var start = unit.SummonPoint;
        Driver.WaitUntil(() => unit.IsMovePossible, "the nearest way can be paid");
        m_hud.SelectPlayer(unit);
        var button = Driver.WaitForTouch("Action/Move");
        TapQuickly(button);
        // With these three frames the second press comes eight frames after the first. By then the
        // button has done its work and the circle behind it could receive the touch.
        Driver.Frames(3);
        TapQuickly(button);
        Assert.Equal(start, unit.SummonPoint);
        Driver.Wait(0.5f);
        // After half a second the same place does choose the circle. This shows that the earlier
        // tap really met a circle and was ignored because it came too soon.
        Driver.Tap(button);
        Assert.NotEqual(start, unit.SummonPoint);
    }

    [Fact]
    public void A_double_click_that_closes_a_page_picks_up_nobody_behind_it()
    {
        // The result isn't needed, but somebody must be ready. Together with the 99 points below,
        // this makes sure that there is a card the second click could pick up.
        WaitForUnit();
        Driver.WaitUntil(() => m_battle.EnemyManager.GetBattleObjects().Count > 0, "an enemy comes");
        m_battle.SortieCostManager.SetPoint(99);
        m_hud.SelectEnemy(m_battle.EnemyManager.GetBattleObjects()[0]);
        Driver.Tap("Target/Control/Foe");
        // The button covers a part of a card of the bar.
        var card = Driver.WaitForTouch("閉じる") - new Vector2(50, 10);
        Driver.Wait(0.5f);
        // The first tap closes the page through its button, and the second one falls on the card
        // that was covered by it.
        TapQuickly(card);
        Driver.Frames(5);
        TapQuickly(card);
        Assert.Null(Driver.Find("閉じる"));
        Assert.False(m_hud.IsGrasping);
    }

    [Fact]
    public void A_double_click_beside_the_pause_picks_up_nobody_behind_it()
    {
        // The place of the card is read before the pause, as the tap beside the page has to hit
        // exactly this card once the page has closed.
        var card = PlaceOfIcon(WaitForUnit());
        Driver.Press(Key.Escape);
        Driver.WaitFor<cPausePage>();
        Driver.Wait(1f);
        TapQuickly(card);
        Driver.Frames(5);
        TapQuickly(card);
        Assert.Null(SceneObject.FindAnywhere<cPausePage>());
        Assert.False(m_hud.IsGrasping);
    }

    [Fact]
    public void A_double_click_that_skips_the_picture_of_a_support_unit_picks_up_nobody_behind_it()
    {
        var support = WaitForSupportUnit();
        // The card belongs to a unit that is ready, so the second tap would pick it up if it were
        // not ignored.
        var card = PlaceOfIcon(WaitForUnit());
        Driver.Tap(PlaceOfIcon(support));
        // A tap on the card takes the support unit into the hand and a tap on the field calls it,
        // which brings up the picture that the next tap skips.
        Driver.Tap(ScreenOf(m_battle.SummonPointManager.Points.First()));
        Driver.WaitFor<BomCharacter>();
        Driver.Wait(0.5f);
        TapQuickly(card);
        Driver.Frames(5);
        TapQuickly(card);
        Assert.Null(SceneObject.FindAnywhere<BomCharacter>());
        Assert.False(m_hud.IsGrasping);
    }

    [Fact]
    public void Quick_taps_on_two_units_choose_the_second_one_and_use_no_skill()
    {
        SendUnit();
        var units = m_battle.PlayerManager.GetBattleObjects();
        m_game.FightOn(() => units.Count == 2);
        // Skills must wait for the player here. With the automatic mode on, they could be used
        // without any tap and the check below would fail for another reason.
        m_battle.Loop.IsAutoSkill = false;
        Driver.WaitUntil(() => units.All(IsReady), "both skills are ready");
        // The two taps are as quick as a double click but meet different units, so they must not
        // be joined into a pair.
        foreach (var unit in units) TapQuickly(Driver.WaitForTouch($"Player_{unit.AppIndex}"));
        Driver.Wait(0.5f);
        Assert.DoesNotContain(units, static unit => unit.IsSkillActivated);
        Assert.Equal(units[1].Data.Name, Driver.WaitFor("Unit/Left/Name").Get<TextLabel>()!.Text);
    }

    /// <summary>The tap waits a moment for a second one, and must not take the other unit out of the hand.</summary>
    [Fact]
    public void A_unit_that_is_picked_up_just_after_a_tap_on_another_one_can_be_sent()
    {
        var unit = SendUnit();
        Driver.WaitUntil(() => IsReady(unit), "his skill is ready");
        var next = m_hud.Object.GetBelow<PlayerIconScrollView>()!.Icons
            .Select(static icon => icon.StandbyData).First(static one => !one.Data.IsBom && one.IsReady());
        var circle = ScreenOf(FreePoint(next));
        TapQuickly(Driver.WaitForTouch($"Player_{unit.AppIndex}"));
        var finger = Driver.Host.Pointers.Queue;
        finger.PressMouse(PlaceOfIcon(next));
        // Holding the card for half a second gives the delayed tap on the first unit time to take
        // effect while the second one is already in the hand.
        Driver.Wait(0.5f);
        finger.MoveMouse(circle);
        Driver.Frames(5);
        finger.ReleaseMouse(circle);
        Driver.Frames(3);
        Assert.Equal(2, m_battle.PlayerManager.GetBattleObjects().Count);
    }

    [Fact]
    public void A_tap_beside_a_unit_takes_back_the_tap_on_it()
    {
        var unit = SendUnit();
        Driver.WaitUntil(() => IsReady(unit), "his skill is ready");
        TapQuickly(Driver.WaitForTouch($"Player_{unit.AppIndex}"));
        // This place on the field is meant to have no unit. The tap there comes while the first
        // one still waits for its second half, and half a second later the time must not be slow,
        // which it would be with a chosen unit.
        TapQuickly(Camera.Main!.ToScreen(new Vector2(-6f, -2f)));
        Driver.Wait(0.5f);
        Assert.False(m_hud.IsTimeSlow);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_interrupted_drag_sends_no_unit(bool isTaken)
    {
        var waiting = WaitForUnit();
        var circle = ScreenOf(FreePoint(waiting));
        var finger = Driver.Host.Pointers.Queue;
        finger.PressMouse(PlaceOfIcon(waiting));
        Driver.Frames(2);
        finger.MoveMouse(circle);
        Driver.Frames(5);
        // Both conditions must hold before the interruption: the unit is in the hand and its
        // circle is marked. Otherwise the drag would have had nothing to send anyway.
        Assert.True(m_hud.IsGrasping);
        Assert.Contains($"SummonPoint_{FreePoint(waiting).Id}",
            InputPickup.Instance.PickupDataList.Select(static lit => lit.obj.Name));
        // The drag ends in one of two ways: the system takes the finger away, or the finger slips
        // far outside the picture and is released there.
        if (isTaken) finger.CancelFinger(0);
        else
        {
            finger.MoveMouse(new Vector2(-300f, 5000f));
            Driver.Frames(5);
            finger.ReleaseMouse(new Vector2(-300f, 5000f));
        }
        Driver.Frames(3);
        Assert.Empty(m_battle.PlayerManager.GetBattleObjects());
        Assert.Empty(InputPickup.Instance.PickupDataList);
        Assert.False(m_hud.IsTimeSlow);

        // The same drag without an interruption then sends the unit, so the broken one has left no
        // state behind that blocks the next.
        Driver.Drag(PlaceOfIcon(waiting), circle);
        Assert.Single(m_battle.PlayerManager.GetBattleObjects());
    }

    [Fact]
    public void The_reach_of_a_dragged_unit_stays_visible_when_the_unit_is_quickly_drawn_over_a_circle()
    {
        var waiting = WaitForUnit();
        var finger = Driver.Host.Pointers.Queue;
        finger.PressMouse(PlaceOfIcon(waiting));
        Driver.Frames(5);
        Assert.NotNull(Driver.Find("Btl_Range_Circle_0"));
        finger.MoveMouse(ScreenOf(FreePoint(waiting)));
        // Just one frame passes over the circle before the finger returns to the bar. The marker
        // of the reach must survive this quick change from one place to the other.
        Driver.Frames(1);
        finger.MoveMouse(PlaceOfIcon(waiting));
        Driver.Frames(5);
        Assert.NotNull(Driver.Find("Btl_Range_Circle_0"));
        // Taking the finger away ends the drag without releasing the unit anywhere.
        finger.CancelFinger(0);
    }

    [Fact]
    public void A_unit_can_be_sent_by_clicking_its_card_and_then_a_circle()
    {
        var waiting = WaitForUnit();
        var circle = ScreenOf(FreePoint(waiting));
        Driver.Tap(PlaceOfIcon(waiting));
        Assert.True(m_hud.IsGrasping);
        Driver.Host.Pointers.Queue.MoveMouse(circle);
        Driver.Frames(5);
        m_game.Show("battle-click");
        // A second, slower click on the same card puts the unit back, so the hand is empty and
        // nobody was sent.
        Driver.Tap(PlaceOfIcon(waiting));
        Assert.False(m_hud.IsGrasping);
        Assert.Empty(m_battle.PlayerManager.GetBattleObjects());

        Driver.Tap(PlaceOfIcon(waiting));
        // The second half of a double click doesn't choose the unit.
        TapQuickly(circle);
        // The first tap has sent the unit. Seven frames more make twelve between the two presses,
        // and the late second one now falls on the new unit, where it must not choose it and slow
        // the time.
        Driver.Frames(7);
        TapQuickly(circle);
        Driver.Wait(0.5f);
        Assert.Single(m_battle.PlayerManager.GetBattleObjects());
        Assert.False(m_hud.IsTimeSlow);
    }

    /// <summary>
    /// The second press follows the first after 5 or 12 frames, since a quick tap itself takes
    /// five. A slower second click would put the unit back, so the pair has to count as a single
    /// click.
    /// </summary>
    [Theory, InlineData(0), InlineData(7)]
    public void A_unit_stays_in_the_hand_after_a_double_click_on_its_card(int pause)
    {
        var card = PlaceOfIcon(WaitForUnit());
        TapQuickly(card);
        Driver.Frames(pause);
        TapQuickly(card);
        Assert.True(m_hud.IsGrasping);
    }

    /// <summary>The finger reaches the circle and is released there within one frame.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_unit_is_sent_to_the_circle_on_which_a_quick_finger_releases_it(bool isOverAnother)
    {
        var waiting = WaitForUnit();
        var free = m_battle.SummonPointManager.Points.Where(point => point.CanSummon(waiting.Data)).ToList();
        var finger = Driver.Host.Pointers.Queue;
        finger.PressMouse(PlaceOfIcon(waiting));
        Driver.Frames(2);
        // In one case the finger first rests on the last free circle, so that this one is already
        // marked when the release comes over another.
        if (isOverAnother)
        {
            finger.MoveMouse(ScreenOf(free[^1]));
            Driver.Frames(2);
        }
        // No frame passes between the move and the release. The game must therefore go by the
        // place of the release and not by the circle that was marked in an earlier frame.
        finger.MoveMouse(ScreenOf(free[0]));
        finger.ReleaseMouse(ScreenOf(free[0]));
        Driver.Frames(3);
        Assert.Equal(free[0], Assert.Single(m_battle.PlayerManager.GetBattleObjects()).SummonPoint);
        Assert.False(m_hud.IsGrasping);
    }

    /// <summary>
    /// When somebody comes back, all cheaper icons move to the right. A finger that is on its way to one of them at
    /// that moment still catches it.
    /// </summary>
    [Fact]
    public void A_hand_catches_the_card_that_stood_there_when_it_aimed()
    {
        var icons = m_hud.Object.GetBelow<PlayerIconScrollView>()!.Icons;
        var (returning, meant) = (
            icons[0].StandbyData, icons.Last(static icon => !icon.StandbyData.Data.IsBom).StandbyData);
        var waiters = m_battle.PlayerManager.StandbyPlayerController;
        // The first unit of the bar is taken out before the aim, so that its return can push the
        // other cards aside.
        waiters.RemoveStandbyPlayer(returning, forciblyExhaust: true);
        Driver.Wait(1f);
        Driver.WaitUntil(meant.IsReady, "the cheapest unit is ready");
        var aimed = PlaceOfIcon(meant);

        // Here the unit comes back between the aim and the touch. The next check makes sure that
        // the card has really moved; without it, the drag would hit its target in any case.
        waiters.RelocateStandbyPlayer(returning.Data, standbyCount: 900);
        Driver.Frames(3);
        Assert.NotEqual(aimed, PlaceOfIcon(meant));
        Driver.Drag(aimed, ScreenOf(FreePoint(meant)));
        Assert.Equal(meant.Data.Id, Assert.Single(m_battle.PlayerManager.GetBattleObjects()).Data.Id);
    }

    /// <summary>
    /// A support unit can be released anywhere on the field, so only the bar and the buttons prevent it from being
    /// called.
    /// </summary>
    [Fact]
    public void A_support_unit_is_not_called_by_a_drop_on_the_bar_or_on_a_button()
    {
        var support = WaitForSupportUnit();
        int stock = support.Data.Stock;

        // Three attempts that must not call the unit: a click on its card and then on a button, a
        // drag onto the button, and a drag to a place 300 further left on the bar. The stock is
        // compared after all of them.
        Driver.Tap(PlaceOfIcon(support));
        Driver.Tap("AUTO");
        Driver.Drag(PlaceOfIcon(support), Driver.WaitForTouch("AUTO"));
        Driver.Drag(PlaceOfIcon(support), PlaceOfIcon(support) - new Vector2(300f, 0f));
        Driver.Tap("AUTO");
        Assert.Equal(stock, support.Data.Stock);
        Assert.False(m_hud.IsGrasping);

        Driver.Tap(PlaceOfIcon(support));
        // An enemy's place needn't be a circle, and the support unit can still be called there.
        // The stock falls by one, so the unchanged stock above was due to the bar and the button.
        Driver.Tap(Camera.Main!.ToScreen(m_battle.EnemyManager.GetBattleObjects()[0].GetPosition()));
        Assert.Equal(stock - 1, support.Data.Stock);
    }

    [Fact]
    public void A_dragged_support_unit_stands_above_the_finger_until_it_is_called_back()
    {
        var support = WaitForSupportUnit();
        int stock = support.Data.Stock;
        var place = m_battle.SummonPointManager.Points.First().GetPosition();
        var finger = Driver.Host.Pointers.Queue;
        finger.PressMouse(PlaceOfIcon(support));
        Driver.Frames(2);
        finger.MoveMouse(Camera.Main!.ToScreen(place));
        Driver.Frames(5);
        var figure = Driver.WaitFor("CharacterGraspIcon");
        // Over the field the figure is drawn 0.2 above the place of the finger, so that it isn't
        // hidden.
        AssertNear(place + new Vector2(0f, 0.2f), figure);
        m_game.Show("battle-support");

        var button = Driver.WaitFor("TokenCancel");
        // The finger is off the middle of the cross by 20 in both directions. The figure must
        // nevertheless stand exactly on the cross, which shows that it has snapped to it and no
        // longer follows the finger.
        finger.MoveMouse(kvo.engine.driver.Driver.PlaceOf(button) + new Vector2(20f, 20f));
        Driver.Frames(5);
        AssertNear(new Vector2(button.Place.Position.X, button.Place.Position.Y), figure);
        m_game.Show("battle-support-back");
        finger.ReleaseMouse(kvo.engine.driver.Driver.PlaceOf(button));
        Driver.Frames(3);
        Assert.Equal(stock, support.Data.Stock);

        // Depth is left out of the comparison; just the position in the plane counts, with a
        // tolerance of 0.02.
        static void AssertNear(Vector2 expected, SceneObject figure) => Assert.InRange(Vector2.Distance(
            expected, new Vector2(figure.Place.Position.X, figure.Place.Position.Y)), 0f, 0.02f);
    }

    [Fact]
    public void A_dragged_support_unit_that_heals_marks_all_units_from_anywhere_and_no_enemies()
    {
        var unit = SendUnit();
        var support = WaitForSupportUnit();
        var finger = Driver.Host.Pointers.Queue;
        finger.PressMouse(PlaceOfIcon(support));
        Driver.Frames(2);
        // The circle farthest from the unit is used, so a mark can't come from the unit being near
        // the finger.
        var farAway = m_battle.SummonPointManager.Points
            .MaxBy(point => Vector2.Distance(point.GetPosition(), unit.GetPosition()))!;
        finger.MoveMouse(Camera.Main!.ToScreen(farAway.GetPosition()));
        Driver.Frames(5);
        // The list must hold exactly this one unit. A marked enemy would be an additional entry
        // and fail the comparison.
        Assert.Equal([unit], Driver.WaitFor<GameScene>().Views.Fighters.All
            .Where(static view => view.IsPointedAt).Select(static view => view.Fighter));
        finger.CancelFinger(0);
    }

    [Fact]
    public void A_unit_stays_selected_until_the_player_can_pay_for_its_way()
    {
        var unit = SendUnit();
        Driver.WaitUntil(() => unit.IsMovePossible, "the nearest way can be paid");
        Driver.Tap($"Player_{unit.AppIndex}");
        Driver.Wait(0.5f);
        Driver.Tap("Action/Move");
        var movement = m_battle.SummonPointManager.Movement;
        var views = Driver.WaitFor<GameScene>().Views;
        // Once the button for moving is pressed, circles that can be chosen are marked as
        // pickable. The dearest of them is the one that the player shall not be able to pay for
        // yet.
        var far = m_battle.SummonPointManager.Points.Where(point => views.FindPoint(point) is { IsPickUp: true })
            .MaxBy(point => movement.GetMoveCost(unit, point))!;
        // Leaves exactly the price of the nearest way. With 20 points and a price of 3, 17 are
        // taken away and 3 remain.
        m_battle.SortieCostManager.MinusPoint(m_battle.SortieCostManager.Point - unit.MoveCost);

        Driver.Tap($"SummonPoint_{far.Id}");
        Driver.WaitFor("ソラ力が足りません");
        Assert.NotEqual(far, unit.SummonPoint);
        Driver.WaitUntil(() => movement.GetMoveCost(unit, far) <= m_battle.SortieCostManager.Point, "he can go");
        // The unit isn't chosen again before this tap. That it goes now proves that the refused
        // attempt hasn't ended the selection.
        Driver.Tap($"SummonPoint_{far.Id}");
        Assert.Equal(far, unit.SummonPoint);
    }

    [Fact]
    public void The_reach_of_a_selected_unit_does_not_stay_behind_when_the_unit_is_picked_up()
    {
        var unit = SendUnit();
        Driver.WaitUntil(() => unit.IsMovePossible, "the nearest way can be paid");
        Driver.Tap($"Player_{unit.AppIndex}");
        Driver.Wait(0.5f);
        Assert.NotNull(Driver.Find("Btl_Range_Circle_1"));

        // A press held for 0.7 seconds picks the unit up. The reach of the chosen unit then has to
        // give way to that of the unit in the hand, which has a marker of its own.
        Driver.Host.Pointers.Queue.PressMouse(Driver.WaitForTouch($"Player_{unit.AppIndex}"));
        Driver.Wait(0.7f);
        Assert.NotNull(Driver.Find("Btl_Range_Circle_0"));
        Assert.Null(Driver.Find("Btl_Range_Circle_1"));
        Driver.Host.Pointers.Queue.CancelFinger(0);
    }

    /// <summary>The question is still closing when the pause begins, and must not end it.</summary>
    [Fact]
    public void A_player_who_answers_a_question_and_leaves_at_once_finds_the_battle_paused()
    {
        var unit = SendUnit();
        Driver.Tap($"Player_{unit.AppIndex}");
        Driver.Tap("Action/Back");
        TapQuickly(Driver.WaitForTouch("いいえ"));
        // Losing the focus starts the pause only a few frames after the answer, while the question
        // is still on its way out.
        m_game.Game.Host.ReportFocus(false);
        Driver.WaitFor<cPausePage>();
        int time = m_battle.GameTime;
        Driver.Wait(2f);
        // The game time must stand still for two seconds. The page alone wouldn't show that, since
        // the closing question could let the battle go on behind it.
        Assert.Equal(time, m_battle.GameTime);
    }

    /// <summary>Taps faster than the driver does.</summary>
    void TapQuickly(Vector2 place)
    {
        var finger = Driver.Host.Pointers.Queue;
        finger.PressMouse(place);
        // The touch is held for two frames and followed by three more, so two calls in a row press
        // five frames apart.
        Driver.Frames(2);
        finger.ReleaseMouse(place);
        Driver.Frames(3);
    }

    /// <summary>
    /// Drags the first ready unit onto a circle that accepts it. The field must be empty before,
    /// because exactly one unit is expected afterwards.
    /// </summary>
    Player SendUnit()
    {
        var waiting = WaitForUnit();
        Driver.Drag(PlaceOfIcon(waiting), ScreenOf(FreePoint(waiting)));
        return Assert.Single(m_battle.PlayerManager.GetBattleObjects());
    }

    /// <summary>
    /// Sends a unit by a command instead of a finger, with 50 points at hand so that the price is
    /// no obstacle. The unit is then read from the circle, so the circle must be free and accept
    /// somebody from the bar.
    /// </summary>
    Player SendTo(SummonPoint circle)
    {
        m_battle.SortieCostManager.SetPoint(50);
        var next = m_hud.Object.GetBelow<PlayerIconScrollView>()!.Icons
            .First(icon => circle.CanSummon(icon.StandbyData.Data)).StandbyData;
        m_battle.Commands.CallSummonAction(next.Index, circle, default, isAddBattleMember: false);
        return circle.GetSummonCharacter()!;
    }

    CharacterStandbyData WaitForUnit()
    {
        var waiters = m_battle.PlayerManager.StandbyPlayerController.StandbyDataList;
        Driver.WaitUntil(() => waiters.Any(static one => !one.Data.IsBom && one.IsReady()), "somebody is ready");
        // The list is searched anew after the wait, with the same condition, so a unit is found
        // that is ready now.
        return waiters.First(static one => !one.Data.IsBom && one.IsReady());
    }

    CharacterStandbyData WaitForSupportUnit()
    {
        // Expects exactly one support unit, the one that the constructor has put into the deck,
        // and fails with none or several.
        var support = m_battle.PlayerManager.StandbyPlayerController.StandbyDataList
            .Single(static one => one.Data.IsBom);
        Driver.WaitUntil(support.IsReady, "she is ready");
        return support;
    }

    /// <summary>
    /// Takes the first circle that accepts the unit at this moment. Asked again while nobody has
    /// been sent, it gives the same one, which tests rely on.
    /// </summary>
    SummonPoint FreePoint(CharacterStandbyData who) =>
        m_battle.SummonPointManager.Points.First(point => point.CanSummon(who.Data));

    /// <summary>
    /// Cards move when units come and go, so the place is looked up at each call and is valid just
    /// until the bar changes.
    /// </summary>
    Vector2 PlaceOfIcon(CharacterStandbyData who) =>
        kvo.engine.driver.Driver.PlaceOf(
            m_hud.Object.GetAllBelow<PlayerIcon>().First(icon => icon.StandbyData == who).Object);

    static bool IsReady(Player unit) => unit.Skill!.GetStatus() == Skill.Status.Usable;

    static Vector2 ScreenOf(SummonPoint point) => Camera.Main!.ToScreen(point.GetPosition());
}
