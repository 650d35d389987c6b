namespace kvo.engine.templates;

/// <summary>A line of a template text, with the lines below it that are indented more.</summary>
sealed class TemplateLine(int number, int depth, string text)
{
    public int Number => number;
    public int Depth => depth;
    public string Text => text;
    public List<TemplateLine> Below { get; } = [];

    /// <summary>Two spaces are one step of indentation. Empty lines and comments are ignored.</summary>
    public static List<TemplateLine> Read(string text, Action<int, string> report)
    {
        var tops = new List<TemplateLine>();
        var path = new Stack<TemplateLine>();
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = WithoutRemark(raw).TrimEnd();
            var content = line.TrimStart(' ');
            if (content.Length == 0) continue;

            int blanks = line.Length - content.Length;
            if (blanks % 2 != 0 || content[0] == '\t')
                report(number, "stands between two steps; expected two blanks for each");

            var read = new TemplateLine(number, blanks / 2, content);
            while (path.Count > 0 && path.Peek().Depth >= read.Depth) path.Pop();
            if (path.Count == 0) tops.Add(read);
            else
            {
                if (read.Depth > path.Peek().Depth + 1) report(number, "stands too deep for the line above it");
                path.Peek().Below.Add(read);
            }
            path.Push(read);
        }
        return tops;
    }

    /// <summary>
    /// A comment begins with "# " at the start of a line or after two spaces, but not within a text.
    /// </summary>
    static string WithoutRemark(string line)
    {
        if (line.TrimStart(' ').StartsWith("# ", StringComparison.Ordinal)) return "";

        int place = line.IndexOf("  # ", StringComparison.Ordinal);
        return place >= 0 && line.AsSpan(0, place).Count('"') % 2 == 0 ? line[..place] : line;
    }
}
