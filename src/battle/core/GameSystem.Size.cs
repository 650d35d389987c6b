using kvo.engine.numbers;

namespace kvo.battle;

/// <summary>How large everybody is on this map.</summary>
public sealed partial class GameSystem
{
    const float MinSizeRate = 0.01f;

    /// <summary>1 on a map of usual size. Ranges, and whatever sits on somebody's bones, grow with it.</summary>
    public float SizeRate { get; private set; } = 1f;

    public void SetSizeRate(float rate) => SizeRate = MathF.Max(MinSizeRate, rate);

    /// <summary>A length in pixels on this map. It is cut to whole pixels before it takes part in any sum.</summary>
    public int ScaleBySize(int pixels) => StableMath.ToInt(SizeRate * pixels);
}
