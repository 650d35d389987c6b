/*
 * Checks in which step a unit's attacks hit, and what commands, talents and a stun do to that
 * rhythm. Each test puts a unit at the origin and an enemy half a field unit beside it, lets the
 * field run for a counted number of steps and reads AttackTimes, which rises with the hit and not
 * with the beginning of the motion. xUnit creates the class anew for each case, so no field is
 * shared.
 */
namespace kvo.battle.tests;

public class CharacterAttackTests
{
    readonly TestField m_field = new();

    /// <summary>
    /// One step passes between two attacks besides the motion and the interval. After sixty attacks it can't be
    /// overlooked.
    /// </summary>
    [Theory]
    [InlineData(20, 31, 51)]
    [InlineData(1, 12, 32)]
    [InlineData(0, 12, 32)]
    public void The_hits_of_a_unit_keep_the_same_distance_in_time(int interval, int firstStep, int beat)
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: interval));
        m_field.Enemy([new(new(0.5f, 0)), new(new(9, 0))]);

        List<int> blows = [];
        // Sixty beats hold exactly sixty hits. With an interval of 20 the last comes at 31 + 59 *
        // 51 = 3040 and the next would come at 3091, after the 3060 steps. An interval of 0 has
        // the same rhythm as 1.
        m_field.Steps(60 * beat, step =>
        {
            // One entry is added per step at most, so two hits in the same step would shift the
            // second and break the expected distance.
            if (unit.AttackTimes > blows.Count) blows.Add(step);
        });

        Assert.Equal(Enumerable.Range(0, 60).Select(number => firstStep + number * beat), blows);
    }

    [Fact]
    public void A_unit_can_strike_more_often_in_a_row_than_it_has_motions()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0));
        m_field.Enemy([new(new(0.5f, 0)), new(new(9, 0))]);
        unit.AddAdditionalTalent(TestTalent.Create(
            TalentDefine.Type.AdditionalAttack, TalentDefine.RangeType.Owner, [9], [100]));
        // Ten blows, the usual one and nine more, each with the time of a motion and one step.
        m_field.Steps(10 * (TestField.AttackSteps + 1));
        Assert.Equal(10, unit.AttackTimes);
        Assert.Equal(10, unit.AttackTimes);
    }

    [Fact]
    public void An_attack_by_command_comes_at_once_and_starts_the_interval_again()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: 200));
        m_field.Enemy([new(new(0.5f, 0)), new(new(9, 0))]);
        m_field.Steps(100);

        unit.CallAttack(extraMotionId: -1, isOnceSkill: false, isActual: true);
        m_field.Steps(TestField.HitStep);
        Assert.Equal(0, unit.AttackTimes);
        m_field.Steps(1);
        Assert.Equal(1, unit.AttackTimes);

        // By the rhythm of the first test, interval + 11, the usual attack would have hit in step
        // 211. These steps go beyond that, so a second hit would show that the command hadn't
        // restarted the interval.
        m_field.Steps(200);
        Assert.Equal(1, unit.AttackTimes);
    }

    [Theory]
    [InlineData(TestField.AttackSteps - 1)]
    [InlineData(TestField.AttackSteps)]
    public void An_attack_by_a_talent_also_comes_when_the_previous_one_ends_in_the_same_step(int step)
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(attackInterval: 200));
        m_field.Enemy([new(new(0.5f, 0)), new(new(9, 0))]);
        // The first attack begins after the interval of 200, so the two cases end one step before
        // the end of its motion and right at it.
        m_field.Steps(200 + step);
        Assert.Equal(1, unit.AttackTimes);

        unit.AddAdditionalTalent(TestTalent.Create(
            TalentDefine.Type.PlayAttack, TalentDefine.RangeType.Owner, [-1], [0], [1]));
        // The interval of 200 can't pass in this time, so the second hit comes from the talent.
        m_field.Steps(100);
        Assert.Equal(2, unit.AttackTimes);
    }

    [Fact]
    public void An_attack_that_a_stun_prevents_does_not_change_the_next_one()
    {
        var unit = m_field.Unit(m_field.Point(1, 0, 0));
        m_field.Enemy([new(new(0.5f, 0)), new(new(9, 0))]);
        unit.AddAdditionalTalent(TestTalent.Create(
            TalentDefine.Type.PlayAttack, TalentDefine.RangeType.Owner, [-1], [0]));
        // This one is a witness: it gives 5 points for an attack played by a talent. One attack
        // hits later, and the points staying at 100 show that it is a usual one.
        unit.AddAdditionalTalent(Talent.Create(TalentDefine.Type.AddCost, Trigger.PlayAttack, 5));
        TestTalent.Create((int)eBuffType.Stun, TalentDefine.RangeType.Owner, [100], [10]).Act(unit.Call());
        m_field.Steps(60);
        Assert.Equal((1, 100), (unit.AttackTimes, m_field.Battle.SortieCostManager.Point));
    }
}
