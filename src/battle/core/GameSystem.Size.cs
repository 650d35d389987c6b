namespace kvo.battle;

/// <summary>The size of everybody on this map.</summary>
public sealed partial class GameSystem
{
    const float MinSizeRate = 0.01f;

    /// <summary>1 on a map of usual size. Ranges and everything attached to figures are multiplied by it.</summary>
    public float SizeRate { get; private set; } = 1f;

    public void SetSizeRate(float rate) => SizeRate = MathF.Max(MinSizeRate, rate);

    /// <summary>
    /// A length in pixels on this map. It is rounded down to whole pixels before it is used in any sum.
    /// </summary>
    public int ScaleBySize(int pixels) => StableMath.ToInt(SizeRate * pixels);
}
