using System.Security.Cryptography;
using System.Text;
using kvo.client;
using kvo.database;
using kvo.engine.scene;

namespace kvo.content.builder;

/// <summary>
/// Finds out quickly whether anything has changed since a build, from the names, times and sizes of all sources and of
/// the code that builds and checks. If only times have changed, the cache has everything already.
/// </summary>
static class SourceDigest
{
    public static string Of(string folder)
    {
        var text = new StringBuilder();
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)
            .OrderBy(file => file.FullName, StringComparer.Ordinal))
            text.AppendLine(
                $"{Path.GetRelativePath(folder, file.FullName)} {file.LastWriteTimeUtc.Ticks} {file.Length}");
        foreach (var code in new[] { typeof(SourceDigest), typeof(AssetPath), typeof(Component), typeof(cMessageData) })
            text.AppendLine(code.Module.ModuleVersionId.ToString());
        text.AppendLine(ClientSettings.BundleKey);
        return Hash(text.ToString());
    }

    /// <summary>Makes a hash of 32 hexadecimal digits.</summary>
    public static string Hash(string text) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 16));
}
