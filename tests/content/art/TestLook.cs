using kvo.content.art;

namespace kvo.tests.content.art;

/// <summary>The game's own outlines, read once.</summary>
static class TestLook
{
    public static string Folder { get; } = FindFolder();
    public static ArtLibrary Art { get; } = ArtLibrary.Read(Folder);

    static string FindFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder != null && !File.Exists(Path.Combine(folder.FullName, "Kvo.slnx"))) folder = folder.Parent;
        return Path.Combine(folder!.FullName, "src", "content", "look");
    }
}
