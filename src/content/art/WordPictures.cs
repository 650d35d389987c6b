using System.Globalization;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>
/// Words that move or fade as one picture: "word.34.勝利！" is white, 34 pixels high, spaced, with an outline of ink.
/// </summary>
static class WordPictures
{
    /// <summary>Finds the sketch of a picture of this family, or none if the name means something else.</summary>
    public static Sketch? Find(string name)
    {
        if (name.Split('.', 3) is not ["word", var size, var text]
            || !int.TryParse(size, NumberStyles.None, null, out int pixels))
            return null;

        float ink = pixels < 34 ? 2f : 3.5f;
        float x = ink + 1f, line = ink + pixels;
        var letters = new List<Lettering>();
        foreach (var letter in text)
        {
            letters.Add(new Lettering(letter.ToString(), new SKPoint(x, line), pixels, Ink: ink));
            x += letters[^1].Width + pixels / 8f;
        }
        return new Sketch((int)MathF.Ceiling(x - pixels / 8f + ink + 1f), (int)(pixels * 1.2f + 2f * ink),
            SKPoint.Empty, [])
        {
            Letters = letters,
        };
    }
}
