using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>Outlines that are only drawn in large pictures.</summary>
sealed class DetailOutline : Outline
{
    public override void Draw(Brush brush)
    {
        if (brush.ShowsDetails) DrawBelow(brush);
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) =>
        showsDetails ? BoundsBelow(place, lineRate, showsDetails) : SKRect.Empty;
}
