namespace kvo.battle;

/// <summary>How large everybody is on this map.</summary>
public sealed partial class GameSystem
{
    const float MinSizeRate = 0.01f;

    /// <summary>1 on a map of usual size. Ranges, and whatever sits on somebody's bones, grow with it.</summary>
    public float SizeRate { get; private set; } = 1f;

    public void SetSizeRate(float rate) => SizeRate = MathF.Max(MinSizeRate, rate);
}
