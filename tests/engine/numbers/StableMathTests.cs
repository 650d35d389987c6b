/*
 * Checks StableMath's conversion to whole numbers at the edges of the int range, and its sine,
 * cosine and arc tangent against the system's double results.
 */
using kvo.engine.numbers;

namespace kvo.engine.tests.numbers;

public class StableMathTests
{
    [Theory]
    [InlineData(2.9f, 2)]
    [InlineData(-2.9f, -2)]
    [InlineData(2147483520f, 2147483520)]
    [InlineData(2147483648f, int.MinValue)]
    [InlineData(-3e9f, int.MinValue)]
    [InlineData(float.PositiveInfinity, int.MinValue)]
    [InlineData(float.NaN, int.MinValue)]
    public void Floats_are_truncated_and_those_out_of_range_give_the_smallest_whole_number(float value, int expected) =>
        Assert.Equal(expected, StableMath.ToInt(value));

    [Fact]
    public void Sines_and_angles_differ_from_those_of_the_system_by_one_bit_at_most()
    {
        for (int i = -40000; i <= 40000; i++)
        {
            float angle = i * 0.01f;
            Near(Math.Sin(angle), StableMath.Sin(angle), angle);
            Near(Math.Cos(angle), StableMath.Cos(angle), angle);
            float x = i % 201 - 100;
            float y = i / 201 * 0.37f;
            Near(Math.Atan2(y, x), StableMath.Atan2(y, x), angle);
        }
    }

    /// <summary>
    /// The relative limit is just above 2^-24, about 5.96e-8, the most that rounding to the nearest
    /// float can cost. The small fixed part is needed where the expected value is 0.
    /// </summary>
    static void Near(double expected, float found, float at) =>
        Assert.True(Math.Abs(expected - found) <= Math.Abs(expected) * 6.1e-8 + 1e-14,
            $"{found:R} at {at:R}; expected {expected:R}");
}
