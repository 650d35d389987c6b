namespace kvo.content.art.figures;

/// <summary>A sprite at a moment of an effect.</summary>
public sealed record EffectKey(int Frame, float X, float Y, float Turn, float Size, float Fade);
