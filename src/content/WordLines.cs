namespace kvo.content;

/// <summary>The lines of a text file that say something, with their words. Lines after "#" are comments.</summary>
static class WordLines
{
    /// <summary>Reads each line. Those that can't be read are reported, and the others are still read.</summary>
    public static void Read(string file, string text, ContentErrors errors, Action<ContentPlace, string, string[]> read)
    {
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            var place = new ContentPlace(file, ++number);
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length > 0 && words[0][0] != '#') errors.Try(place, () => read(place, line, words));
        }
    }
}
