namespace kvo.engine.system;

/// <summary>
/// Writes files so that a reader finds the old content or the new one, never half of it, whenever the program is ended.
/// </summary>
public static class AtomicFile
{
    const string Beside = ".new";

    /// <summary>
    /// Writes a file, and its missing folders. A failure leaves the old file as it was. Where several processes may
    /// write the same file, each names an ending of its own for what it writes beside it.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content, string beside = Beside)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var stream = new FileStream(path + beside, FileMode.Create, FileAccess.Write, FileShare.None,
            bufferSize: 0))
        {
            stream.Write(content);
            // The content has to be on the disk before the name changes, or a power cut leaves an empty file under the
            // right name.
            stream.Flush(flushToDisk: true);
        }
        File.Move(path + beside, path, overwrite: true);
    }
}
