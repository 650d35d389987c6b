/*
 * Builds effect plans from text in which an unindented line opens an effect and an indented line
 * adds sprites to the one opened last, so an effect has to come first. Read cuts a sprite's line
 * at "|": ReadSprites takes the words before it, and ReadKey takes each part behind it. The
 * finished sprites go straight into the plan's list, in the order of the text.
 */
using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>Reads "effects.txt". Its format is described in its comments.</summary>
public static class EffectReader
{
    /// <summary>The colours that "tint" paints over.</summary>
    static readonly string[] BrightColors = ["sun", "ember", "leaf", "sky", "rose"];

    public static IReadOnlyList<EffectPlan> Read(string file, string text, ContentErrors errors)
    {
        var plans = new List<EffectPlan>();
        WordLines.Read(file, text, errors, (place, line, _) =>
        {
            // The words that WordLines passes are ignored, because the keys behind "|" must be cut
            // off before the line is split at spaces.
            var words = line.Split('|')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (line[0] == ' ') plans[^1].Sprites.AddRange(ReadSprites(place, words, line.Split('|')[1..]));
            else if (words[0] == "effect")
                plans.Add(new EffectPlan(words[1], Measures.Frame(words[2]), words.Contains("loop")));
            else throw new FormatException($"\"{words[0]}\" is unknown; expected effect");
        });
        return plans;
    }

    /// <summary>
    /// One line can give several sprites, one for each angle and point: "turned 0,90,180" gives
    /// three at 0,0. They share the same paint and keys.
    /// </summary>
    static IEnumerable<EffectSprite> ReadSprites(ContentPlace line, string[] words, string[] keys)
    {
        var paint = new Dictionary<string, string>();
        var places = new List<(SKPoint Place, float Turned)>();
        // Keys keep the order of the text. EffectSkeleton takes the first and last as the sprite's
        // beginning and end, so they have to be written by rising frame.
        var read = keys.Select(key => ReadKey(key.Split(' ', StringSplitOptions.RemoveEmptyEntries))).ToList();
        if (read.Count == 0)
            throw new FormatException("is never shown; expected frames behind the sprite, as in | 0 size=1");

        for (int i = 1; i < words.Length; i++)
            switch (words[i])
            {
                case "tint":
                    i++;
                    // Later words overwrite earlier ones, so a "paint" behind "tint" can give one
                    // of the bright colours a different replacement.
                    foreach (var bright in BrightColors) paint[bright] = Palette.Check(words[i]);
                    break;
                case "paint":
                    var pair = words[++i].Split('=');
                    paint[Palette.Check(pair[0])] = Palette.Check(pair[1]);
                    break;
                case "turned":
                    places.AddRange(words[++i].Split(',').Select(angle => (SKPoint.Empty, Measures.Number(angle))));
                    break;
                // "at" only helps the reader of the text; the point behind it is read by the
                // default case.
                case "at": break;
                default: places.Add((Measures.Point(words[i]), 0f)); break;
            }
        if (places.Count == 0) places.Add((SKPoint.Empty, 0f));
        return places.Select(place => new EffectSprite(line, words[0], paint, place.Place, place.Turned, read));
    }

    static EffectKey ReadKey(string[] words)
    {
        // Each key starts from these values and takes nothing from the key before: in "| 0 x=5 |
        // 10", x is back at 0 at frame 10.
        var key = new EffectKey(Measures.Frame(words[0]), 0f, 0f, 0f, 1f, 1f);
        foreach (var word in words.Skip(1))
            key = word.Split('=') switch
            {
                ["x", var value] => key with { X = Measures.Number(value) },
                ["y", var value] => key with { Y = Measures.Number(value) },
                ["turn", var value] => key with { Turn = Measures.Number(value) },
                ["size", var value] => key with { Size = Measures.Number(value) },
                ["fade", var value] => key with { Fade = Measures.Number(value) },
                _ => throw new FormatException($"\"{word}\" changes nothing; expected x, y, turn, size or fade"),
            };
        return key;
    }
}
