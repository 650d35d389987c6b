using System.Security.Cryptography;
using System.Text;

namespace kvo.content.art.pictures;

/// <summary>
/// A picture that can be drawn on any thread. As long as its key stays the same, so does the picture:
/// keep what was drawn and draw again only for another key.
/// </summary>
public sealed class PictureJob(string name, Sketch sketch)
{
    public string Name => name;
    public string Key { get; } = Hash($"{DrawingCode.Key}\n{sketch.Key}");

    public Picture Draw() => sketch.Draw(name);

    static string Hash(string text) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 16));
}
