namespace kvo.engine.drawing;

/// <summary>
/// Where scrolled content fades out instead of being cut: over the heights <paramref name="Below"/> and <paramref
/// name="Above"/>, which end at <paramref name="Bottom"/> and <paramref name="Top"/>. In world units.
/// </summary>
public readonly record struct SoftEdges(float Bottom, float Top, float Below, float Above)
{
    public bool IsEmpty => Below <= 0f && Above <= 0f;

    /// <summary>The heights between which everything is fully visible.</summary>
    public (float Low, float High) Clear => (Bottom + Below, Top - Above);

    /// <summary>The opacity at a height, from 0 to 1.</summary>
    public float AlphaAt(float y)
    {
        float low = Below > 0f ? (y - Bottom) / Below : 1f;
        float high = Above > 0f ? (Top - y) / Above : 1f;
        return Math.Clamp(Math.Min(low, high), 0f, 1f);
    }
}
