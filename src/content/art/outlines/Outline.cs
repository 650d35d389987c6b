using System.Numerics;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>One line of an outline file, with all lines below it that are indented more.</summary>
/// <remarks>A new kind of line is a class beside the others here and a row in <see cref="OutlineKinds"/>.</remarks>
public abstract class Outline
{
    public IReadOnlyList<Outline> Below { get; set; } = [];

    public abstract void Draw(Brush brush);

    /// <summary>The area that the outline covers after it was placed, or empty.</summary>
    public abstract SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails);

    protected void DrawBelow(Brush brush)
    {
        foreach (var outline in Below) outline.Draw(brush);
    }

    protected SKRect BoundsBelow(SKMatrix place, float lineRate, bool showsDetails) =>
        Join(Below.Select(outline => outline.Bounds(place, lineRate, showsDetails)));

    public static SKRect Join(IEnumerable<SKRect> bounds)
    {
        var all = SKRect.Empty;
        foreach (var each in bounds)
        {
            if (each.IsEmpty) continue;
            all = all.IsEmpty ? each : SKRect.Union(all, each);
        }
        return all;
    }

    /// <summary>
    /// The area of a path after it was placed, enlarged by <paramref name="edge"/> of its own units.
    /// </summary>
    protected static SKRect Placed(SKPath path, SKMatrix place, float edge)
    {
        using var placed = new SKPath(path);
        placed.Transform(place);
        edge *= MathF.Max(new Vector2(place.ScaleX, place.SkewY)
            .Length(), new Vector2(place.SkewX, place.ScaleY).Length());
        return SKRect.Inflate(placed.TightBounds, edge, edge);
    }
}
