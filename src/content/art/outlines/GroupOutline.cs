using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>Moves, rotates and scales the lines below it, including their width.</summary>
sealed class GroupOutline(SKMatrix move) : Outline
{
    public override void Draw(Brush brush)
    {
        brush.Canvas.Save();
        brush.Canvas.Concat(move);
        DrawBelow(brush);
        brush.Canvas.Restore();
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) =>
        BoundsBelow(place.PreConcat(move), lineRate, showsDetails);
}
