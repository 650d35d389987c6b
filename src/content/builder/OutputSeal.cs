using System.Globalization;
using System.IO.Hashing;

namespace kvo.content.builder;

/// <summary>
/// A file beside the built content that tells from which sources it was made, and how it looked then. What is missing
/// or cut short shows in a moment; a wrong byte in a bundle shows when somebody loads it.
/// </summary>
sealed class OutputSeal(string folder, string digest)
{
    readonly string m_file = Path.Combine(folder, "built.txt");

    /// <summary>Whether everything is there, and from these sources.</summary>
    public bool IsWhole => File.Exists(m_file) && File.ReadAllText(m_file) == Text();

    /// <summary>Whether it was made from these sources, but has changed since.</summary>
    public bool IsBroken => File.Exists(m_file) && File.ReadAllText(m_file) is var text && text != Text()
        && text.StartsWith(digest, StringComparison.Ordinal);

    /// <summary>Notes that something is damaged, until the next <see cref="Set"/>: a build may be cut off.</summary>
    public void Break() => File.WriteAllText(m_file, digest);

    public void Remove() => File.Delete(m_file);

    public void Set() => File.WriteAllText(m_file, Text());

    string Text()
    {
        long size = 0;
        int files = 0;
        foreach (var file in new DirectoryInfo(Path.Combine(folder, ContentBuild.HostFolder)) is { Exists: true } host
            ? host.EnumerateFiles("*", SearchOption.AllDirectories) : [])
        {
            size += file.Length;
            files++;
        }
        return string.Create(CultureInfo.InvariantCulture,
            $"{digest} {Sum(ContentBuild.BuiltInFile):x8} {Sum(ContentBuild.ServerFile):x8} {files} {size}");
    }

    uint Sum(string name) =>
        Path.Combine(folder, name) is var path && File.Exists(path) ? Crc32.HashToUInt32(File.ReadAllBytes(path)) : 0;
}
