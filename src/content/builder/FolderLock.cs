namespace kvo.content.builder;

/// <summary>Only one build at a time writes into a folder; the others wait, and then find it done.</summary>
sealed class FolderLock : IDisposable
{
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
            catch (IOException) { Thread.Sleep(100); }
        }
    }

    public void Dispose() => m_file.Dispose();
}
