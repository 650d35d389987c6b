using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>Somebody on a banner: the ground point in its 800 x 360 pixels, and how large.</summary>
/// <param name="Mood">The mood; only units have one.</param>
public sealed record BannerFigure(string Name, SKPoint Place, float Scale, string? Mood);
