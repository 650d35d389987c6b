/*
 * Parses one line into a name, a number, a loudness and, after a bar, syllables up to the end.
 */
namespace kvo.content.sound.calls;

/// <summary>A call without words. Each speaker has an own version of it.</summary>
sealed record Call(ContentPlace Place, string Name, int Number, double Loudness, List<Syllable> Syllables, string Text)
{
    public static Call Parse(ContentPlace place, Words words)
    {
        var call = new Call(place, words.Next("a name"), words.Whole("the number behind the name"),
            words.Number("how loud"), [], words.Line);
        if (words.Next("|") is var bar and not "|") throw Words.Unknown(bar, "|");
        while (!words.IsAtEnd)
        {
            var syllable = Syllable.Parse(words);
            // Texts such as "G1" stand for a speaker's own syllables, which Speaker.Parse checks
            // and Say fills in, so only others are checked here.
            if (syllable.Text is not [>= 'A' and <= 'Z', '1' or '2']) Speech.Check(syllable.Text);
            call.Syllables.Add(syllable);
        }
        return call;
    }
}
