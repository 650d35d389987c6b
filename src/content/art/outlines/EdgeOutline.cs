using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>The line of the shape above it, if that shape is open at one end.</summary>
sealed class EdgeOutline(SKPath path) : Outline
{
    public SKPath Path => path;

    public override void Draw(Brush brush)
    {
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) => SKRect.Empty;
}
