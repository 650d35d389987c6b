/*
 * Checks how a PointManagementObject, prepared by Life, keeps its points within their limits,
 * adapts them to a new maximum and converts them to and from percentages.
 */
namespace kvo.battle.tests.core;

public sealed class PointManagementObjectTests
{
    static PointManagementObject Life(int point, int maxPoint)
    {
        var life = new PointManagementObject();
        life.SetMaxPoint(maxPoint);
        // isForce lets a case start above the maximum, such as 1050 of 1000.
        life.SetPoint(point, isForce: true);
        return life;
    }

    /// <summary>
    /// The limit is extra room above the maximum: 990 + 50 stops at 1000 + 30, but 1050 isn't
    /// pulled down to 1020.
    /// </summary>
    [Theory]
    [InlineData(990, 50, 0, 1000)]
    [InlineData(990, 50, 30, 1030)]
    [InlineData(1000, 50, 0, 1000)]
    [InlineData(1050, 10, 0, 1050)]
    [InlineData(1050, 10, 20, 1050)]
    [InlineData(500, -2000, 0, 0)]
    public void Points_stay_between_0_and_the_limit_and_healing_never_lowers_them(
        int before, int plus, int limit, int after)
    {
        var life = Life(before, 1000);
        if (plus > 0) life.Plus(plus, limit);
        else life.Minus(-plus);
        Assert.Equal(after, life.Point);
    }

    /// <summary>
    /// With 900 of 800 points the percentage stops at 100, and a maximum of 0 gives 0 percent.
    /// </summary>
    [Theory]
    [InlineData(500, 2000, 1000, 50)]
    [InlineData(900, 800, 900, 100)]
    [InlineData(0, 800, 0, 0)]
    [InlineData(500, 0, 500, 0)]
    public void A_higher_maximum_keeps_the_percentage_and_a_lower_one_keeps_the_points(
        int point, int maxPoint, int after, int percent)
    {
        var life = Life(point, 1000);
        life.SetMaxPoint(maxPoint);
        Assert.Equal((after, percent), (life.Point, life.GetPercent()));
    }

    [Fact]
    public void Percentages_are_exact_for_a_life_of_thirty_million()
    {
        var life = Life(15_000_000, 30_000_000);
        Assert.Equal(50, life.GetPercent());

        // 30,000,000 × 80 exceeds the range of int, so this fails if the product is formed in one.
        life.SetPercent(80);
        Assert.Equal(24_000_000, life.Point);
    }
}
