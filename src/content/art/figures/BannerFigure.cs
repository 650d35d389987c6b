using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A figure on a banner: its ground point in 800 x 360 pixels, and its size.</summary>
/// <param name="Mood">The mood; only units have one.</param>
public sealed record BannerFigure(string Name, SKPoint Place, float Scale, string? Mood);
