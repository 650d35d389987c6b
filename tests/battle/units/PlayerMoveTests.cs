/*
 * Checks units on their way between two linked circles, mostly with an enemy at 3 between the
 * start at 0 and the goal at 6. The circles name each other as edges, and Movement.Move or the
 * battle's commands start the walk. The tests then step the field and compare the place, the
 * damage the enemy took, the animation or the height. Enough steps are needed before the move for
 * the unit to be ready, and after it for the unit to arrive.
 */
namespace kvo.battle.tests;

/// <summary>What each kind of unit does while it goes from circle to circle past an enemy.</summary>
public class PlayerMoveTests
{
    readonly TestField m_field = new();

    [Theory]
    [InlineData(eMoveActionType.Normal, false)] // an enemy in the way that doesn't strike is passed
    [InlineData(eMoveActionType.Rush, true)]
    [InlineData(eMoveActionType.Shoot, true)]
    [InlineData(eMoveActionType.Fly, false)]
    [InlineData(eMoveActionType.FlyShoot, true)]
    public void Some_units_attack_while_they_move_and_all_reach_their_goal(eMoveActionType moveAction, bool strikes)
    {
        var start = m_field.Point(1, 0, 0, eSummonPointType.All, 2);
        var goal = m_field.Point(2, 6, 0, eSummonPointType.All, 1);
        var unit = m_field.Unit(start, TestField.Record(moveAction: moveAction, attackRange: 50));
        var enemy = m_field.Enemy([new(new(3, 0)), new(new(9, 0))]);
        m_field.Steps(40);

        Assert.True(m_field.Battle.SummonPointManager.Movement.Move(unit, goal, unit.IsMoveFly));
        m_field.Steps(400);

        Assert.Equal(goal.GetPosition(), unit.GetPosition());
        Assert.False(unit.IsMovingOrMoveStandby);
        // The damage the enemy has taken shows whether the unit struck on its way, since the unit
        // has gone on to its goal by now.
        Assert.Equal(strikes, enemy.Data.Statistics.TakenDamage > 0);
    }

    /// <summary>Units that only block enemies have no reach of their own.</summary>
    [Fact]
    public void Every_unit_of_the_game_that_rushes_hits_an_enemy_on_its_way()
    {
        var rushing = SampleGame.Tables.UnitCards.Where(static card => card.moveAction == eMoveActionType.Rush);
        Assert.All(rushing, static card =>
        {
            // A field of its own for each card keeps units and damage of one card out of the check
            // of the next.
            var field = new TestField();
            var unit = field.Unit(field.Point(1, 0, 0, eSummonPointType.All, 2), SamplePlayer.Unit(card.id, level: 1));
            var enemy = field.Enemy([new(new(3, 0)), new(new(9, 0))]);
            field.Battle.SummonPointManager.Movement.Move(
                unit, field.Point(2, 6, 0, eSummonPointType.All, 1), isFly: false);
            field.Steps(400);
            Assert.NotEqual(0, enemy.Data.Statistics.TakenDamage);
        });
    }

    [Fact]
    public void A_unit_that_finishes_a_blow_before_it_sets_out_can_not_be_sent_elsewhere()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0, eSummonPointType.All, 2));
        var goal = m_field.Point(2, 6, 0, eSummonPointType.All, 1);
        m_field.Enemy([new(new(1, 0)), new(new(9, 0))]);
        m_field.Steps(25);
        Assert.Equal(CharacterState.Type.Attacking, unit.ActionState);

        // The order is accepted during the blow but carried out after it. In between the unit
        // counts as not movable, so a second order can't replace the goal.
        Assert.True(m_field.Battle.Commands.ActMoveTargetPoint(unit, goal));
        Assert.False(unit.IsMovePossible);
        m_field.Steps(TestField.AttackSteps);
        Assert.True(unit.IsMoving);
    }

    [Fact]
    public void A_moving_unit_is_stopped_by_an_enemy_that_is_about_to_attack_it()
    {
        // The long interval of 200 leaves the unit unready for many steps after a blow, which is
        // when it might wrongly walk on. The enemy's 40 lets it attack several times meanwhile.
        var unit = m_field.Unit(m_field.Point(1, 0, 0, eSummonPointType.All, 2), TestField.Record(attackInterval: 200));
        var enemy = m_field.Enemy([new(new(3, 0)), new(new(9, 0))], attackInterval: 40, attackRange: 60);
        m_field.Steps(60);
        m_field.Battle.SummonPointManager.Movement.Move(
            unit, m_field.Point(2, 6, 0, eSummonPointType.All, 1), isFly: false);
        // Checked while stepping, not just at the end: a unit that is blocking and can't strike
        // yet must not show the walking animation.
        m_field.Steps(400, _ => Assert.False(
            unit is { IsBlocking: true, IsAttackReady: false } && unit.InGameObjectData.CheckSameNowAnim("walk")));

        Assert.True(enemy.AttackTimes > 0 && enemy.Data.Statistics.TakenDamage > 0);
        m_field.Steps(400);
        Assert.Equal(6, unit.GetPosition().X);
    }

    [Fact]
    public void A_unit_that_the_player_can_not_move_fights_after_the_quest_has_let_it_walk()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(moveAction: eMoveActionType.None));
        unit.SetMoveRoute([new(new(0, 0)), new(new(1, 0))], 0, 0, 0);
        while (!unit.CallMove(speed: 600)) continue;
        m_field.Enemy([new(new(1, 0)), new(new(9, 0))]);
        m_field.Steps(60);
        Assert.NotEqual(0, unit.AttackTimes);
    }

    [Fact]
    public void A_flying_unit_rises_on_its_way_and_lands_at_its_goal()
    {
        var unit = m_field.Unit(
            m_field.Point(1, 0, 0, eSummonPointType.All, 2), TestField.Record(moveAction: eMoveActionType.Fly));
        m_field.Steps(1);
        m_field.Battle.SummonPointManager.Movement.Move(
            unit, m_field.Point(2, 2, 0, eSummonPointType.All, 1), unit.IsMoveFly);

        // Five steps after the first one the unit is halfway up at 0.25, at step 51 it is at its
        // full height of 0.5, and 60 steps later it is back on the ground.
        m_field.Steps(1 + 5);
        Assert.Equal(0.25f, unit.FloatingPosition.Y, 1e-4f);
        m_field.Steps(45);
        Assert.Equal(0.5f, unit.FloatingPosition.Y);
        m_field.Steps(60);
        Assert.Equal(0, unit.FloatingPosition.Y);
    }
}
