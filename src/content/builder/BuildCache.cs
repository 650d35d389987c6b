using System.Globalization;
using System.IO.Hashing;
using System.Runtime.InteropServices;
using kvo.engine.system;

namespace kvo.content.builder;

/// <summary>
/// Finished files by the keys of their content, shared by all source folders of a user. A file's name consists of its
/// key and its checksum. Outputs are links to it, so that large files such as music are stored only once.
/// </summary>
sealed partial class BuildCache
{
    static readonly TimeSpan Keep = TimeSpan.FromDays(14);

    // The extension of unfinished files. Several copies of the project may be built at once, with the same pictures.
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

    /// <summary>Whether an existing file is undamaged.</summary>
    public bool IsSound(string key) => Crc32.HashToUInt32(File.ReadAllBytes(m_files[key])) == CrcOf(m_files[key]);

    /// <summary>
    /// Returns an undamaged file, and creates it if necessary. It can be called from several threads.
    /// </summary>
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

    /// <summary>Creates a link to a file of the cache.</summary>
    public void Link(string key, string path)
    {
        File.SetLastWriteTimeUtc(m_files[key], DateTime.UtcNow);
        if (File.Exists(path)) return;

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // On another disk links aren't possible, so the file is copied.
        if (!TryLink(m_files[key], path)) File.Copy(m_files[key], path);
    }

    /// <summary>
    /// Creates a link to a file of the cache, replacing any file with the same path. A running game always finds one of
    /// the two.
    /// </summary>
    public void Replace(string key, string path)
    {
        string next = path + ".new";
        // A build that was interrupted may have left one.
        if (File.Exists(next)) File.Delete(next);
        Link(key, next);
        AtomicFile.Replace(path, next);
        // Two links to the same file both stay.
        File.Delete(next);
    }

    /// <summary>Deletes files that no build has used for some time.</summary>
    public void CleanUp()
    {
        foreach (var file in new DirectoryInfo(m_folder).EnumerateFiles())
            if (DateTime.UtcNow - file.LastWriteTimeUtc > Keep) file.Delete();
    }

    static uint CrcOf(string path) => uint.Parse(Path.GetExtension(path.AsSpan())[1..], NumberStyles.HexNumber, null);

    static bool TryLink(string from, string to) =>
        OperatingSystem.IsWindows() ? LinkWindowsFile(to, from, 0) : LinkFile(from, to) == 0;

    [LibraryImport("kernel32", EntryPoint = "CreateHardLinkW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool LinkWindowsFile(string to, string from, nint security);

    [LibraryImport("libc", EntryPoint = "link", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int LinkFile(string from, string to);
}
