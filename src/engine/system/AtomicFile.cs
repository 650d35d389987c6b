namespace kvo.engine.system;

/// <summary>Writes files so that a reader finds the old content or the new one, never half of it, whenever the program is ended.</summary>
public static class AtomicFile
{
    const string Beside = ".new";

    /// <summary>Makes missing folders. A failure leaves the old file as it was.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var stream = new FileStream(path + Beside, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            stream.Write(content);
            // On the disk before the name changes, or a power cut leaves an empty file under the right name.
            stream.Flush(flushToDisk: true);
        }
        File.Move(path + Beside, path, overwrite: true);
    }
}
