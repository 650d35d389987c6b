using kvo.content.builder;

namespace kvo.tests.content.tables;

/// <summary>The game's own tables, and copies of them with faults in.</summary>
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

    /// <summary>Replaces the first place where a text stands.</summary>
    /// <returns>"file:line", as faults name it.</returns>
    public string Spoil(string file, string text, string fault)
    {
        string path = Path.Combine(Folder, file);
        string content = File.ReadAllText(path);
        int place = content.IndexOf(text, StringComparison.Ordinal);
        Assert.True(place >= 0, $"{file} doesn't hold \"{text}\" any more");
        File.WriteAllText(path, content[..place] + fault + content[(place + text.Length)..]);
        return $"{(file.StartsWith("game/", StringComparison.Ordinal) ? file[5..] : file)}:{content[..place].Count(letter => letter == '\n') + 1}";
    }

    /// <summary>Below the first line, which names the columns or says what the file is.</summary>
    public void AddLine(string file, string line)
    {
        string path = Path.Combine(Folder, file);
        string content = File.ReadAllText(path);
        File.WriteAllText(path, content.Insert(content.IndexOf('\n') + 1, line + "\n"));
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
