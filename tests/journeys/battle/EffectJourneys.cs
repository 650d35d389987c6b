/*
 * Brings about single moments of a battle and checks what the player sees and hears of them. The
 * tests call the battle's own managers and its Stage directly, let the driver draw some frames and
 * then look for the effect by its object name, mostly made of a prefix and the number of the look.
 * The number of frames matters: many effects are short, and several tests ask for the very first
 * frame or for the highest speed. Sounds are checked through an Ear, which is opened before the
 * event it should hear.
 */
using System.Numerics;
using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.player;
using kvo.database;
using kvo.engine.skeleton;

namespace kvo.journeys;

/// <summary>The effects and sounds of fighters that have their own.</summary>
public sealed class EffectJourneys
{
    /// <summary>
    /// Guests arrive with this effect, and circles use the same one when they vanish.
    /// </summary>
    const string ArrivalEffect = "Btl_Route_1";

    [Fact]
    public void Guest_units_arrive_with_an_effect()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        GameScene.StartQuest(10605, playStory: false);

        game.Driver.WaitFor(ArrivalEffect);
        // Four guests stand in this quest, and each has to bring an effect of its own.
        Assert.Equal(4, game.Driver.FindAll(ArrivalEffect).Count());
        game.Driver.Frames(6);
        game.Driver.TakePicture(SourceFolder.Picture("battle-guests"));
    }

    [Fact]
    public void A_circle_disappears_with_an_effect_also_after_it_was_hidden_for_a_moment()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var circle = game.Fight(10103).Battle!.SummonPointManager.Points[0];
        circle.SetHide(true);
        game.Driver.Frames(2);
        circle.SetHide(false);
        // The effect of the first hiding must be gone, so that the one found afterwards can only
        // come from the second.
        game.Driver.WaitUntil(() => game.Driver.Find(ArrivalEffect) == null, "the first effect is over");

        circle.SetHide(true);
        game.Driver.WaitFor(ArrivalEffect);
    }

    [Fact]
    public void A_chest_opens_in_front_of_the_unit_that_has_found_it()
    {
        const int WithChestInFront = 10202;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var battle = game.Fight(WithChestInFront).Battle!;
        // Stops the fight as soon as the chest opens, while the finder is still on its circle.
        game.FightOn(() => game.Driver.Find("Btl_TreasureBox_Open_1") != null);
        // The circle with the treasure leads to the unit that stands on it.
        var finder = battle.SummonPointManager.Points
            .First(static point => point.TreasureRarity != eTreasureBoxRarity.None).GetSummonCharacter()!;
        float depth = game.Driver.WaitFor<GameScene>().Views.Fighters.Find(finder)!.Depth;
        // A smaller Z is nearer to the viewer, so the chest has to lie between 0 and the depth of
        // the unit's figure.
        Assert.InRange(game.Driver.WaitFor("Btl_TreasureBox_Open_1").Place.Position.Z, 0f, depth);
    }

    [Fact]
    public void What_happens_to_a_unit_in_the_moment_of_its_arrival_is_shown_there()
    {
        const int Dazed = 69;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var battle = game.Fight(10103).Battle!;
        var waiting = battle.PlayerManager.StandbyPlayerController.StandbyDataList[0];
        game.Driver.WaitUntil(waiting.IsReady, "the unit is ready");
        var circle = battle.SummonPointManager.Points.First(point => point.CanSummon(waiting.Data));
        // No frame is drawn from here until the effect is asked for, so the text and the effect
        // reach a unit whose figure has not been shown yet.
        battle.Commands.CallSummonAction(waiting.Index, circle, circle.GetPosition(), isAddBattleMember: false);
        var unit = battle.PlayerManager.GetBattleObjects()[0];
        battle.Stage.Text(unit, (int)eMessage.FLY_TEXT_COST_PLUS, 7);
        battle.Stage.CharacterEffect(
            unit, Dazed, (int)cCharacterUIOffsetDataTable.Type.EffectDefault, follows: false);
        // The effect does not follow the unit, so a wrong place at its start would stay wrong. It
        // has to be at the circle and not at the origin.
        Assert.Equal(circle.GetPosition().X, game.Driver.WaitFor("ef_10040").Place.LocalPosition.X, 0.1f);
        game.Driver.WaitFor(cMessageExpand.GetText(eMessage.FLY_TEXT_COST_PLUS, 7));
    }

    [Fact]
    public void Units_have_their_own_effects_and_missiles_their_sounds()
    {
        const int Yuki = 26, Look = 30027, OwnEffect = 999999, ThrownStone = 103007;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        BattleTeam.SelectedDeck.SetSlots([UserData.Instance.GetUnitIdToInvId(Yuki)]);
        var battle = game.Fight(10105).Battle!;
        // Opened before the fight goes on, so that the first stone can't be missed.
        var ear = Ear.Open();
        game.FightOn(() => battle.PlayerManager.GetBattleObjects().Count > 0 && ear.Hears(ThrownStone));

        var enemy = battle.EnemyManager.GetBattleObjects()[0];
        // OwnEffect names no look of its own. The unit given last decides, and for Yuki it has to
        // become the look 30027.
        battle.Stage.Effect(OwnEffect, enemy, enemy.GetPosition(), battle.PlayerManager.GetBattleObjects()[0]);
        game.Driver.Frames(7);
        Assert.NotNull(game.Driver.Find($"particle_{Look}_0"));
        game.Driver.TakePicture(SourceFolder.Picture("battle-own-effect"));
    }

    [Fact]
    public void An_arrow_points_where_it_flies_from_its_first_frame()
    {
        const int Arrow = 1;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var battle = game.Fight(10103).Battle!;
        var arrow = battle.MissileManager.CreateMissile(
            battle.Setup.Tables.MissileInfoTable.GetData(Arrow)!, hit: null, Vector2.Zero, new Vector2(-3f, 0f),
            eBattleObjectType.Player);
        // CreateMissile only builds the missile; it flies and is shown once it has been added.
        battle.MissileManager.AddMissile(arrow);
        // The direction can only be computed once the arrow has left its starting point, and this
        // is the earliest moment.
        game.Driver.WaitUntil(() => arrow.Position != arrow.ShotPos, "it flies");

        // It flies to the left, as it is drawn, and rises.
        float rise = MathF.Atan2(arrow.Lift, -arrow.Position.X) * 180f / MathF.PI;
        var shown = game.Driver.Find($"ef_{arrow.Row.drawIndex}")!;
        // The picture points to the left, so rising means turning by a negative angle. The
        // remainder brings angles into the range from -180 to 180: a rise of 10 degrees may be
        // kept as 350, which becomes -10 and matches.
        Assert.Equal(-rise, MathF.IEEERemainder(shown.Place.LocalAngles.Z, 360f), 0.1f);
    }

    [Fact]
    public void A_missile_that_flies_back_does_not_turn_round()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var battle = game.Fight(10103).Battle!;
        // The row is made by hand, so that the test does not depend on a table entry for a missile
        // that comes back.
        var row = new cMissileData
        {
            trajectory = eMissileTrajectory.Straight, speed = 20, drawIndex = 201, drawSize = 100, finalAction = 1,
        };
        var thrown = battle.MissileManager.CreateMissile(
            row, hit: null, Vector2.Zero, new Vector2(-2f, 1f), eBattleObjectType.Player);
        battle.MissileManager.AddMissile(thrown);
        // The angle of the way out is kept to be compared with the one on the way back.
        float angle = game.Driver.WaitFor("ef_201").Place.LocalAngles.Z;
        game.Driver.WaitUntil(() => thrown.GetState() == Missile.State.ReturnShotPos, "it has landed");
        game.Driver.Frames(4);

        Assert.Equal(angle, game.Driver.Find("ef_201")!.Place.LocalAngles.Z, 0.1f);
    }

    [Fact]
    public void No_arrow_hangs_in_the_air_after_a_defeat()
    {
        const int Arrow = 1;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var battle = game.Fight(10103).Battle!;
        var arrow = battle.MissileManager.CreateMissile(
            battle.Setup.Tables.MissileInfoTable.GetData(Arrow)!, hit: null, Vector2.Zero, new Vector2(-3f, 0f),
            eBattleObjectType.Player);
        battle.MissileManager.AddMissile(arrow);
        game.Driver.WaitFor($"ef_{arrow.Row.drawIndex}");
        // Ends the battle by defeat while the arrow is in the air.
        battle.SetCoreLife(0);
        game.Driver.Frames(2);

        // The battle no longer moves its missiles, so the arrow never reaches an end of its own.
        // The view has to take it away because of the defeat.
        Assert.Equal(Missile.State.Launching, arrow.GetState());
        Assert.Null(game.Driver.Find($"ef_{arrow.Row.drawIndex}"));
    }

    [Fact]
    public void Lightning_is_seen_where_it_strikes_also_at_the_highest_speed()
    {
        const int Lightning = 103;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var scene = game.Fight(10306);
        // At this speed one frame covers several steps of the battle, so a short-lived missile can
        // be over before it is drawn even once.
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.Driver.Frames(2);
        var battle = scene.Battle!;
        var bolt = battle.MissileManager.CreateMissile(
            battle.Setup.Tables.SpecialActions.GetSpecialMissileData(Lightning)!, hit: null, Vector2.Zero,
            new Vector2(-3f, 0f), eBattleObjectType.Enemy);
        battle.MissileManager.AddMissile(bolt);
        game.Driver.Frames(1);

        // The bolt starts at 0 and strikes at -3. It has to be seen at the target in the first
        // frame, not on the way.
        Assert.Equal(-3f, game.Driver.Find($"ef_{bolt.Row.drawIndex}")!.Place.LocalPosition.X);
    }

    [Fact]
    public void The_fall_of_a_boss_that_rises_again_is_heard_also_at_the_highest_speed()
    {
        const int Arashi = 1015, BossFalls = 1037;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var scene = game.Fight(10306);
        scene.ChangeGameSpeed(GameScene.GameMaxSpeed);
        var battle = scene.Battle!;
        // The boss is put on the field by hand, which spares the test the fight up to its
        // appearance.
        var boss = battle.EnemyManager.AddBattleObject(new(battle.Setup.Tables.CreateEnemyData(Arashi, 100)!)
        {
            MoveRoute = battle.MapManager.GetEnemyRoute(1)!.Points, BossFlag = true,
        })!;
        game.Driver.Frames(2);
        var ear = Ear.Open();
        boss.ChangeLife(0);
        // The boss changes its Id when it rises again. The sound belongs to the one that fell and
        // must not get lost in the change.
        game.Driver.WaitUntil(() => boss.Data.Id != Arashi, "it rises again");
        game.Driver.Frames(2);

        Assert.True(ear.Hears(BossFalls));
    }

    [Fact]
    public void Effects_stand_still_while_the_battle_does_except_those_that_begin_meanwhile()
    {
        const string Earlier = "ef_explosion", Later = "ef_hit";
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var scene = game.Fight(10103);
        var (loop, stage) = (scene.Battle!.Loop, scene.Battle.Stage);
        // Begun before the halt, so this effect belongs to the time of the battle and has to
        // freeze with it.
        stage.Effect(Earlier, Vector2.Zero);
        // Holds the loop for 100 steps, long enough for the two seconds of waiting below.
        loop.AddMainPhaseEvent(new(eSimultaneousPattern.Single, static _ => Held.Steps(100)));
        game.Driver.WaitUntil(() => loop.IsHeld, "the battle stands still");
        stage.Effect(Later, Vector2.Zero);
        // Two seconds are more than either effect lasts. The earlier one is still there only
        // because it stands still, and the later one is gone because it has played to its end.
        game.Driver.Wait(2f);
        Assert.True(loop.IsHeld);
        Assert.NotNull(game.Driver.Find(Earlier));
        Assert.Null(game.Driver.Find(Later));

        game.Driver.WaitUntil(() => !loop.IsHeld, "the battle goes on");
        game.Driver.Wait(1f);
        // The frozen effect has to go on and end, not stay behind for good.
        Assert.Null(game.Driver.Find(Earlier));
    }

    [Fact]
    public void A_unit_shows_where_its_special_action_will_hit()
    {
        const int Stamp = 1;
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        // Guests stand on this field from the beginning.
        var unit = game.Fight(10605).Battle!.PlayerManager.GetBattleObjects()[0];
        unit.AllocateSpecialActionData(Stamp, groupId: 0, parameters: null);
        // The announcement comes before the action itself, so the range has to be looked for now.
        game.Driver.WaitUntil(() => unit.SpecialAction.OmenRanges.Count > 0, "it is announced");
        game.Driver.Frames(2);
        game.Driver.TakePicture(SourceFolder.Picture("battle-unit-omen"));
        // The shape names the prefab that draws it, and the shown object bears the last part of
        // that path without its extension.
        string area = unit.SpecialAction.OmenRanges[0].Shape.GetPrefabPath(eRangeStyle.SpecialActionRange);
        Assert.NotNull(game.Driver.Find(Path.GetFileNameWithoutExtension(area)));
    }

    [Fact]
    public void Vines_change_their_look_when_others_replace_them()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var unit = game.Fight(10605).Battle!.PlayerManager.GetBattleObjects()[0];
        Hold(0);
        var vines = game.Driver.WaitFor("ef_10045").GetAllBelow<SkeletonView>()[0].Skeleton!;
        // A skin with a single attachment is added by hand. As only Skin_1 has the thorn, finding
        // it later proves that the type chose the skin.
        vines.Data.skins.Add(new SkinData { name = "Skin_1", attachments = [new() { slot = 0, name = "thorn" }] });
        Hold(1);
        Assert.True(vines.HasAttachment(vines.Data.slots[0].name, "thorn"));

        // Sets the status anew before each of five frames, so that the vines stay while the view
        // takes over the type.
        void Hold(int type)
        {
            unit.EntanglementType = type;
            for (int i = 0; i < 5; i++)
            {
                unit.Status.SetValid(CharacterStatus.Type.Entanglement);
                game.Driver.Frames(1);
            }
        }
    }

    [Fact]
    public void Every_weather_can_be_seen()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var battle = game.Fight(10103).Battle!;
        // Each weather follows directly on the one before, so the change between them is tested as
        // well.
        foreach (var row in battle.Setup.Tables.WeatherTable.table)
        {
            battle.WeatherManager.SetWeather((ExtraDefine.Weather)row.id, abilityId: 1);
            game.Driver.Frames(2);
            Assert.NotNull(game.Driver.Find($"we_{row.id}"));
        }

        // The same weather can come again with another effect.
        battle.WeatherManager.SetWeather(battle.WeatherManager.Weather!.Value, abilityId: 2);
        // Only the ability differs from the weather that is already there. The message must be
        // made from the new one, so it is read after the change.
        var effect = battle.WeatherManager.Ability!;
        game.Driver.WaitFor(
            cMessageExpand.GetText(eMessage.TOAST_GAME_WEATHER, effect.GetName(), effect.GetText(null)));
    }
}
