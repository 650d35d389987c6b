namespace kvo.app.workshop;

/// <summary>The folder that this program was built from; pictures of single screens are made of its files.</summary>
static class SourceFolder
{
    public static string Root { get; } = Find();

    public static string Content => Path.Combine(Root, "src/content");
    public static string BuiltContent => Path.Combine(Root, "artifacts/content");
    public static string Look => Path.Combine(Content, "look");
    public static string Sound => Path.Combine(Content, "sound");

    /// <summary>The folders in which templates lie, under their asset paths.</summary>
    public static string[] Templates => [Path.Combine(Content, "templates"), Path.Combine(Root, "src/app/gallery")];

    /// <summary>The file in which tests keep what their journeys have seen.</summary>
    public static string Picture(string name) => Path.Combine(Root, "artifacts/pictures", name + ".png");

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Kvo.slnx"))) return folder.FullName;
        throw new DirectoryNotFoundException(
            $"{AppContext.BaseDirectory} doesn't lie in the source folder, so no single screen can be shown.");
    }
}
