using System.Reflection;
using System.Security.Cryptography;
using SkiaSharp;

namespace kvo.content.art.pictures;

/// <summary>
/// A checksum of the code that draws, from its own sources (the project embeds them). When that code changes, all
/// pictures are drawn again.
/// </summary>
static class DrawingCode
{
    public static string Key { get; } = MakeKey();

    static string MakeKey()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(SKCanvas).Module.ModuleVersionId.ToByteArray());
        var assembly = Assembly.GetExecutingAssembly();
        foreach (var name in assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith("drawing/", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var source = assembly.GetManifestResourceStream(name)!;
            hash.AppendData(SHA256.HashData(source));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
