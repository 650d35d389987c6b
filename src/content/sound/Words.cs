namespace kvo.content.sound;

/// <summary>Reads a line word by word.</summary>
sealed class Words(string line)
{
    readonly string[] m_words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    int m_at;

    public string Line => line;
    public bool IsAtEnd => m_at == m_words.Length;
    public bool IsAtNumber => !IsAtEnd && double.TryParse(m_words[m_at], out _);

    public string Next(string expected) =>
        IsAtEnd ? throw new FormatException($"the line ends; expected {expected}") : m_words[m_at++];

    public double Number(string expected)
    {
        var word = Next(expected);
        return double.TryParse(word, out double number) && double.IsFinite(number)
            ? number
            : throw new FormatException($"{expected} is \"{word}\"; expected a number");
    }

    public int Whole(string expected) =>
        Number(expected) is var number && number == (int)number
            ? (int)number : throw new FormatException($"{expected} is {number}; expected a whole number");

    public static FormatException Unknown(string word, string expected) =>
        new($"\"{word}\" is unknown; expected {expected}");
}
