using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using kvo.client;
using kvo.database;
using kvo.engine.scene;

namespace kvo.content.builder;

/// <summary>
/// Tells in a moment whether anything changed since a build: names, times and sizes of all sources, and the code that
/// builds and checks. Times alone may change without need; then the cache holds everything.
/// </summary>
static class SourceDigest
{
    public static string Of(string folder)
    {
        var text = new StringBuilder();
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)
            .OrderBy(file => file.FullName, StringComparer.Ordinal))
            text.AppendLine(CultureInfo.InvariantCulture,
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
