/*
 * Plays battles through the HUD and checks that it shows true values, carries out orders and
 * doesn't disturb the battle by drawing. Each test starts its own game, mostly with Begin, which
 * gives the player all units and enters a quest. Units are then sent with a drag by Pull or
 * directly by a command, and the test reads the labels, figures and effects that appear while the
 * driver runs frames. Pictures are taken on the way under a name for each situation. Where a test
 * needs a token, LanternOf builds one from the data of a unit.
 */
using System.Numerics;
using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.player;
using kvo.client.ui;
using kvo.database;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys;

public sealed class HudJourney
{
    [Fact]
    public void A_unit_can_be_sent_moved_and_called_back_and_can_use_its_skill()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 10101);
        var driver = game.Driver;
        driver.Wait(10);
        game.Show("hud-bar");

        var waiting = battle.PlayerManager.StandbyPlayerController.StandbyDataList.First(static one => one.IsReady());
        // The circles are listed while the unit is still waiting. The first serves for sending it
        // and the second for moving it, so at least two must accept it.
        var free = battle.SummonPointManager.Points.Where(point => point.CanSummon(waiting.Data)).ToList();
        Pull(game, waiting, Camera.Main!.ToScreen(free[0].GetPosition()), "hud-deploy");
        var unit = Assert.Single(battle.PlayerManager.GetBattleObjects());
        Assert.Equal(free[0], unit.SummonPoint);

        driver.Wait(1);
        driver.Tap($"Player_{unit.AppIndex}");
        driver.Wait(0.5f);
        game.Show("hud-unit");
        Assert.Equal($"{unit.Cost}", driver.Find("Icon/Price/Number")!.Get<TextLabel>()!.Text);
        // The glow sits in one of two meters, depending on the unit. The expression is null just
        // when neither of them glows, so a skill that isn't ready must show no glow in either.
        Assert.Null(driver.Find("Action/Skill/Meters/Meter/Glow") ?? driver.Find("Action/Skill/Meters/Special/Glow"));
        driver.Tap("Action/Skill/Word");
        driver.WaitFor("いまは、スキルを使えません");
        game.Show("hud-no-skill");
        // The unit is tapped again before the button for moving is used, with half a second for
        // the buttons to appear, because a single tap takes effect with a delay.
        driver.Tap($"Player_{unit.AppIndex}");
        driver.Wait(0.5f);
        driver.Tap("Action/Move");
        driver.Wait(0.5f);
        game.Show("hud-move");
        driver.Tap($"SummonPoint_{free[1].Id}");
        Assert.Equal(free[1], unit.SummonPoint);

        // The unit must have arrived and the next way must be affordable before it is carried
        // back, or the second move would be refused.
        driver.WaitUntil(() => !unit.IsMovingOrMoveStandby, "he has arrived");
        driver.WaitUntil(() => unit.IsMovePossible, "the next way can be paid");
        Carry(game, unit, free[0]);
        Assert.Equal(free[0], unit.SummonPoint);

        driver.Patience = 60;
        driver.WaitUntil(() => unit.Skill!.GetStatus() == Skill.Status.Usable, "his skill is ready");
        driver.Tap($"Player_{unit.AppIndex}");
        driver.Wait(0.5f);
        Assert.NotNull(driver.Find("Action/Skill/Meters/Meter/Glow")
            ?? driver.Find("Action/Skill/Meters/Special/Glow"));
        game.Show("hud-ready");
        driver.Tap("Action/Skill/Word");
        Assert.True(unit.IsSkillActivated);

        // Makes the unit behave like a guest who can neither be moved nor called back, so that
        // both buttons answer with their messages. The ban on calling back is lifted afterwards to
        // reach the question.
        unit.IsEvacuateBan = unit.IsMoveBan = true;
        driver.Tap($"Player_{unit.AppIndex}");
        driver.Wait(0.5f);
        driver.Tap("Action/Move");
        driver.WaitFor("いまは、動けません");
        driver.Tap("Action/Back");
        driver.WaitFor("手伝いに来た人は、もどせません");
        game.Show("hud-guest");
        unit.IsEvacuateBan = false;
        driver.Frames(2);
        driver.Tap("Action/Back");
        driver.Wait(0.5f);
        game.Show("hud-back");
        Assert.True(battle.IsSuspended);
        // The points are read while the question suspends the battle, so none can be added between
        // this line and the answer.
        int points = battle.SortieCostManager.Point;
        int refund = unit.GetEvacuateCost();
        driver.Tap("はい");
        driver.WaitUntil(() => battle.PlayerManager.GetBattleObjects().Count == 0, "he has left");
        Assert.False(battle.IsSuspended);
        // While the unit leaves, time goes on and a few points may come in. With 10 points and a
        // refund of 4, the result may be 14, 15 or 16.
        Assert.InRange(battle.SortieCostManager.Point, points + refund, points + refund + 2);
    }

    [Fact]
    public void The_buttons_around_a_unit_at_the_lower_edge_leave_its_values_free()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 10406);
        battle.SortieCostManager.SetPoint(50);
        // The circle with the smallest height is nearest to the lower edge, where the buttons
        // around a unit have the least room.
        var lowest = battle.SummonPointManager.Points.MinBy(static point => point.GetPosition().Y)!;
        var next = battle.PlayerManager.StandbyPlayerController.StandbyDataList.First(
            one => lowest.CanSummon(one.Data));
        battle.Commands.CallSummonAction(next.Index, lowest, default, isAddBattleMember: false);
        game.Driver.Wait(1f);
        game.Driver.Tap($"Player_{battle.PlayerManager.GetBattleObjects().Single().AppIndex}");
        game.Driver.Wait(0.5f);
        // The word on the button must be more than 24 further along the vertical axis of the
        // screen than the label of the attack value. If that label is at 600, the word has to be
        // beyond 624.
        Assert.True(Driver.PlaceOf(game.Driver.WaitFor("Action/Move/Word")).Y
            > Driver.PlaceOf(game.Driver.WaitFor("攻撃")).Y + 24f);
    }

    [Fact]
    public void A_dragged_unit_shows_the_reach_that_it_will_have_in_this_weather()
    {
        const int DarkNight = 10301;
        using var game = new PlayedGame();
        var battle = Begin(game, DarkNight);
        // Needs a unit with a range of its own, since a reach of zero couldn't become shorter in
        // the dark.
        var archer = battle.PlayerManager.StandbyPlayerController.StandbyDataList.First(
            static one => one.Data.AttackRange > 0 && one.IsReady());
        // The weather must have begun before the drag, because the values are compared as they are
        // under its influence.
        game.Driver.WaitUntil(() => battle.WeatherManager.Weather != null, "it is dark");
        var place = ScreenOf(battle.SummonPointManager.Points.First(point => point.CanSummon(archer.Data)));
        var finger = game.Driver.Host.Pointers.Queue;
        finger.PressMouse(Driver.PlaceOf(IconOf(game, archer).Object));
        game.Driver.Frames(2);
        finger.MoveMouse(place);
        game.Driver.Frames(2);
        // The number is read while the unit is still in the hand. After the release the same label
        // belongs to the unit on the field, and both readings must agree.
        string reach = Reach();
        finger.ReleaseMouse(place);
        game.Driver.Wait(0.5f);

        var unit = battle.PlayerManager.GetBattleObjects().Single();
        game.Driver.Tap($"Player_{unit.AppIndex}");
        game.Driver.Frames(2);
        Assert.Equal(Reach(), reach);
        // Makes sure that the weather really shortens the reach. Without a difference, the two
        // numbers would also agree if the HUD ignored the weather.
        Assert.True(unit.DrawRange < archer.Data.AttackRange);

        string Reach() => game.Driver.WaitFor("Right/Range/Number").Get<TextLabel>()!.Text;
    }

    [Fact]
    public void Selecting_units_and_circles_does_not_change_the_battle()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 10101);
        var hud = game.Driver.WaitFor<BattleHud>();
        game.Driver.Wait(12);
        var waiters = battle.PlayerManager.StandbyPlayerController.StandbyDataList;
        // Puts the first ready unit that fits on each circle, and leaves a circle empty if nobody
        // does, so that there are several units to choose afterwards.
        foreach (var point in battle.SummonPointManager.Points)
            if (waiters.FirstOrDefault(one => one.IsReady() && point.CanSummon(one.Data)) is { } next)
                battle.Commands.CallSummonAction(next.Index, point, default, isAddBattleMember: false);
        game.Driver.Wait(5);

        // The scene still draws frames, but there is no step, so any difference would be caused by drawing.
        battle.Suspend();
        // The battle is already suspended, so this hash must still be valid after all that
        // follows.
        var before = StateWalk.Hash(battle);
        // Goes through the views that a player can open for a unit: its values, the choice of a
        // way, the range of its skill and the unit in the hand. ActUpdate follows the changes so
        // that the HUD really works on them.
        foreach (var unit in battle.PlayerManager.GetBattleObjects().ToList())
        {
            hud.SelectPlayer(unit);
            hud.ActUpdate();
            hud.Object.GetBelow<PlayerActionView>()!.OnMoveButton();
            hud.ActUpdate();
            unit.GetAfterActivationStandbySkillRange();
            hud.CancelSelectPlayer();
            hud.GraspPlayer(unit);
            hud.ActUpdate();
        }
        foreach (var enemy in battle.EnemyManager.GetBattleObjects().ToList())
        {
            hud.SelectEnemy(enemy);
            hud.ActUpdate();
        }
        // A preview builds a unit from the data of one that waits, and this too must leave no
        // trace in the battle.
        foreach (var waiting in waiters) battle.PlayerManager.CreatePreview(waiting.Data);
        hud.CancelSelectPlayer();
        hud.CancelSelectEnemy();
        Assert.Equal(before, StateWalk.Hash(battle));
    }

    [Fact]
    public void An_endless_battle_shows_its_score_and_its_buffs()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 50400);
        // A long battle leaves many more points than the player can spend.
        battle.SortieCostManager.SetPoint(4320);
        game.Driver.Wait(6);
        game.Show("hud-endless");
        var enemy = battle.EnemyManager.GetBattleObjects()[0];
        // Touch areas of enemies are named after their class and index: a BossEnemy with index 3
        // would be BossEnemy_3.
        game.Driver.Tap($"{enemy.GetType().Name}_{enemy.AppIndex}");
        game.Driver.WaitFor("Target/Control");
        game.Show("hud-enemy");
        // The panel of the chosen enemy takes the place of the counter, so the counter must be
        // gone while it is open.
        Assert.Null(game.Driver.Find("Endless/Count"));
    }

    [Fact]
    public void A_boss_is_shown_with_its_own_values_from_the_first_frame_on()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 50100);
        var shown = game.Driver.WaitFor("Target/Control");
        var boss = battle.EnemyManager.GetBattleObjects().OfType<BossEnemy>().Single();
        // The labels are compared as soon as the panel is found, without a wait in between, so
        // values left over from somebody else would be noticed.
        Assert.Equal([$"{boss.Life}", $"{boss.Power}"],
            new[] { "Life", "Power/Number" }.Select(part => shown.Find(part)!.Get<TextLabel>()!.Text));
        // A power of zero could also come from a label that was never filled, so the comparison
        // would say little.
        Assert.NotEqual(0, boss.Power);

        // Some bosses turn into somebody else instead of falling.
        const int Moku = 1001;
        boss.SetModeChangeID(Moku);
        game.Driver.WaitUntil(() => boss.Data.Id == Moku, "he is another one");
        // The battle has changed the boss, but the panel takes over the name when it is next
        // drawn, so it gets one frame.
        game.Driver.Frames(1);
        Assert.Equal(boss.Data.FullName, shown.Find("Name")!.Get<TextLabel>()!.Text);
    }

    [Fact]
    public void Enemies_that_later_waves_have_strengthened_show_an_effect()
    {
        const string StrengthEffect = "ef_10046";
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        var battle = game.Fight(50400).Battle!;
        var buffs = battle.MapManager.GetActivateBuffs();
        // Stops at the first buff or the first effect, whichever comes earlier. An effect that is
        // seen without a buff before it fails the next check.
        game.FightOn(() => buffs.Count > 0 || game.Driver.Find(StrengthEffect) != null);
        Assert.Null(game.Driver.Find(StrengthEffect));
        game.FightOn(() => game.Driver.Find(StrengthEffect) != null);
        game.Driver.Wait(0.3f);
        game.Show("hud-stronger");
        Assert.NotNull(game.Driver.Find(StrengthEffect));
    }

    [Fact]
    public void A_boss_is_announced_has_a_life_bar_and_stays_visible_after_its_death()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 10205);
        // Removes ordinary enemies as they appear, to bring the boss on sooner, and stops once
        // there is one. The loop runs over a copy because a death can change the list.
        game.FightOn(() =>
        {
            foreach (var enemy in battle.EnemyManager.GetBattleObjects().ToList())
                if (enemy is BossEnemy) return true;
                else enemy.ChangeLife(0);
            return false;
        });
        var boss = battle.EnemyManager.GetBattleObjects().OfType<BossEnemy>().Single();
        game.Driver.WaitFor("BossNews");
        // A message is made to appear at the same time as the announcement. No text may lie behind
        // it, as the two would be unreadable together.
        cToastTypeExpand.MakeToast(eToastType.Bottom, "風が変わった");
        var news = game.Driver.WaitFor("風が変わった").GetAbove<ToastObject>()!;
        game.Driver.Wait(0.5f);
        Assert.Empty(game.Driver.FindTextsBehind(news.Object));
        game.Show("hud-boss");
        game.Driver.WaitFor("Target/Control");

        boss.ChangeLife(0);
        // Three seconds after its death the boss no longer takes part in the battle and its bar is
        // closed, but its figure must still be drawn. Later the figure has to go as well.
        game.Driver.Wait(3f);
        game.Show("hud-boss-fallen");
        Assert.DoesNotContain(boss, battle.EnemyManager.GetBattleObjects());
        Assert.Null(game.Driver.Find("Target/Control"));
        var fighters = game.Driver.WaitFor<GameScene>().Views.Fighters;
        Assert.Contains(fighters.All, view => view.Fighter == boss);
        game.Driver.WaitUntil(() => fighters.All.All(view => view.Fighter != boss), "he has gone");
    }

    [Fact]
    public void The_same_text_appears_once_for_many_enemies_but_each_number_is_shown()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 10101);
        var foes = battle.EnemyManager.GetBattleObjects();
        game.Driver.WaitUntil(() => foes.Count > 1, "two of them are there");
        // Puts all the enemies on the same spot, where their texts would collide.
        Stand(0f);
        foreach (var foe in foes)
        {
            battle.Stage.BuffText(foe, new BuffTextData(eMessage.FLY_TEXT_1, IsGood: false));
            battle.Stage.Number(foe, 123, eDamageCalcType.Physical, CharacterType.AttributeResult.Normal);
        }
        Stand(0f);
        // The word is wanted once for the whole group, while each of the numbers belongs to one
        // enemy and must not be dropped.
        Assert.Single(game.Driver.FindAll(cMessageExpand.GetText(eMessage.FLY_TEXT_1)));
        Assert.Equal(foes.Count, game.Driver.FindAll("123").Count());

        // Large numbers are wider, so those of neighbours would cover each other. If they only touched, they would look
        // like a single number.
        KeepApart(0.7f, 7777, CharacterType.AttributeResult.Advantage);
        KeepApart(0.5f, 460, CharacterType.AttributeResult.Normal);

        // Two neighbours get the same number at the same moment. With labels at heights 1.0 and
        // 1.25 the gap is 0.25, which lies within the allowed 0.18 to 2.
        void KeepApart(float distance, int value, CharacterType.AttributeResult attributes)
        {
            game.Driver.Wait(1f);
            Stand(distance);
            for (int i = 0; i < 2; i++) battle.Stage.Number(foes[i], value, eDamageCalcType.Physical, attributes);
            Stand(distance);
            // Sorted from low to high, because it doesn't matter which of the two was lifted.
            // Exactly these two labels are expected, and the test reads both by index.
            float[] heights = [.. game.Driver.FindAll($"{value}").Select(static text => text.Place.Position.Y).Order()];
            Assert.InRange(heights[1] - heights[0], 0.18f, 2f);
        }

        // Only bound enemies stay where they are put. They are drawn slightly beside their places, each in its own way.
        void Stand(float distance)
        {
            // The places are set again in each of the twelve frames, so that a step in between
            // can't carry the enemies away. The offset is subtracted to put the drawn figure at
            // the wanted spot: for a distance of 0.7, the second enemy is drawn at 0.7, and with
            // an offset of 0.1 its position is 0.6.
            for (int frame = 0; frame < 12; frame++)
            {
                for (int i = 0; i < foes.Count; i++)
                {
                    foes[i].Status.SetValid(CharacterStatus.Type.Bind);
                    foes[i].SetPosition(new Vector2(distance * i, 0f) - foes[i].DrawOffset);
                }
                game.Driver.Frames(1);
            }
        }
    }

    /// <summary>Texts rise from enemies and sink beside units.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Texts_and_numbers_above_a_fighter_do_not_overlap(bool isEnemy)
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 10101);
        var waiters = battle.PlayerManager.StandbyPlayerController.StandbyDataList;
        game.Driver.WaitUntil(() => waiters.Any(static one => one.IsReady()), "a unit is ready");
        var next = waiters.First(static one => one.IsReady());
        battle.Commands.CallSummonAction(next.Index,
            battle.SummonPointManager.Points.First(point => point.CanSummon(next.Data)), default,
            isAddBattleMember: false);
        var foes = battle.EnemyManager.GetBattleObjects();
        game.Driver.WaitUntil(() => foes.Count > 0, "an enemy is there");
        // The case decides the side, as the direction in which texts move differs between enemies
        // and units.
        BattleObject fighter = isEnemy ? foes[0] : battle.PlayerManager.GetBattleObjects()[0];
        string word = cMessageExpand.GetText(eMessage.FLY_TEXT_1);
        void Say() => battle.Stage.BuffText(fighter, new BuffTextData(eMessage.FLY_TEXT_1, IsGood: false));
        void Count(int value) =>
            battle.Stage.Number(fighter, value, eDamageCalcType.Physical, CharacterType.AttributeResult.Normal);
        // All five are requested before the next frame, so they have to be arranged against each
        // other at once. The repeated word must not appear a second time beside the first.
        Say();
        Count(111);
        Count(222);
        Say();
        Count(333);
        // Counts the pairs that were compared. If no two texts were ever visible together, the
        // loop would check nothing, and the last line then fails the test.
        int met = 0;
        for (int frame = 0; frame < 30; frame++)
        {
            game.Driver.Frames(1);
            Assert.True(game.Driver.FindAll(word).Count() < 2, "a word is repeated while it can still be read");
            // Heights are collected from all four texts and sorted, so each is compared with its
            // next neighbour. For 1.0, 1.2 and 1.45 the gaps are 0.2 and 0.25, and the counter
            // grows by two.
            float[] heights = [.. new[] { word, "111", "222", "333" }.SelectMany(game.Driver.FindAll)
                .Select(static text => text.Place.Position.Y).Order()];
            for (int i = 1; i < heights.Length; i++, met++) Assert.InRange(heights[i] - heights[i - 1], 0.18f, 2f);
        }
        Assert.NotEqual(0, met);
    }

    [Fact]
    public void A_support_unit_can_be_called_by_a_drag_unless_it_ends_over_the_cross()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        // The deck must hold a support unit before the fight begins, and there is one to choose
        // only after GiveAll.
        BattleTeam.SelectedDeck.SetBom(UserData.Instance.GetAllPossBomData().First().InvId);
        var battle = game.Fight(10101).Battle!;
        var support = battle.PlayerManager.StandbyPlayerController.StandbyDataList
            .Single(static one => one.Data.IsBom);
        game.Driver.Patience = 60;
        game.Driver.WaitUntil(support.IsReady, "it is ready");
        game.Show("hud-team");
        int stock = support.Data.Stock;

        var cross = game.Driver.WaitFor<BattleHud>().Object.Find("TokenCancel")!;
        // Released over the cross, the unit goes back to the bar and its stock stays the same.
        Pull(game, support, Driver.PlaceOf(cross), "hud-cancel");
        Assert.Equal(stock, support.Data.Stock);

        var enemy = battle.EnemyManager.GetBattleObjects()[0];
        // Aims one unit above the enemy, so that the called unit stands behind it and the enemy
        // could cover it.
        Pull(game, support, Camera.Main!.ToScreen(enemy.GetPosition() + Vector2.UnitY), "hud-support");
        Assert.Equal(stock - 1, support.Data.Stock);

        // The enemy stands before it, but doesn't hide it.
        var fighters = game.Driver.WaitFor<GameScene>().Views.Fighters;
        var called = fighters.Find(battle.TokenManager.GetBattleObjects()[0])!;
        // The depth must not exceed that of the enemy, or the called unit would be drawn behind it
        // in spite of its role.
        Assert.InRange(called.Depth, 0f, fighters.Find(enemy)!.Depth);
    }

    [Fact]
    public void A_token_can_be_given_to_a_unit_on_the_field()
    {
        using var game = new PlayedGame();
        var battle = Begin(game, 10101);
        var unit = SendFirst(game, battle);
        // The token joins the bar like a waiting unit, so the same drag works for it. It is made
        // for the unit that was just sent.
        battle.PlayerManager.AddStandbyPlayer(LanternOf(unit));
        var token = battle.PlayerManager.StandbyPlayerController.StandbyDataList.Single(static one => one.Data.IsToken);
        game.Driver.WaitUntil(token.IsReady, "the token is ready");
        // The token has the square face of its unit, which doesn't fit into the round frame of a support unit.
        var frame = IconOf(game, token).Object.Find<ImageView>("Look/Face/Frame")!;
        game.Driver.WaitUntil(() => frame.Sprite != null, "the frame has loaded");
        Assert.DoesNotContain("Support", frame.Sprite!.Name);
        // The token is dropped on the circle of its unit although that is occupied, because it
        // clings to the unit instead of taking a circle.
        Pull(game, token, ScreenOf(unit.SummonPoint!), "hud-token");
        Assert.Equal(eTokenCategory.Enchant, ((TokenData)unit.EnchantToken!.Data).TokenType);
        Assert.Equal(unit.GetPosition(), unit.EnchantToken.GetPosition());
        game.Driver.Tap($"Player_{unit.AppIndex}");
        game.Driver.Wait(0.5f);
        game.Show("hud-token-laid");

        // Lowers the life of the token so that its bar has something to show, then gives the views
        // two frames to follow.
        unit.EnchantToken.ChangeLife(50);
        game.Driver.Frames(2);
        game.Show("hud-token-hurt");
        var (own, carried) = (game.Driver.Find("Btl_LifeBar_Player")!, game.Driver.Find("Btl_LifeBar_Token")!);
        // Both bars must share one place to within 0.001, so that the carried one lies exactly on
        // that of the unit.
        Assert.Equal(own.Place.Position.X, carried.Place.Position.X, 0.001f);
        Assert.Equal(own.Place.Position.Y, carried.Place.Position.Y, 0.001f);

        // A double click counts as one.
        var change = game.Driver.WaitForTouch("Unit/Left/Change");
        game.Driver.Tap(change);
        game.Driver.Tap(change);
        // The panel now shows the time of the token. If the second tap had counted on its own, it
        // would have switched the panel back to the unit.
        game.Driver.WaitFor("Unit/Left/Time");
    }

    [Fact]
    public void The_button_for_a_token_shows_also_one_that_an_ability_brings_to_the_chosen_unit()
    {
        using var game = new PlayedGame();
        BringToken(game);
        // The unit was chosen before it got the token, so the open panel has to notice the change
        // by itself. The picture loads later than the button appears, hence the wait.
        var face = game.Driver.WaitFor("Unit/Left/Change/Image").Get<ImageView>()!;
        game.Driver.WaitUntil(() => face.Sprite != null, "the face of the token has loaded");
    }

    [Fact]
    public void A_token_arrives_beside_its_unit_and_stays_there_while_time_is_slow()
    {
        using var game = new PlayedGame();
        var unit = BringToken(game);
        // One frame has to pass before the new token has a figure.
        game.Driver.Frames(1);
        // Takes the last figure for the token and, further below, the first for its unit. The test
        // depends on this order.
        var token = game.Driver.FindAll("Fighter").Last();
        var place = token.Place.Position;
        // The third value is a tolerance: the token must be more than 0.1 to the side of its unit,
        // as its own offset of 0.5 demands.
        Assert.NotEqual(unit.GetPosition().X, place.X, 0.1f);
        ExpectJustBehind();
        // The unit is still chosen, so time is slow. A token that slid to its place step by step
        // would be seen moving during these ten frames.
        for (int i = 0; i < 10; i++)
        {
            game.Driver.Frames(1);
            Assert.Equal(place, token.Place.Position);
        }

        // Units that can fly are drawn nearer than others. The token stays on the ground when its unit rises.
        GameDataFactory.Instance.GetUnitCard(unit.Data.Id, eBattleObjectType.Player)!.moveAction = eMoveActionType.Fly;
        // Lifts the unit by half a unit, as if it were flying, and checks the depth again after
        // one frame.
        unit.FloatingPosition = new(0f, 0.5f);
        game.Driver.Frames(1);
        ExpectJustBehind();

        // It hangs lower than its unit stands, but must not cover it.
        void ExpectJustBehind() => Assert.InRange(
            token.Place.Position.Z - game.Driver.FindAll("Fighter").First().Place.Position.Z, 0f, 1f);
    }

    [Fact]
    public void After_the_last_helper_was_sent_the_own_team_is_shown_again()
    {
        const int QuestWithNagi = 10001;
        using var game = new PlayedGame();
        var battle = Begin(game, QuestWithNagi);
        // Switches the bar from the own team to the helpers, who are kept in a separate list.
        game.Driver.Tap("応援");
        var helper = Assert.Single(battle.PlayerManager.StandbyAddBattleMemberController.StandbyDataList);
        Pull(game, helper, ScreenOf(battle.SummonPointManager.Points.First(point => point.CanSummon(helper.Data))),
            "hud-helper");
        Assert.Single(battle.PlayerManager.GetBattleObjects());
        var own = battle.PlayerManager.StandbyPlayerController.StandbyDataList[0];
        // With no helper left to send, the bar must return to the own team without a tap, and the
        // button for switching goes away.
        game.Driver.WaitUntil(() => IconOf(game, own).Object.IsEffective, "the own team is shown");
        Assert.Null(game.Driver.Find("応援"));

        // The helper can be sent again after a rest.
        battle.Commands.ActEvacuate(battle.PlayerManager.GetBattleObjects()[0]);
        game.Driver.Tap("応援");
        game.Driver.WaitUntil(() => IconOf(game, helper).Object.IsEffective, "the helper is back");
    }

    /// <summary>Sends the first unit that is ready.</summary>
    static Player SendFirst(PlayedGame game, GameSystem battle)
    {
        var waiters = battle.PlayerManager.StandbyPlayerController.StandbyDataList;
        // Sending needs an empty field, since exactly one unit is expected after the drag. Here a
        // support unit isn't excluded, so the deck should hold none when this is called.
        game.Driver.WaitUntil(() => waiters.Any(static one => one.IsReady()), "somebody is ready");
        var first = waiters.First(static one => one.IsReady());
        Pull(game, first, ScreenOf(battle.SummonPointManager.Points.First(point => point.CanSummon(first.Data))),
            "hud-token-owner");
        return Assert.Single(battle.PlayerManager.GetBattleObjects());
    }

    /// <summary>Gives a token to a unit that is chosen already, as an ability does.</summary>
    static Player BringToken(PlayedGame game)
    {
        var battle = Begin(game, 10101);
        var unit = SendFirst(game, battle);
        // The order is the point: the panel of the unit is open before the token arrives. The
        // token goes straight to the manager and never passes through the bar.
        game.Driver.Tap($"Player_{unit.AppIndex}");
        game.Driver.WaitFor<PlayerInfoZone>();
        battle.TokenManager.AddBattleObject(new(LanternOf(unit), unit, isSummon: true));
        return unit;
    }

    /// <summary>A token that clings to its unit.</summary>
    static TokenData LanternOf(Player unit)
    {
        var tables = unit.Battle.Setup.Tables;
        // The token borrows card and job from its unit, so no entry of its own is needed in the
        // tables. A price of zero lets it be sent without saving points.
        var card = GameDataFactory.Instance.GetUnitCard(unit.Data.Id, eBattleObjectType.Player)!;
        var lantern = new cTokenData
        {
            category = eTokenCategory.Enchant, enchantBone = eBoneType.Leg, offsetX = 0.5f, offsetY = -0.2f,
            cost = 0, time = 600,
        };
        return new(tables, lantern, unit.Data, card,
            tables.GetJobData(card.classId, 0)!, maxLevel: 0, level: 1, skillLevel: 1, rank: 0);
    }

    static Vector2 ScreenOf(SummonPoint point) => Camera.Main!.ToScreen(point.GetPosition());

    static GameSystem Begin(PlayedGame game, int quest)
    {
        game.GoHome();
        game.GiveAll();
        return game.Fight(quest).Battle!;
    }

    /// <summary>Picks a unit up with a long press and moves it to another circle.</summary>
    static void Carry(PlayedGame game, Player unit, SummonPoint to)
    {
        var finger = game.Driver.Host.Pointers.Queue;
        finger.PressMouse(game.Driver.WaitForTouch($"Player_{unit.AppIndex}"));
        // A press has to last to pick up a unit on the field; 0.7 seconds are enough, while a
        // short touch would choose it.
        game.Driver.Wait(0.7f);
        var place = Camera.Main!.ToScreen(to.GetPosition());
        finger.MoveMouse(place);
        // Five frames let the circle under the finger be marked before the release, which sends
        // the unit there.
        game.Driver.Frames(5);
        game.Show("hud-carry");
        finger.ReleaseMouse(place);
        game.Driver.Frames(2);
    }

    /// <summary>Drags a unit from the bar onto the field, and compares the field while it is being dragged.</summary>
    static void Pull(PlayedGame game, CharacterStandbyData who, Vector2 place, string picture)
    {
        var finger = game.Driver.Host.Pointers.Queue;
        // The card is looked up right before the press, as cards move whenever the bar changes.
        // The caller must make sure that the unit is ready, because this method doesn't wait for
        // it.
        finger.PressMouse(Driver.PlaceOf(IconOf(game, who).Object));
        game.Driver.Frames(2);
        finger.MoveMouse(place);
        // Ten frames let the figure and the marks reach their places before the picture. The two
        // after the release give the battle time to act, so callers can check the result at once.
        game.Driver.Frames(10);
        game.Show(picture);
        finger.ReleaseMouse(place);
        game.Driver.Frames(2);
    }

    /// <summary>
    /// Compares the waiting unit itself and not its name, and fails if no card belongs to it.
    /// </summary>
    static PlayerIcon IconOf(PlayedGame game, CharacterStandbyData who) =>
        game.Driver.WaitFor<BattleHud>().Object.GetAllBelow<PlayerIcon>().First(icon => icon.StandbyData == who);
}
