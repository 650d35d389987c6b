/*
 * Checks how characters follow a route: their pace, waits and warps at its points, and speed
 * scales. Walker places a unit at the origin and gives it the route; the tests then run a counted
 * number of steps and compare places. The first step passes before the unit walks, hence the "1 +"
 * in many counts. At a speed of 200 and full scale a step covers 0.02, at a scale of 50 it covers
 * 0.01.
 */
namespace kvo.battle.tests;

public class CharacterRouteTests
{
    readonly TestField m_field = new();

    /// <summary>Creates a unit that walks 0.02 field units in each step, at a speed of 200.</summary>
    Player Walker(
        IReadOnlyList<cMapPointData1> route, int moveSpeed = 200, eMoveActionType moveAction = eMoveActionType.Normal)
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(moveSpeed: moveSpeed, moveAction: moveAction));
        unit.SetMoveRoute(route, 0, 0, 0);
        return unit;
    }

    [Fact]
    public void A_unit_moves_at_its_speed_along_the_longer_side_of_its_way()
    {
        // The first leg is 1 wide and 0.5 high. The width sets the pace, so 25 steps make 0.5 in X
        // and 0.25 in Y.
        var unit = Walker([new(new(0, 0)), new(new(1, 0.5f)), new(new(1, 2))]);
        // It begins to walk in the second step.
        m_field.Steps(1 + 25);
        AssertPlace(0.5f, 0.25f, unit);
        // 25 steps finish the first leg at (1, 0.5), and 10 more climb 0.2 on the second.
        m_field.Steps(25 + 10);
        AssertPlace(1, 0.7f, unit);
        // The remaining 1.3 take 65 steps. In the rest the unit must stay at the last point.
        m_field.Steps(100);
        AssertPlace(1, 2, unit);
        Assert.Equal((CharacterState.Type.Wait, false), (unit.ActionState, unit.IsMovingOrMoveStandby));
    }

    [Fact]
    public void A_unit_waits_at_a_point_of_its_way_as_long_as_the_point_says()
    {
        var unit = Walker([new(new(0, 0), Wait: 30), new(new(1, 0))]);
        m_field.Steps(1 + 30);
        AssertPlace(0, 0, unit);
        m_field.Steps(1);
        AssertPlace(0.02f, 0, unit);
    }

    [Fact]
    public void A_warping_unit_can_not_be_a_target_until_it_appears_at_the_next_point()
    {
        var unit = Walker([new(new(0, 0), Warp: 5), new(new(3, 0)), new(new(4, 0))]);
        // The unit is still away after four steps and appears with the fifth, at the next point
        // and without having walked there.
        m_field.Steps(1 + 3);
        Assert.Equal((true, false), (unit.IsOffField, unit.IsTargetable));
        m_field.Steps(1);
        Assert.Equal((false, true), (unit.IsOffField, unit.IsTargetable));
        AssertPlace(3, 0, unit);
    }

    [Fact]
    public void The_first_point_of_a_way_can_change_the_units_speed()
    {
        var unit = Walker([new(new(0, 0), SpeedScale: 50), new(new(1, 0))]);
        m_field.Steps(1 + 10);
        AssertPlace(0.1f, 0, unit);
        unit.SetMoveSpeedScale(100);
        m_field.Steps(1);
        AssertPlace(0.22f, 0, unit);
    }

    [Fact]
    public void A_changed_pace_holds_also_beyond_the_next_point()
    {
        var unit = Walker([new(new(0, 0)), new(new(1, 0)), new(new(9, 0))]);
        unit.SetMoveSpeedScale(50);
        // At half pace 100 steps reach the point at 1 and 10 more add 0.1. Had the point restored
        // the full pace, the unit would be at 1.2.
        m_field.Steps(1 + 100 + 10);
        AssertPlace(1.1f, 0, unit);
    }

    [Fact]
    public void An_enemy_that_is_pushed_back_out_of_a_slow_part_of_its_road_is_as_fast_there_as_before()
    {
        var enemy = m_field.Enemy([new(new(0, 0)), new(new(1, 0), SpeedScale: 50), new(new(5, 0))], moveSpeed: 200);
        // About 50 steps lead to the slow part at 1, so the enemy is already inside it when it is
        // pushed.
        m_field.Steps(60);
        TestTalent.Create((int)eBuffType.KnockBack, TalentDefine.RangeType.Owner, [200], [30]).Act(enemy.Call());
        m_field.Steps(40);
        float place = enemy.GetPosition().X;
        m_field.Steps(1);
        // The first value makes sure that the push led well out of the slow part; otherwise the
        // pace measured would prove nothing.
        Assert.Equal((true, 0.02f), (place < 0.9f, MathF.Round(enemy.GetPosition().X - place, 3)));
    }

    [Fact]
    public void A_later_point_of_a_way_changes_the_units_speed_from_there_on()
    {
        var unit = Walker([new(new(0, 0)), new(new(1, 0), SpeedScale: 50), new(new(2, 0)), new(new(9, 0))]);
        m_field.Steps(1 + 50 + 10);
        AssertPlace(1.1f, 0, unit);
        // 90 steps at 0.01 reach 2 and 10 more make 2.1: the point there names no scale, so the
        // slow pace goes on.
        m_field.Steps(100);
        AssertPlace(2.1f, 0, unit);
    }

    [Fact]
    public void A_unit_without_speed_stays_where_it_is()
    {
        var unit = Walker([new(new(0, 0)), new(new(1, 0))], moveSpeed: 0);
        m_field.Steps(50);
        AssertPlace(0, 0, unit);
        // The route isn't dropped or taken as finished; the unit still has a point ahead.
        Assert.True(unit.HasMoveNext);
    }

    [Fact]
    public void Units_that_move_by_warping_are_at_their_goal_at_once()
    {
        var unit = Walker(
            [new(new(0, 0), Wait: 30), new(new(1, 0), Warp: 9), new(new(2, 0))], moveAction: eMoveActionType.Warp);
        // No step has run yet, so neither the wait of 30 nor the warp of 9 delays this unit.
        AssertPlace(2, 0, unit);
        m_field.Steps(3);
        Assert.False(unit.IsMovingOrMoveStandby);
    }

    static void AssertPlace(float x, float y, Character character)
    {
        // Places are sums of many small float steps, so they are compared with a tolerance far
        // below one step of 0.01.
        Assert.Equal(x, character.GetPosition().X, 1e-4f);
        Assert.Equal(y, character.GetPosition().Y, 1e-4f);
    }
}
