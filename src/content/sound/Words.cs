/*
 * Splits a line at spaces and hands out the words through a position that only moves forward.
 * Number and Whole build on Next, and a missing or unfit word ends in a FormatException that says
 * what was expected.
 */
namespace kvo.content.sound;

/// <summary>Reads a line word by word.</summary>
sealed class Words(string line)
{
    const double Largest = 20_000;

    readonly string[] m_words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    int m_at;

    public string Line => line;
    public bool IsAtEnd => m_at == m_words.Length;
    public bool IsAtNumber => !IsAtEnd && double.TryParse(m_words[m_at], out _);

    public string Next(string expected) =>
        IsAtEnd ? throw new FormatException($"the line ends; expected {expected}") : m_words[m_at++];

    /// <summary>Reads a number. One that is far away from all others is a slip of the pen.</summary>
    public double Number(string expected, double least = -Largest, double largest = Largest)
    {
        var word = Next(expected);
        // A NaN fails both comparisons and is refused too.
        return double.TryParse(word, out double number) && number >= least && number <= largest
            ? number
            : throw new FormatException($"{expected} is \"{word}\"; expected a number from {least} to {largest}");
    }

    public double Seconds(string expected) => Number(expected, least: 0, largest: 60);

    /// <summary>
    /// Its own default limit replaces that of Number, so 50000 passes. The cast drops the fraction:
    /// 3.5 becomes 3, differs and is refused.
    /// </summary>
    public int Whole(string expected, int least = 0, int largest = int.MaxValue) =>
        Number(expected, least, largest) is var number && number == (int)number
            ? (int)number : throw new FormatException($"{expected} is {number}; expected a whole number");

    public static FormatException Unknown(string word, string expected) =>
        new($"\"{word}\" is unknown; expected {expected}");
}
