using System.Security.Cryptography;
using System.Text;

namespace kvo.content.art.pictures;

/// <summary>
/// A picture that can be drawn on any thread. As long as its key stays the same, so does the picture:
/// keep what was drawn and draw again only for another key.
/// </summary>
/// <param name="density">How many pixels make one unit.</param>
public sealed class PictureJob(string name, Sketch sketch, float density)
{
    /// <summary>The density of what stands still: sharp on a screen of 1920 x 1080.</summary>
    public const float Sharp = 1.5f;

    public string Name => name;
    public string Key { get; } = Hash($"{DrawingCode.Key}\n{density}\n{sketch.Key}");

    public Picture Draw() => sketch.Draw(name, density);

    /// <summary>The same picture with other pixels.</summary>
    public PictureJob At(float other) => new(name, sketch, other);

    static string Hash(string text) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 16));
}
