using System.Text;

namespace kvo.engine.templates;

/// <summary>Values in a row, separated by commas outside of quotes, braces and brackets.</summary>
static class TextList
{
    public static List<string> Split(string text)
    {
        var entries = new List<string>();
        int depth = 0;
        bool isQuoted = false;
        int start = 0;
        for (int i = 0; i < text.Length; i++)
        {
            char letter = text[i];
            if (letter == '"' && (i == 0 || text[i - 1] != '\\')) isQuoted = !isQuoted;
            if (isQuoted) continue;

            if (letter is '{' or '(') depth++;
            else if (letter is '}' or ')') depth--;
            else if (letter == ',' && depth == 0)
            {
                entries.Add(text[start..i].Trim());
                start = i + 1;
            }
        }
        if (text.AsSpan(start).Trim().Length > 0) entries.Add(text[start..].Trim());
        return entries;
    }

    /// <summary>False for a quote that isn't closed, or behind which the text goes on.</summary>
    public static bool IsWhole(string text)
    {
        if (text is not ['"', ..]) return true;

        int end = 1;
        while (end < text.Length && text[end] != '"') end += text[end] == '\\' ? 2 : 1;
        return end == text.Length - 1;
    }

    /// <summary>
    /// Removes the quotes. They can be left out where a text has neither commas nor spaces at its ends.
    /// </summary>
    public static string Unquote(string text)
    {
        if (text is not ['"', .., '"']) return text;

        var plain = new StringBuilder(text.Length);
        for (int i = 1; i < text.Length - 1; i++)
        {
            if (text[i] != '\\' || i == text.Length - 2) plain.Append(text[i]);
            else
            {
                i++;
                plain.Append(text[i] switch { 'n' => '\n', 't' => '\t', var other => other });
            }
        }
        return plain.ToString();
    }
}
