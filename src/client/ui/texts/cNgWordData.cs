using System.Text;

namespace kvo.client.ui;

/// <summary>
/// Checks texts that other players can read for forbidden words and emoji. The words are in
/// <c>forbidden-words.txt</c>, one in each line, with every way to write them. A text is refused if it contains one of
/// them anywhere, so the list must not have words that are part of harmless ones: with ばか, nobody could write ばかり.
/// </summary>
public static class cNgWordData
{
    static readonly (int First, int Last)[] EmojiRanges =
    [
        (0x2700, 0x27BF), // dingbats
        (0x1F650, 0x1F67F),
        (0x1F600, 0x1F64F), // faces
        (0x2600, 0x26FF), // symbols
        (0x1F300, 0x1F5FF),
        (0x1F900, 0x1F9FF),
        (0x1FA70, 0x1FAFF),
        (0x1F680, 0x1F6FF), // traffic and maps
        (0x1F1E6, 0x1F1FF), // halves of flags
    ];

    /// <summary>Invisible characters, which could hide a forbidden word.</summary>
    static readonly char[] Invisible = ['\u00AD', '\u200B', '\u200C', '\u200D', '\u2060', '\uFEFF'];

    static readonly string[] NgWords = ReadWords();

    public static bool IsEnableWord(string word)
    {
        var shown = string.Concat(word.Split(Invisible));
        return !Array.Exists(NgWords, listed => shown.Contains(listed, StringComparison.Ordinal))
            && !IsIncludeEmoji(word);
    }

    public static bool IsIncludeEmoji(string word)
    {
        foreach (var rune in word.EnumerateRunes())
            if (Array.Exists(EmojiRanges, range => rune.Value >= range.First && rune.Value <= range.Last)) return true;
        return false;
    }

    static string[] ReadWords()
    {
        using var stream = typeof(cNgWordData).Assembly.GetManifestResourceStream("forbidden-words.txt")!;
        return new StreamReader(stream, Encoding.UTF8).ReadToEnd()
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }
}
