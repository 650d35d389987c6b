namespace kvo.engine.system;

/// <summary>
/// Writes files so that a reader finds the old content or the new one, never half of it, whenever the program is ended.
/// </summary>
public static class AtomicFile
{
    const string Beside = ".new";

    /// <summary>
    /// How often writing is tried again while another program uses the file, and the pause between the tries.
    /// </summary>
    const int Retries = 20, PauseMilliseconds = 10;

    /// <summary>
    /// Writes a file, and its missing folders. A failure leaves the old file as it was. If several processes may write
    /// the same file, each of them needs its own ending <paramref name="beside"/> for the unfinished file.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content, string beside = Beside)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var stream = new FileStream(path + beside, FileMode.Create, FileAccess.Write, FileShare.None,
            bufferSize: 0))
        {
            stream.Write(content);
            // The content has to be on the disk before the name changes. Otherwise a power failure could leave an
            // empty file with the right name.
            stream.Flush(flushToDisk: true);
        }
        Replace(path, path + beside);
    }

    /// <summary>
    /// Replaces a file by another one. Windows refuses that while somebody reads the old one, as virus scanners do for
    /// a moment after each change.
    /// </summary>
    public static void Replace(string path, string next)
    {
        for (int left = OperatingSystem.IsWindows() ? Retries : 0; ; left--)
        {
            try
            {
                File.Move(next, path, overwrite: true);
                return;
            }
            catch (Exception failure) when (left > 0 && failure is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(PauseMilliseconds);
            }
        }
    }
}
