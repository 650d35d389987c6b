namespace kvo.content;

/// <summary>The lines of a text file that say something, with their words. Lines after "#" are comments.</summary>
static class WordLines
{
    /// <returns>The number of each line counts from 1, as in error messages.</returns>
    public static IEnumerable<(int Number, string Line, string[] Words)> Of(string text)
    {
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length > 0 && words[0][0] != '#') yield return (number, line, words);
        }
    }
}
