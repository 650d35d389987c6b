/*
 * Follows a unit out of the battle, whether it dies, is called back or is blown off, and checks
 * what the battle counts for it. The constructor places one unit at the origin and lets five steps
 * pass, and each test then removes it in its own way. Damage, Evacuate, BlowOff and Dead begin the
 * loss; the field's steps carry it on until IsLost, so most results are read after some steps.
 */
namespace kvo.battle.tests;

public class CharacterLossTests
{
    readonly TestField m_field = new();
    readonly SummonPoint m_point;
    readonly Player m_unit;

    public CharacterLossTests()
    {
        m_point = m_field.Point(1, 0, 0);
        m_unit = m_field.Unit(m_point);
        m_field.Steps(5);
    }

    [Fact]
    public void A_unit_that_dies_frees_its_circle_before_its_last_motion_has_ended()
    {
        int lostCalls = 0;
        m_unit.AddLostCall(_ => lostCalls++);
        m_unit.Damage(5000, null);
        // The deadly damage alone doesn't free the circle; the next step does.
        Assert.True(m_point.IsSummoned);

        m_field.Steps(1);
        Assert.Equal((false, 1, 1), (m_point.IsSummoned, lostCalls, m_field.Battle.DeadCount));
        // The death gives one sortie back. For a unit placed by the quest the count stays at 10.
        Assert.Equal(11, m_field.Battle.SortieCount);

        // The last motion, fading out, and the step in which the manager notices the end.
        int gone = 0;
        // Keeps the first step in which the unit is lost. Counting begins after the step above,
        // which isn't part of the 36.
        m_field.Steps(100, step => gone = gone == 0 && m_unit.IsLost ? step : gone);
        Assert.Equal(20 + 15 + 1, gone);
        Assert.Equal((1, 0), (m_unit.Data.Statistics.DeathCount, m_unit.Data.Statistics.EvacuationCount));
        Assert.Same(m_unit.Data, Assert.Single(m_field.Battle.PlayerManager.DeathObjects).Data);
    }

    [Fact]
    public void A_unit_that_is_called_back_does_not_count_as_dead()
    {
        m_unit.Evacuate(isPseudo: false);
        m_field.Steps(20);

        Assert.True(m_unit.IsLost);
        Assert.Equal(
            (0, 1, 0), (
                m_unit.Data.Statistics.DeathCount, m_unit.Data.Statistics.EvacuationCount, m_field.Battle.DeadCount));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Units_that_have_fallen_or_were_called_back_take_no_commands(bool isFallen)
    {
        var goal = m_field.Point(2, 3, 0, edges: 1);
        // With the edge of the goal this makes a way in both directions, so a refused move isn't
        // due to a missing way.
        m_point.AddEdgePoint(2);
        var commands = m_field.Battle.Commands;
        int points = m_field.Battle.SortieCostManager.Point;
        if (isFallen) m_unit.Damage(5000, null);
        else Assert.True(commands.ActEvacuate(m_unit));
        // Calling the unit back pays 5 points and falling pays none. The points were read before
        // either happened.
        points += isFallen ? 0 : 5;

        // The commands are tried at once and again while the unit is leaving. The unchanged points
        // afterwards show that no repeated call has paid or cost anything.
        for (int step = 0; step < 3; step++)
        {
            Assert.False(commands.ActEvacuate(m_unit));
            Assert.False(commands.ActMoveTargetPoint(m_unit, goal));
            Assert.False(commands.ActExecutePlayerSkill(m_unit, isCheckAutoSkill: false));
            m_field.Steps(1);
        }
        Assert.Equal(points, m_field.Battle.SortieCostManager.Point);
    }

    [Fact]
    public void A_unit_that_is_blown_off_flies_away_from_the_hit()
    {
        // The argument is where the hit comes from, not the direction of flight: a hit from the
        // right sends the unit to the left and upwards.
        m_unit.BlowOff(new(1, 0));
        m_field.Steps(3);

        var place = m_unit.GetPosition();
        Assert.True(place.X < -0.5f && place.Y > 0.5f, $"{place}");
        Assert.Equal(CharacterState.Type.BlowOff, m_unit.ActionState);
        m_field.Steps(60);
        Assert.True(m_unit.IsLost);
    }

    /// <summary>The second unit does the same, so each of them strikes one that is dying already.</summary>
    [Fact]
    public void Fighters_that_blow_each_other_off_when_they_die_both_fly_away()
    {
        var other = m_field.Unit(m_field.Point(2, 1, 0));
        foreach (var unit in new[] { m_unit, other })
        {
            // The talent acts when its owner dies and reaches all friends, so the death of one
            // unit strikes the other, whose own talent then strikes back.
            var row = new cAbilityTalent
            {
                talentId = (int)eBuffType.BlowOff, timing = (int)TalentDefine.TriggerTiming.Dead,
                range = (int)TalentDefine.RangeType.FriendAll,
            };
            row.AddParam([100]);
            unit.AddAdditionalTalent(new(row, maxParamRate: 0f));
        }
        // No step follows, so the whole chain has to run within this call. The other unit's death
        // must be counted once in spite of the mutual blows.
        m_unit.Dead();
        Assert.True(m_unit is { IsBlowOff: true, IsDeleteStandby: true });
        Assert.True(other is { IsBlowOff: true, IsDeleteStandby: true });
        Assert.Equal(1, other.Data.Statistics.DeathCount);
    }

    [Fact]
    public void A_unit_placed_by_the_quest_gives_no_sortie_back()
    {
        // This must be set before the unit dies, as the sortie is given back with the death.
        m_unit.IsNPC = true;
        m_unit.Damage(5000, null);
        m_field.Steps(1);
        Assert.Equal(10, m_field.Battle.SortieCount);
    }

    [Fact]
    public void The_death_of_a_unit_can_cost_lights()
    {
        m_unit.DeadCoreDamage = 3;
        m_unit.Damage(5000, null);
        m_field.Steps(1);
        Assert.Equal(7, m_field.Battle.CoreLife);
    }
}
