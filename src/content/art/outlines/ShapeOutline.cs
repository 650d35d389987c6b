using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>
/// A filled shape with a shaded side and an outline. It is filled with the shade colour, then with the base colour,
/// moved towards the light. The lines below it are drawn inside of the shape and under its outline.
/// </summary>
sealed class ShapeOutline(SKPath path, Tint fill, Tint? shade, SKPoint toLight, Tint? line, float width) : Outline
{
    SKPath Edge => Below.OfType<EdgeOutline>().FirstOrDefault()?.Path ?? path;

    public override void Draw(Brush brush)
    {
        using (var paint = brush.Fill(shade ?? fill)) brush.Canvas.DrawPath(path, paint);

        if (shade != null || Below.Count > 0)
        {
            brush.Canvas.Save();
            brush.Canvas.ClipPath(path, antialias: true);
            if (shade != null) DrawLitSide(brush);
            DrawBelow(brush);
            brush.Canvas.Restore();
        }

        if (line == null) return;
        using var ink = brush.Line(line, width);
        brush.Canvas.DrawPath(Edge, ink);
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) => Join(
    [
        Placed(path, place, edge: 0f),
        line == null ? SKRect.Empty : Placed(Edge, place, edge: width * lineRate / 2f),
    ]);

    void DrawLitSide(Brush brush)
    {
        brush.Canvas.Save();
        brush.Canvas.Translate(toLight);
        using var paint = brush.Fill(fill);
        brush.Canvas.DrawPath(path, paint);
        brush.Canvas.Restore();
    }
}
