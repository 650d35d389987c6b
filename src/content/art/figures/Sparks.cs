using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>Lights that rise and go out during a clip.</summary>
public sealed record Sparks(string Clip, int From, int To, IReadOnlyList<SKPoint> Places);
