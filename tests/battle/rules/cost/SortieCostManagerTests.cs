/*
 * Checks how the SortieCostManager turns steps into deployment points: one for every 30 steps,
 * faster with talents, none while paused, and up to a limit. Step calls Action once per step,
 * which is all that drives the counter. The manager gets no battle, as none of these paths needs
 * one.
 */
namespace kvo.battle.tests;

public class SortieCostManagerTests
{
    readonly SortieCostManager m_cost = new(null!);

    [Theory]
    [InlineData(30, 11)]
    [InlineData(59, 11)]
    [InlineData(60, 12)]
    public void Every_second_brings_one_deployment_point(int steps, int points)
    {
        m_cost.SetPoint(10);
        Step(steps);
        Assert.Equal(points, m_cost.Point);
    }

    /// <summary>
    /// The interval is 30 / (1 + the sum of percentages), rounded down: 30 / 1.5 = 20, 30 / 2 = 15,
    /// 30 / 1.8 = 16. It doesn't drop below 1, and -50 leaves it at 30.
    /// </summary>
    [Theory]
    [InlineData(20, 50, 10)]
    [InlineData(15, 50, 10, 50, 10)]
    [InlineData(16, 50, 10, 30, 0)]
    [InlineData(20, 50, 50, 50, 50, 50, 50)] // Two of them add nothing, and take nothing either.
    [InlineData(30, -50, 0)]
    [InlineData(1, 5000, 0)]
    public void Talents_change_how_fast_points_come(int interval, params int[] changes)
    {
        foreach (int[] change in changes.Chunk(2)) m_cost.AddCostRecoverySpeedChangeData(new(change[0], change[1]));
        Step(interval - 1);
        Assert.Equal(0, m_cost.Point);
        Step(1);
        Assert.Equal(1, m_cost.Point);
    }

    [Fact]
    public void A_change_of_speed_keeps_the_steps_counted_so_far()
    {
        // Two changes of 50 shorten the interval to 15, so the 25 steps already counted give a
        // point at once. The 11 left over at step 26 need only 4 more.
        Step(25);
        var first = new SortieCostManager.CostRecoverySpeedChangeData(50, 10);
        m_cost.AddCostRecoverySpeedChangeData(first);
        m_cost.AddCostRecoverySpeedChangeData(new(50, 10));
        Step(1);
        Assert.Equal(1, m_cost.Point);
        Step(3);
        Assert.Equal(1, m_cost.Point);
        Step(1);
        Assert.Equal(2, m_cost.Point);

        m_cost.RemoveCostRecoverySpeedChangeData(first);
        // With one change left the interval is 20, counted from zero.
        Step(19);
        Assert.Equal(2, m_cost.Point);
        Step(1);
        Assert.Equal(3, m_cost.Point);
    }

    [Fact]
    public void After_a_pause_the_next_point_takes_the_full_time()
    {
        Step(29);
        m_cost.IsDisablePointCounter = true;
        // The pause also discards the 29 steps counted before it; otherwise a single step
        // afterwards would bring the point.
        Step(45);
        m_cost.IsDisablePointCounter = false;
        Step(29);
        Assert.Equal(0, m_cost.Point);
        Step(1);
        Assert.Equal(1, m_cost.Point);
    }

    [Fact]
    public void Points_never_exceed_what_the_counter_can_show()
    {
        m_cost.SetPoint(9990);
        m_cost.PlusPoint(50);
        // A full interval at the limit adds nothing.
        Step(30);
        Assert.Equal(9999, m_cost.Point);
    }

    void Step(int steps)
    {
        for (int i = 0; i < steps; i++) m_cost.Action();
    }
}
