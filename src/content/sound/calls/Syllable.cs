namespace kvo.content.sound.calls;

/// <summary>
/// One syllable of a call: its text, the length of its vowel, and its change of pitch in half tones.
/// </summary>
readonly record struct Syllable(string Text, double Seconds, double From, double To)
{
    public static Syllable Parse(Words words)
    {
        var text = words.Next("a syllable");
        double seconds = words.Number("its length");
        var pitch = words.Next("its pitch").Split('>');
        if (pitch.Length != 2 || !double.TryParse(pitch[0], out double from)
            || !double.TryParse(pitch[1], out double to))
            throw new FormatException($"the pitch of {text} is \"{string.Join('>', pitch)}\"; expected one like 3>5");
        return new Syllable(text, seconds, from, to);
    }
}
