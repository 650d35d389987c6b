using System.Globalization;

namespace kvo.content.sound;

/// <summary>
/// Reads the texts of the sound folder line by line. "#" at the start of a line or after a blank begins a remark.
/// Faults are collected with file and line, so that all of them can be mended at once.
/// </summary>
sealed class SheetReader(string folder, List<string> faults)
{
    public void Read(string file, Action<Words> take)
    {
        int number = 0;
        foreach (var line in File.ReadLines(Path.Combine(folder, file)))
        {
            number++;
            int remark = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
            var text = (remark < 0 ? line : line[..remark]).Trim();
            if (text.Length == 0) continue;

            try { take(new Words(text)); }
            catch (FormatException error) { faults.Add($"{file}:{number}: {error.Message}"); }
        }
    }
}

/// <summary>One line, taken word by word.</summary>
sealed class Words(string line)
{
    readonly string[] m_words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    int m_at;

    public string Line => line;
    public bool IsAtEnd => m_at == m_words.Length;
    public bool IsAtNumber => !IsAtEnd && double.TryParse(m_words[m_at], CultureInfo.InvariantCulture, out _);

    public string Next(string expected) =>
        IsAtEnd ? throw new FormatException($"the line ends; expected {expected}") : m_words[m_at++];

    public double Number(string expected)
    {
        var word = Next(expected);
        return double.TryParse(word, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number)
            ? number
            : throw new FormatException($"{expected} is \"{word}\"; expected a number");
    }

    public int Whole(string expected) =>
        Number(expected) is var number && number == (int)number ? (int)number : throw new FormatException($"{expected} is {number}; expected a whole number");

    public static FormatException Unknown(string word, string expected) => new($"\"{word}\" is unknown; expected {expected}");
}
