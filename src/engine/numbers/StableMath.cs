namespace kvo.engine.numbers;

/// <summary>
/// Arithmetic that gives the same bits on every machine, for rules that have to repeat. The platform's own sines differ
/// between systems. These only use sums, products and square roots, whose results are the same everywhere.
/// </summary>
public static class StableMath
{
    const double HalfTurn = Math.PI;
    const double QuarterTurn = Math.PI / 2;

    /// <summary>
    /// Rounds a number towards zero. Numbers that don't fit, including infinity, give the smallest one.
    /// </summary>
    // Hot: all ranges of everybody, in every step. The processor's own conversion gives the same everywhere as long as
    // the number fits, so it needs no further checks.
    public static int ToInt(float value) =>
        value is >= int.MinValue and < 2147483648f ? float.ConvertToIntegerNative<int>(value) : int.MinValue;

    /// <param name="angle">In radians, a few thousand turns at most.</param>
    public static float Sin(float angle) => (float)SinOfQuarters(angle, 0);

    /// <inheritdoc cref="Sin"/>
    public static float Cos(float angle) => (float)SinOfQuarters(angle, 1);

    /// <summary>The angle of a direction in radians, from minus half a turn to plus half a turn.</summary>
    public static float Atan2(float y, float x)
    {
        double width = Math.Abs((double)x);
        double height = Math.Abs((double)y);
        double angle = height <= width
            ? width == 0 ? 0 : Atan(height / width)
            : QuarterTurn - Atan(width / height);
        if (float.IsNegative(x)) angle = HalfTurn - angle;
        return (float)(float.IsNegative(y) ? -angle : angle);
    }

    /// <summary>Transforms a point. The library's own method rounds once less on some processors.</summary>
    public static Vector2 Transform(Vector2 point, in Matrix3x2 matrix) => new(
        point.X * matrix.M11 + point.Y * matrix.M21 + matrix.M31,
        point.X * matrix.M12 + point.Y * matrix.M22 + matrix.M32);

    static double SinOfQuarters(double angle, int quarters)
    {
        double turned = Math.Round(angle / QuarterTurn);
        double rest = angle - turned * QuarterTurn;
        int quarter = (int)((long)turned + quarters & 3);
        double value = (quarter & 1) == 0 ? SinNearZero(rest) : CosNearZero(rest);
        return quarter < 2 ? value : -value;
    }

    // A power series that ends where the next part is too small to matter. The angle is an eighth of a turn at most.
    static double SinNearZero(double x)
    {
        double s = x * x;
        return x * (
            1 - s / 6 * (1 - s / 20 * (1 - s / 42 * (1 - s / 72 * (1 - s / 110 * (1 - s / 156 * (1 - s / 210)))))));
    }

    static double CosNearZero(double x)
    {
        double s = x * x;
        return 1 - s / 2 * (1 - s / 12 * (1 - s / 30 * (1 - s / 56 * (1 - s / 90 * (1 - s / 132 * (1 - s / 182))))));
    }

    static double Atan(double slope)
    {
        // Each line halves the angle, so that the series for the rest is short.
        double x = slope / (1 + Math.Sqrt(1 + slope * slope));
        x /= 1 + Math.Sqrt(1 + x * x);
        x /= 1 + Math.Sqrt(1 + x * x);
        double s = x * x;
        return 8 * x * (1 - s * (1 / 3.0 - s * (1 / 5.0 - s * (1 / 7.0 - s * (1 / 9.0 - s * (1 / 11.0 - s / 13.0))))));
    }
}
