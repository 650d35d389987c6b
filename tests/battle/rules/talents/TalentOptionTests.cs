/*
 * Checks how TalentOption works out a result: Set stores a base value for a kind, AddList collects
 * what talents contribute to it, and GetResult combines both by a rule that depends on the kind.
 */
using static kvo.battle.TalentOption;
using ValueType = kvo.battle.TalentOption.ValueType;

namespace kvo.battle.tests;

public class TalentOptionTests
{
    /// <summary>
    /// Damage takes each number as a percentage, one after the other: 1000 * 1.5 * 0.5 = 750. Costs
    /// are summed, 10 - 3 + 5 = 12. For Avoidance a base of 7 outweighs the 1. Weather has no
    /// combined result.
    /// </summary>
    [Theory]
    [InlineData(ValueType.Damage, 100, new[] { 53 }, 52)] // 0.53 is a little less than that in single precision.
    [InlineData(ValueType.Damage, 100, new[] { 59 }, 58)]
    [InlineData(ValueType.Damage, 1000, new[] { 150, 50 }, 750)]
    [InlineData(ValueType.Damage, 1000, new int[0], 1000)]
    [InlineData(ValueType.SummonCost, 10, new[] { -3, 5 }, 12)]
    [InlineData(ValueType.ShotCount, 0, new[] { 2, 4 }, 4)]
    [InlineData(ValueType.ShotCount, 3, new int[0], 3)]
    [InlineData(ValueType.Avoidance, 0, new[] { 1, 0 }, 1)]
    [InlineData(ValueType.Avoidance, 7, new[] { 1, 0 }, 7)]
    [InlineData(ValueType.Weather, 3, new[] { 1 }, InvalidResultValue)]
    public void Each_kind_of_value_combines_the_numbers_of_talents_in_its_own_way(
        ValueType type, int value, int[] added, int result)
    {
        var option = new TalentOption();
        option.Set(type, value);
        option.AddList(ValueType.Result, 1000); // Belongs to another kind.
        foreach (int contribution in added) option.AddList(type, contribution);
        Assert.Equal(result, option.GetResult(type));
        // Combining leaves the base untouched.
        Assert.Equal(value, option.GetData(type));
    }

    [Fact]
    public void A_value_without_a_base_has_no_result()
    {
        var option = new TalentOption();
        option.AddList(ValueType.Damage, 50);
        Assert.Equal(InvalidResultValue, option.GetResult(ValueType.Damage));

        // A base of 0 is a value like any other, unlike a missing one.
        option.Set(ValueType.Damage, 0);
        Assert.Equal(0, option.GetResult(ValueType.Damage));
    }
}
