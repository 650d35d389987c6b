using System.IO.Hashing;

namespace kvo.content.builder;

/// <summary>
/// A file beside the built content that describes its sources and all its files. Missing or incomplete files are
/// noticed at once; a wrong byte in a bundle is noticed when the bundle is loaded.
/// </summary>
sealed class OutputSeal(string folder, string digest)
{
    readonly string m_file = Path.Combine(folder, "built.txt");

    /// <summary>Whether all files exist and belong to the present sources.</summary>
    public bool IsWhole => File.Exists(m_file) && File.ReadAllText(m_file) == Text();

    /// <summary>Whether the content belongs to the present sources but has changed since it was built.</summary>
    public bool IsBroken => File.Exists(m_file) && File.ReadAllText(m_file) is var text && text != Text()
        && text.StartsWith(digest, StringComparison.Ordinal);

    /// <summary>
    /// Remembers that something is damaged, until the next <see cref="Set"/>, because a build may be interrupted.
    /// </summary>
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
        return $"{digest} {Sum(ContentBuild.BuiltInFile):x8} {Sum(ContentBuild.ServerFile):x8} {files} {size}";
    }

    uint Sum(string name) =>
        Path.Combine(folder, name) is var path && File.Exists(path) ? Crc32.HashToUInt32(File.ReadAllBytes(path)) : 0;
}
