namespace kvo.content.sound.calls;

/// <summary>
/// One syllable of a call: its text, the length of its vowel, and its change of pitch in half tones.
/// </summary>
readonly record struct Syllable(string Text, double Seconds, double From, double To)
{
    public static Syllable Parse(Words words)
    {
        var text = words.Next("a syllable");
        double seconds = words.Seconds("its length");
        return words.Next("its pitch").Split('>') is [var from, var to]
            ? new Syllable(text, seconds, HalfTones(from), HalfTones(to))
            : throw new FormatException($"the pitch of {text} goes nowhere; expected one like 3>5");
    }

    static double HalfTones(string text) => new Words(text).Number("its pitch", least: -48, largest: 48);
}
