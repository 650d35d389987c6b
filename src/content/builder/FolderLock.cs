namespace kvo.content.builder;

/// <summary>Only one build at a time writes into a folder; the others wait, and then find it done.</summary>
sealed class FolderLock : IDisposable
{
    // What systems call a file that another process holds. Any other trouble, such as a folder that can't be written,
    // wouldn't pass by waiting.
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
