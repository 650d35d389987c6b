/*
 * Checks talents that affect deployment points, the price of a unit and dropped items. Recovery is
 * measured by StepsForAPoint, which drives the SortieCostManager directly without stepping the
 * rest of the battle. It stops on the step that brings a point, so the next measurement starts a
 * new one.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class CostActionTests
{
    readonly TestField m_field = new();
    readonly Player m_owner;

    public CostActionTests() => m_owner = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(cost: 12));

    SortieCostManager Cost => m_field.Battle.SortieCostManager;

    [Fact]
    public void Deployment_points_come_faster_while_the_talent_lasts()
    {
        Assert.Equal(30, StepsForAPoint());
        var executor = TestTalent.Create(Type.CostRecoverySpeedChange, Range.Owner, [50], [10]).Act(m_owner.Call());
        // 50 percent more speed shortens 30 steps to 30 / 1.5 = 20.
        Assert.Equal(20, StepsForAPoint());
        executor.Clear();
        Assert.Equal(30, StepsForAPoint());

        TestTalent.Create(Type.CostNaturalRecoverySwitch, Range.Owner, [0]).Act(m_owner.Call());
        TestTalent.Create(Type.AddCost, Range.Owner, [7]).Act(m_owner.Call());
        // The 7 points are added before the measurement starts, so they do not count as recovery.
        // With the switch at 0 no point comes.
        Assert.Null(StepsForAPoint());
        TestTalent.Create(Type.CostNaturalRecoverySwitch, Range.Owner, [1]).Act(m_owner.Call());
        Assert.Equal(30, StepsForAPoint());
    }

    [Fact]
    public void Talents_lower_the_price_of_a_unit_together_but_never_below_0()
    {
        var first = TestTalent.Create(Type.CostChange, Range.Owner, [-3]).Act(m_owner.Call());
        Assert.Equal(9, Cost.ConvertCost(12, m_owner.Data));
        TestTalent.Create(Type.CostChange, Range.Owner, [-20]).Act(m_owner.Call());
        Assert.Equal(0, Cost.ConvertCost(12, m_owner.Data));
        first.Clear();
        // The reductions are summed first and only the price is limited to 0. Once the -3 is gone
        // the full -20 remains, so 32 becomes 12.
        Assert.Equal(12, Cost.ConvertCost(32, m_owner.Data));
    }

    [Theory, InlineData(0), InlineData(100, 4)]
    public void An_item_drops_with_its_chance(int percent, params int[] expected)
    {
        TestTalent.Create(Type.DropItem, Range.Owner, [4], [percent]).Act(m_owner.Call());
        Assert.Equal(expected, m_field.Battle.DropItemList);
    }

    /// <summary>
    /// Returns null if 99 steps bring no point, which keeps the loop finite while recovery is
    /// switched off.
    /// </summary>
    int? StepsForAPoint()
    {
        int before = Cost.Point;
        for (int step = 1; step < 100; step++)
        {
            Cost.Action();
            if (Cost.Point > before) return step;
        }
        return null;
    }
}
