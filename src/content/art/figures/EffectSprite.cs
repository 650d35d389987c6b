using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A sprite of an effect, visible from its first key to its last one.</summary>
/// <param name="Part">The outlines, or "text.LV_UP!" for written words.</param>
/// <param name="Paint">Colour names that stand for other colours here.</param>
public sealed record EffectSprite(ContentPlace Line, string Part,
    IReadOnlyDictionary<string, string> Paint, SKPoint Place, float Turned, IReadOnlyList<EffectKey> Keys)
{
    public const string TextPart = "text.";

    public bool IsText => Part.StartsWith(TextPart, StringComparison.Ordinal);
}
