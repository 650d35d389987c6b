using System.Security.Cryptography;
using System.Text;
using kvo.engine.system;
using kvo.engine.web;

namespace kvo.engine.bundles;

/// <summary>
/// Downloaded files, kept between runs. A file is recognised by the path of its address, because host and port change,
/// and by the hash of its version (32 hexadecimal digits). Files without version (empty, or only zeros) are never kept.
/// </summary>
public sealed class DownloadCache(string folder)
{
    /// <summary>The longest time without any data from a host, so that the player doesn't wait forever.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);

    /// <summary>Takes a file from the cache, or else downloads it. The reply arrives on the game thread.</summary>
    public async Task<WebReply> Fetch(string address, string hash)
    {
        bool hasVersion = hash.AsSpan().ContainsAnyExcept('0');
        if (hasVersion && await Background.Run(() => Find(address, hash)) is { } kept)
            return new WebReply { Status = 200, Body = kept };

        var reply = await new WebRequest("GET", address) { SilenceLimit = LongestSilence }.Send();
        // The file is written on another thread, because nobody has to wait for the disk.
        if (hasVersion && reply.IsSuccess)
            _ = Background.Run(
                () => Try(() => AtomicFile.Write(PathOf(address, hash), reply.Body), "keeping a download"));
        return reply;
    }

    /// <summary>Forgets a file whose content turned out to be damaged.</summary>
    public void Drop(string address, string hash) =>
        Try(() => File.Delete(PathOf(address, hash)), "dropping a kept download");

    /// <summary>Deletes everything but these files, so that updates don't leave old versions behind.</summary>
    public void KeepOnly(IReadOnlyCollection<(string Address, string Hash)> files) => _ = Background.Run(() => Try(() =>
    {
        if (!Directory.Exists(folder)) return;

        var wanted = files.Select(file => PathOf(file.Address, file.Hash)).ToHashSet();
        foreach (string path in Directory.GetFiles(folder))
        {
            // A file that is being written has a further extension, and has to be kept too.
            if (!wanted.Contains(Path.ChangeExtension(path, null))) File.Delete(path);
        }
    }, "deleting old downloads"));

    public void Clear() => Try(() =>
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }, "clearing the kept downloads");

    byte[]? Find(string address, string hash)
    {
        string path = PathOf(address, hash);
        byte[]? content = null;
        if (File.Exists(path)) Try(() => content = File.ReadAllBytes(path), "reading a kept download");
        return content;
    }

    /// <summary>Paths consist of checksums, so that no text from outside becomes part of a path.</summary>
    string PathOf(string address, string hash)
    {
        string file = Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri.AbsolutePath : address;
        return Path.Combine(folder,
            Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes($"{file} {hash.ToLowerInvariant()}"))));
    }

    static bool Try(Action action, string what)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, what);
            return false;
        }
    }
}
