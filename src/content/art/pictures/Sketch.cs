using System.Numerics;
using kvo.content.art.colours;
using kvo.engine.drawing;
using SkiaSharp;

namespace kvo.content.art.pictures;

/// <summary>
/// A picture before it is drawn: layers on a sheet. Its key changes when the picture would look different.
/// </summary>
/// <param name="Origin">The place of the layers' 0, 0 on the sheet, in pixels from the upper left corner.</param>
public sealed record Sketch(int Width, int Height, SKPoint Origin, IReadOnlyList<Layer> Layers)
{
    public Slice Slice { get; init; }

    /// <summary>
    /// The pivot, from the lower left corner. It is the middle, unless the picture was made around its pivot.
    /// </summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>The texts that are written over the layers.</summary>
    public IReadOnlyList<Lettering> Letters { get; init; } = [];

    /// <summary>The radius of the corners; half the width makes a disc.</summary>
    public float Corner { get; init; }

    /// <summary>A half transparent colour over the whole picture; null for none.</summary>
    public string? Veil { get; init; }

    /// <summary>
    /// Creates a sketch that is as large as the content of its layers. Their 0, 0 becomes the pivot.
    /// </summary>
    public static Sketch Around(IReadOnlyList<Layer> layers)
    {
        const float softEdge = 1f;
        var bounds = outlines.Outline.Join(layers.Select(layer => layer.Bounds));
        int left = (int)MathF.Floor(bounds.Left - softEdge), top = (int)MathF.Floor(bounds.Top - softEdge);
        int right = (int)MathF.Ceiling(bounds.Right + softEdge), bottom = (int)MathF.Ceiling(bounds.Bottom + softEdge);
        return new Sketch(right - left, bottom - top, new SKPoint(-left, -top), layers)
        {
            Pivot = new Vector2((float)-left / (right - left), 1f + (float)top / (bottom - top)),
        };
    }

    public string Key =>
        $"{Width}x{Height} {Origin} {Slice} {Pivot} {Corner} {Veil}\n"
            + $"{string.Join('\n', Layers.Select(layer => layer.Key))}\n"
            + string.Join('\n', Letters);

    /// <summary>Tells how many pixels the picture has with this density.</summary>
    public (int Width, int Height) SizeAt(float density) =>
        ((int)MathF.Round(Width * density), (int)MathF.Round(Height * density));

    /// <param name="density">How many pixels make one unit of the sketch.</param>
    public Picture Draw(string name, float density = 1f)
    {
        var (width, height) = SizeAt(density);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale((float)width / Width, (float)height / Height);
            if (Corner > 0f) CutCorners(canvas);
            canvas.Translate(Origin);
            foreach (var layer in Layers) layer.Draw(canvas);
            foreach (var line in Letters) line.Draw(canvas);
            if (Veil != null)
                canvas.DrawColor(ColorSet.Plain.Find(Tint.Parse(Veil)).WithAlpha(128), SKBlendMode.SrcATop);
        }
        return new Picture(name, width, height, bitmap.Bytes, Slice, Pivot) { Density = density };
    }

    void CutCorners(SKCanvas canvas)
    {
        using var shown = new SKRoundRect(SKRect.Create(Width, Height), Corner, Corner);
        canvas.ClipRoundRect(shown, antialias: true);
    }
}
