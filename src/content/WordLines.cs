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

    /// <summary>Reads each line. Those that can't be read are reported, and the others are still read.</summary>
    /// <param name="read">Throws a <see cref="FormatException"/> that says what is wrong. If it only stumbles over a
    /// missing or an unknown word, that is reported as well.</param>
    public static void Read(string file, string text, ContentErrors errors, Action<int, string, string[]> read)
    {
        foreach (var (number, line, words) in Of(text))
        {
            try { read(number, line, words); }
            catch (FormatException fault) { errors.Add(file, number, fault.Message); }
            catch (Exception fault) when (fault is IndexOutOfRangeException or ArgumentException or KeyNotFoundException
                or InvalidOperationException)
            {
                errors.Add(file, number, $"\"{line.Trim()}\" isn't complete, or names something unknown");
            }
        }
    }
}
