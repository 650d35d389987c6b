namespace kvo.content.art.assets;

/// <summary>
/// Reads "pictures.txt" and "figures.txt". Their format is described in the comments of the first one.
/// </summary>
sealed class AssetFile
{
    readonly Dictionary<string, Dictionary<string, string>> m_words = [];
    readonly List<AssetLine> m_lines = [];

    AssetFile(string name, string text, ContentErrors errors)
    {
        WordLines.Read(name, text, errors, (place, line, words) =>
        {
            if (words is ["words", _, .. var pairs] && pairs.All(pair => pair.Contains('=')))
                m_words[words[1]] = pairs.Select(pair => pair.Split('='))
                    .ToDictionary(pair => pair[0], pair => pair[1]);
            else if (words is [var path, "=", var drawing, ..]) m_lines.Add(Read(place, path, drawing, words[3..]));
            else throw new FormatException($"\"{line.Trim()}\" names no picture; expected PATH = DRAWING");
        });
    }

    public IReadOnlyList<AssetLine> Lines => m_lines;

    public static AssetFile Read(string folder, string name, ContentErrors errors) =>
        new(name, File.ReadAllText(Path.Combine(folder, name)), errors);

    public string? Translate(string words, string cell) => m_words.GetValueOrDefault(words)?.GetValueOrDefault(cell);

    static AssetLine Read(ContentPlace place, string path, string drawing, string[] rest)
    {
        var join = After(rest, "join");
        return new AssetLine(place, path, drawing, After(rest, "title").FirstOrDefault(), After(rest, "<"),
            After(rest, "for"),
            join.Count == 0 ? null
                : new AssetJoin(join[0], [.. join.Skip(1).Select(pair => (pair.Split('=')[0], pair.Split('=')[1]))]));
    }

    /// <summary>
    /// Lists the words after a keyword, up to the next keyword. A column may have the same name as the keyword before
    /// it.
    /// </summary>
    static List<string> After(string[] words, string keyword)
    {
        int start = Array.IndexOf(words, keyword);
        if (start < 0) return [];
        return keyword == "title"
            ? [words[start + 1]] : [.. words.Skip(start + 1).TakeWhile(word => word is not ("<" or "for" or "join"))];
    }
}
