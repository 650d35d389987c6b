using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using kvo.engine.drawing;

namespace kvo.content.art.pictures;

/// <summary>
/// A picture that can be drawn on any thread. As long as its key is the same, the picture is too, so it has to be
/// drawn again only for another key.
/// </summary>
public sealed record PictureJob
{
    /// <summary>The density of pictures that don't move. They are sharp on a screen of 1920 x 1080.</summary>
    public const float Sharp = 1.5f;

    const int LargestSide = 8192;

    readonly Sketch m_sketch;

    /// <param name="density">How many pixels make one unit.</param>
    public PictureJob(string name, Sketch sketch, float density)
    {
        m_sketch = sketch;
        Name = name;
        Density = density;
        (Width, Height) = sketch.SizeAt(density);
        if (Width is < 1 or > LargestSide || Height is < 1 or > LargestSide)
            throw new FormatException(
                $"\"{name}\" would have {Width} x {Height} pixels; expected 1 to {LargestSide} on each side");
        foreach (var layer in sketch.Layers) layer.CheckColors();
        Key = Hash($"{DrawingCode.Key}\n{density}\n{sketch.Key}");
    }

    /// <summary>The name isn't part of the key.</summary>
    public string Name { get; init; }

    public int Width { get; }
    public int Height { get; }
    public float Density { get; }
    public Slice Slice => m_sketch.Slice;
    public Vector2 Pivot => m_sketch.Pivot;
    public string Key { get; }

    public Picture Draw() => m_sketch.Draw(Name, Density);

    /// <summary>The same picture with other pixels.</summary>
    public PictureJob At(float other) => new(Name, m_sketch, other);

    static string Hash(string text) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 16));
}
