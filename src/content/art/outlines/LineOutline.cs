/*
 * Strokes a path, with dashes if a dash array is given, and reports the area that this stroke
 * covers.
 */
using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>A stroke with round ends, or a dashed one.</summary>
sealed class LineOutline(SKPath path, Tint tint, float width, float alpha, float[]? dash) : Outline
{
    public override void Draw(Brush brush)
    {
        using var paint = brush.Line(tint, width, alpha);
        using var dashes = dash == null ? null : SKPathEffect.CreateDash(dash, 0f);
        paint.PathEffect = dashes;
        brush.Canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// A stroke lies half on each side of its path, so the edge is half of the scaled width.
    /// </summary>
    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) =>
        Placed(path, place, edge: width * lineRate / 2f);
}
