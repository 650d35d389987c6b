namespace kvo.content.tables.stories;

/// <summary>The lines of a script, without comments and empty ones.</summary>
static class ScriptLines
{
    public static IEnumerable<(int Number, string Text)> Read(string path) => File.ReadLines(path)
        .Select((line, index) => (Number: index + 1, Text: WithoutRemark(line)))
        .Where(line => line.Text.Length > 0);

    /// <summary>A comment begins with "#" at the start of a line, or with "# " after two spaces.</summary>
    static string WithoutRemark(string line) =>
        line.StartsWith('#') ? "" : line.Split("  # ", 2)[0].TrimEnd();
}
