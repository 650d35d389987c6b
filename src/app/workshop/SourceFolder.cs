namespace kvo.app.workshop;

/// <summary>The folder with the sources of this program, from which pictures of single screens are made.</summary>
static class SourceFolder
{
    public static string Root { get; } = Find();

    public static string Content => Path.Combine(Root, "src/content");
    public static string BuiltContent => Path.Combine(Root, "artifacts/content");
    public static string Look => Path.Combine(Content, "look");
    public static string Sound => Path.Combine(Content, "sound");

    /// <summary>The folders with templates, under their asset paths.</summary>
    public static string[] Templates => [Path.Combine(Content, "templates"), Path.Combine(Root, "src/app/gallery")];

    /// <summary>The file for a picture from a test.</summary>
    public static string Picture(string name) => Path.Combine(Root, "artifacts/pictures", name + ".png");

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Kvo.slnx"))) return folder.FullName;
        throw new DirectoryNotFoundException(
            $"{AppContext.BaseDirectory} doesn't lie in the source folder, so no single screen can be shown.");
    }
}
