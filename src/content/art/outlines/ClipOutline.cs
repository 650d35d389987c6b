/*
 * Clips the canvas to a path while the lines below it are drawn, and restores it afterwards so
 * that later lines aren't cut.
 */
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>Draws the lines below it only inside of its path.</summary>
sealed class ClipOutline(SKPath path) : Outline
{
    public override void Draw(Brush brush)
    {
        brush.Canvas.Save();
        brush.Canvas.ClipPath(path, antialias: true);
        DrawBelow(brush);
        brush.Canvas.Restore();
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails)
    {
        var inside = BoundsBelow(place, lineRate, showsDetails);
        // Without an overlap the intersection is empty, and Join then skips it.
        return inside.IsEmpty ? inside : SKRect.Intersect(inside, Placed(path, place, edge: 0f));
    }
}
