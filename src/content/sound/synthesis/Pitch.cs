using System.Globalization;

namespace kvo.content.sound.synthesis;

/// <summary>Pitches are numbers of half tones: A4 is 440 Hz and number 69.</summary>
static class Pitch
{
    static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7];

    public static double ToHertz(double number) => 440 * Math.Pow(2, (number - 69) / 12);

    /// <summary>Reads the name of a note, such as "F#5" or "Bb3".</summary>
    public static int ToNumber(string text)
    {
        int length = NameLength(text);
        if (length == 0 || !int.TryParse(text.AsSpan(length), NumberStyles.None, null, out int octave) || octave > 9)
            throw new FormatException($"\"{text}\" is no pitch; expected one like F#5");
        return Step(text[..length]) + 12 * (octave + 1);
    }

    /// <summary>Reads a pitch by name or in hertz, as a number with a fraction.</summary>
    public static double Parse(string text) =>
        double.TryParse(text, out double hertz) && hertz is >= 10 and <= 20_000
            ? 69 + 12 * Math.Log2(hertz / 440) : ToNumber(text);

    /// <summary>How many letters at the start of a text are the name of a note: none, one or two.</summary>
    public static int NameLength(string text) =>
        text.Length == 0 || text[0] is < 'A' or > 'G' ? 0 : text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;

    /// <summary>Reads the half tones above C, 0 to 11.</summary>
    public static int Step(string name) =>
        (Steps[name[0] - 'A'] + (name.Length == 1 ? 0 : name[1] == '#' ? 1 : 11)) % 12;
}
