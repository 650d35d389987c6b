using System.Numerics;
using kvo.engine.drawing;
using SkiaSharp;

namespace kvo.content.art.pictures;

/// <summary>
/// A finished picture: premultiplied RGBA from the upper left corner. <paramref name="Pivot"/> is 0, 0 for the lower
/// left corner and 1, 1 for the upper right one; it may lie outside.
/// </summary>
public sealed record Picture(string Name, int Width, int Height, byte[] Pixels, Slice Slice, Vector2 Pivot)
{
    /// <summary>How many pixels make one unit.</summary>
    public float Density { get; init; } = 1f;

    /// <summary>The sprite for the engine, with its own texture.</summary>
    public Sprite ToSprite() =>
        new(Name, new Texture(Name, Width, Height, Pixels) { Density = Density }, 0, 0, Width, Height)
        {
            Slice = Slice,
            Pivot = Pivot,
        };

    /// <summary>The picture in the form in which it can be drawn on others.</summary>
    public SKImage ToImage() =>
        SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), Pixels);

    /// <summary>The picture as the content of a file.</summary>
    public byte[] Encode(SKEncodedImageFormat format, int quality = 100)
    {
        using var image = ToImage();
        using var file = image.Encode(format, quality);
        return file.ToArray();
    }
}
