using System.Numerics;
using kvo.content.art.colours;
using kvo.engine.drawing;
using SkiaSharp;

namespace kvo.content.art.pictures;

/// <summary>A picture before it is drawn: layers on a sheet. Its key changes whenever it would look different.</summary>
/// <param name="Origin">Where on the sheet the layers have their 0, 0, in pixels from the upper left.</param>
public sealed record Sketch(int Width, int Height, SKPoint Origin, IReadOnlyList<Layer> Layers)
{
    public Slice Slice { get; init; }

    /// <summary>What is written over the layers.</summary>
    public IReadOnlyList<Lettering> Letters { get; init; } = [];

    /// <summary>A colour that lies half over what was drawn, or none.</summary>
    public string? Veil { get; init; }

    /// <summary>As large as what the layers show; 0, 0 becomes the pivot.</summary>
    public static Sketch Around(IReadOnlyList<Layer> layers)
    {
        const float softEdge = 1f;
        var bounds = outlines.Outline.Join(layers.Select(layer => layer.Bounds));
        int left = (int)MathF.Floor(bounds.Left - softEdge), top = (int)MathF.Floor(bounds.Top - softEdge);
        int right = (int)MathF.Ceiling(bounds.Right + softEdge), bottom = (int)MathF.Ceiling(bounds.Bottom + softEdge);
        return new Sketch(right - left, bottom - top, new SKPoint(-left, -top), layers);
    }

    public string Key => $"{Width}x{Height} {Origin} {Slice} {Veil}\n{string.Join('\n', Layers.Select(layer => layer.Key))}\n{string.Join('\n', Letters)}";

    /// <summary>0, 0 of the layers as a pivot that counts from the lower left.</summary>
    public Vector2 Pivot => new(Origin.X / Width, 1f - Origin.Y / Height);

    public Picture Draw(string name)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Translate(Origin);
            foreach (var layer in Layers) layer.Draw(canvas);
            foreach (var line in Letters) line.Draw(canvas);
            if (Veil != null) canvas.DrawColor(ColorSet.Plain.Find(Tint.Parse(Veil)).WithAlpha(128), SKBlendMode.SrcATop);
        }
        return new Picture(name, Width, Height, bitmap.Bytes, Slice, Pivot);
    }
}
