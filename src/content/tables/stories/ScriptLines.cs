namespace kvo.content.tables.stories;

/// <summary>The lines of scripts, without comments and empty ones.</summary>
static class ScriptLines
{
    /// <summary>Reads each line of a script. Those that can't be read are reported.</summary>
    public static void Read(string path, ContentErrors errors, Action<ContentPlace, string> read)
    {
        string file = $"stories/{Path.GetFileName(path)}";
        int number = 0;
        foreach (string line in File.ReadLines(path))
        {
            var place = new ContentPlace(file, ++number);
            string text = WithoutRemark(line);
            if (text.Length > 0) errors.Try(place, () => read(place, text));
        }
    }

    /// <summary>A comment begins with "#" at the start of a line, or with "# " after two spaces.</summary>
    static string WithoutRemark(string line) =>
        line.StartsWith('#') ? "" : line.Split("  # ", 2)[0].TrimEnd();
}
