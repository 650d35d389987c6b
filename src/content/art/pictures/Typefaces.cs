using System.Collections.Concurrent;
using System.Text;
using kvo.engine.text;
using SkiaSharp;

namespace kvo.content.art.pictures;

/// <summary>
/// The game's fonts for texts on pictures: M PLUS 1, and BIZ UDPGothic for the signs that the first one lacks.
/// </summary>
static class Typefaces
{
    static readonly ConcurrentDictionary<string, SKTypeface> Loaded = new();

    /// <summary>Divides a text into parts that a single font can write.</summary>
    public static IEnumerable<(string Text, SKTypeface Face)> Split(string text, string weight)
    {
        var first = Load($"Mplus1-{weight}.otf");
        using var letters = new SKFont(first);
        int start = 0;
        for (int i = 1; i <= text.Length; i++)
        {
            if (i < text.Length && letters.ContainsGlyph(text[i]) == letters.ContainsGlyph(text[start])) continue;

            yield return (text[start..i], letters.ContainsGlyph(text[start]) ? first : Load("BIZUDPGothic-Bold.ttf"));
            start = i;
        }
    }

    /// <summary>Whether texts on the screen can show a letter.</summary>
    public static bool Have(Rune letter) => ((string[])["Mplus1-Medium.otf", "BIZUDPGothic-Regular.ttf"]).Any(name =>
    {
        using var letters = new SKFont(Load(name));
        return letters.ContainsGlyph(letter.Value);
    });

    static SKTypeface Load(string name) =>
        Loaded.GetOrAdd(name, static name => SKTypeface.FromFile(FontFiles.PathOf(name)));
}
