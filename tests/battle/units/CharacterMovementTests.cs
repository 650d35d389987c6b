/*
 * Checks moves between circles: which goals can be reached, what they cost and when circles are
 * taken or freed. The constructor builds a row in which circles 1, 2 and 3 are joined by edges.
 * Tests place a unit, let one step pass and then ask Movement, whose price shows in the player's
 * points, 100 at the start.
 */
namespace kvo.battle.tests;

public class CharacterMovementTests
{
    readonly TestField m_field = new();
    readonly SummonPoint m_start, m_middle, m_goal;

    public CharacterMovementTests()
    {
        m_start = m_field.Point(1, 0, 0, eSummonPointType.All, 2);
        m_middle = m_field.Point(2, 1, 0, eSummonPointType.All, 1, 3);
        m_goal = m_field.Point(3, 2, 0, eSummonPointType.All, 2);
        // Circle 4 has no edges, so it can be reached by flying alone.
        m_field.Point(4, 3, 0, eSummonPointType.All);
    }

    CharacterMovement Movement => m_field.Battle.SummonPointManager.Movement;
    int Points => m_field.Battle.SortieCostManager.Point;

    [Fact]
    public void Moving_a_unit_costs_points_for_each_circle_and_reserves_its_goal_at_once()
    {
        var unit = m_field.Unit(m_start, TestField.Record(moveCost: 5));
        m_field.Steps(1);

        Assert.True(Movement.Move(unit, m_goal, isFly: false));
        // Two circles at 5 points each leave 90 of 100. No step has passed, yet the start is free
        // and the goal taken.
        Assert.Equal((90, false, true), (Points, m_start.IsSummoned, m_goal.IsSummoned));

        // The unit hasn't moved yet, but its goal is reserved, even for itself.
        Assert.False(Movement.Move(m_field.Unit(m_start), m_goal, isFly: false));
        m_field.Steps(1 + 100);
        Assert.Equal(2, unit.GetPosition().X, 1e-4f);
    }

    [Fact]
    public void A_preview_of_the_ways_does_not_change_their_price()
    {
        var unit = m_field.Unit(m_start, TestField.Record(moveCost: 5));
        m_field.Steps(1);
        Assert.Equal([(m_middle, 1), (m_goal, 2)], Movement.GetPickupableConnectPoint(unit));
        // A preview for another unit, from the other end, must not disturb the price that the
        // first one gets below.
        Movement.GetPickupableConnectPoint(m_field.Unit(m_goal));
        Assert.Equal(5, Movement.GetMoveCost(unit, m_middle));
    }

    [Theory]
    [InlineData(eMoveActionType.Normal, 4, false)] // no way leads there
    [InlineData(eMoveActionType.None, 2, false)]
    [InlineData(eMoveActionType.Fly, 4, true)]
    public void Only_flying_units_can_move_without_a_way(eMoveActionType moveAction, int target, bool canGo)
    {
        var unit = m_field.Unit(m_start, TestField.Record(moveAction: moveAction));
        m_field.Steps(1);
        Assert.Equal(
            canGo, Movement.Move(unit, m_field.Battle.SummonPointManager.GetSummonPoint(target)!, unit.IsMoveFly));
        // A flight to circle 4 costs 5 points, and a refused move costs nothing.
        Assert.Equal(canGo ? 95 : 100, Points);
    }

    [Fact]
    public void A_unit_stays_when_the_player_can_not_pay_for_the_move()
    {
        // One circle at 51 can be paid from 100 points, but two would cost 102.
        var unit = m_field.Unit(m_start, TestField.Record(moveCost: 51));
        m_field.Steps(1);
        Assert.False(Movement.Move(unit, m_goal, isFly: false));
        Assert.True(m_start.IsSummoned);
        Assert.True(Movement.Move(unit, m_middle, isFly: false));
    }
}
