using kvo.content.builder;

namespace kvo.app.workshop;

/// <summary>The folder with the sources of this program, from which pictures of single screens are made.</summary>
static class SourceFolder
{
    public static string Content { get; } = BuildFolders.UsualContent;

    public static string Root => Path.GetFullPath(Path.Combine(Content, "../.."));
    public static string BuiltContent => Path.Combine(Root, "artifacts/content");
    public static string Look => Path.Combine(Content, "look");
    public static string Sound => Path.Combine(Content, "sound");

    /// <summary>The folders with templates, under their asset paths.</summary>
    public static string[] Templates => [Path.Combine(Content, "templates"), Path.Combine(Root, "src/app/gallery")];

    /// <summary>The file for a picture from a test.</summary>
    public static string Picture(string name) => Path.Combine(Root, "artifacts/pictures", name + ".png");
}
