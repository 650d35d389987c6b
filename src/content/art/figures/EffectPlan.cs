using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A sprite at a moment of an effect.</summary>
public sealed record EffectKey(int Frame, float X, float Y, float Turn, float Size, float Fade);

/// <summary>A sprite of an effect, shown from its first key to its last one.</summary>
/// <param name="Part">Outlines, or "text.LV_UP!" for written words.</param>
/// <param name="Paint">Colour names that mean another colour here.</param>
public sealed record EffectSprite(string Part, IReadOnlyDictionary<string, string> Paint, SKPoint Place, float Turned, IReadOnlyList<EffectKey> Keys);

public sealed record EffectPlan(string Name, int Length, bool IsLoop)
{
    /// <summary>From back to front.</summary>
    public List<EffectSprite> Sprites { get; } = [];
}
