namespace kvo.content.builder;

/// <summary>
/// Lets only one build at a time write into a folder. Others wait, and find the finished content then.
/// </summary>
sealed class FolderLock : IDisposable
{
    // The systems' error codes for a file that another process is using. Other errors, such as missing rights,
    // wouldn't disappear by waiting.
    const int Windows = unchecked((int)0x80070020), Linux = 11, Mac = 35;

    readonly FileStream m_file;

    FolderLock(FileStream file) => m_file = file;

    public static FolderLock Enter(string folder)
    {
        while (true)
        {
            try
            {
                return new FolderLock(new FileStream(Path.Combine(folder, ".lock"), FileMode.OpenOrCreate,
                    FileAccess.ReadWrite, FileShare.None));
            }
            catch (IOException failure) when (failure.HResult is Windows or Linux or Mac) { Thread.Sleep(100); }
        }
    }

    public void Dispose() => m_file.Dispose();
}
