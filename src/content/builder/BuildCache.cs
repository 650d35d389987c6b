using System.Globalization;
using System.IO.Hashing;
using System.Runtime.InteropServices;
using kvo.engine.system;

namespace kvo.content.builder;

/// <summary>
/// Finished files by the keys of their content, for all source folders of a user. A file is called after its key and
/// its checksum. Outputs are links to it, so that hundreds of megabytes of music lie on the disk once.
/// </summary>
sealed partial class BuildCache
{
    static readonly TimeSpan Keep = TimeSpan.FromDays(14);

    // The ending of unfinished files. Several clones of the project may build at once, and the same picture in both.
    static readonly string Beside = $".{Environment.ProcessId}.new";

    readonly string m_folder;
    readonly Dictionary<string, string> m_files = [];

    public BuildCache(string folder)
    {
        m_folder = folder;
        Directory.CreateDirectory(folder);
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.Name.Split('.') is [var key, { Length: 8 }]) m_files[key] = file.FullName;
    }

    public bool Has(string key) => m_files.ContainsKey(key);

    public void Add(string key, byte[] content)
    {
        string path = Path.Combine(m_folder, $"{key}.{Crc32.HashToUInt32(content):x8}");
        AtomicFile.Write(path, content, Beside);
        lock (m_files) m_files[key] = path;
    }

    /// <summary>Whether a file that is there still is what it was when it was made.</summary>
    public bool IsSound(string key) => Crc32.HashToUInt32(File.ReadAllBytes(m_files[key])) == CrcOf(m_files[key]);

    /// <summary>Gives a file that is there and whole, or makes it. Several threads may ask.</summary>
    public byte[] Take(string key, Func<byte[]> make)
    {
        string? known;
        lock (m_files) known = m_files.GetValueOrDefault(key);
        if (known != null && File.ReadAllBytes(known) is var kept && Crc32.HashToUInt32(kept) == CrcOf(known))
        {
            File.SetLastWriteTimeUtc(known, DateTime.UtcNow);
            return kept;
        }
        byte[] made = make();
        Add(key, made);
        return made;
    }

    /// <summary>Tells the checksum and size of a file that is there.</summary>
    public (uint Crc, long Size) Describe(string key) =>
        (CrcOf(m_files[key]), new FileInfo(m_files[key]).Length);

    /// <summary>Puts a file of the cache where somebody wants it.</summary>
    public void Link(string key, string path)
    {
        File.SetLastWriteTimeUtc(m_files[key], DateTime.UtcNow);
        if (File.Exists(path)) return;

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // On another disk a copy takes the place of the link.
        if (!TryLink(m_files[key], path)) File.Copy(m_files[key], path);
    }

    /// <summary>Puts a file of the cache somewhere, whatever lies there.</summary>
    public void Replace(string key, string path)
    {
        if (File.Exists(path)) File.Delete(path);
        Link(key, path);
    }

    /// <summary>Forgets what no build has used for a while.</summary>
    public void CleanUp()
    {
        foreach (var file in new DirectoryInfo(m_folder).EnumerateFiles())
            if (DateTime.UtcNow - file.LastWriteTimeUtc > Keep) file.Delete();
    }

    static uint CrcOf(string path) =>
        uint.Parse(Path.GetExtension(path.AsSpan())[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture);

    static bool TryLink(string from, string to) =>
        OperatingSystem.IsWindows() ? LinkWindowsFile(to, from, 0) : LinkFile(from, to) == 0;

    [LibraryImport("kernel32", EntryPoint = "CreateHardLinkW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool LinkWindowsFile(string to, string from, nint security);

    [LibraryImport("libc", EntryPoint = "link", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int LinkFile(string from, string to);
}
