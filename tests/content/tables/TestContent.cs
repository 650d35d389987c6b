using kvo.content.builder;

namespace kvo.content.tests.tables;

/// <summary>Copies of the game's own tables with errors in them.</summary>
sealed class TestContent : IDisposable
{
    public static string Real { get; } = BuildFolders.UsualContent;

    public string Folder { get; } = Directory.CreateTempSubdirectory("kvo-content-").FullName;

    public TestContent()
    {
        foreach (string path in Directory.EnumerateFiles(Real, "*", SearchOption.AllDirectories)
            .Where(path => Path.GetExtension(path) is ".txt" or ".tsv"))
        {
            string copy = Path.Combine(Folder, Path.GetRelativePath(Real, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy);
        }
    }

    /// <summary>Replaces the first occurrence of a text.</summary>
    /// <returns>"file:line" as in error messages.</returns>
    public string Spoil(string file, string text, string fault)
    {
        string path = Path.Combine(Folder, file);
        string content = File.ReadAllText(path);
        int place = content.IndexOf(text, StringComparison.Ordinal);
        Assert.True(place >= 0, $"{file} doesn't hold \"{text}\" any more");
        File.WriteAllText(path, content[..place] + fault + content[(place + text.Length)..]);
        string name = file.StartsWith("game/", StringComparison.Ordinal) ? file[5..] : file;
        int line = content[..place].Count(letter => letter == '\n') + 1;
        return $"{name}:{line}";
    }

    /// <summary>Adds a line after the first one, which contains the names of the columns or a description.</summary>
    public void AddLine(string file, string line)
    {
        string path = Path.Combine(Folder, file);
        string content = File.ReadAllText(path);
        File.WriteAllText(path, content.Insert(content.IndexOf('\n') + 1, line + "\n"));
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
