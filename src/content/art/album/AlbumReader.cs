/*
 * Builds album pictures from lines of words: "==" with a name begins a picture, and each other
 * line adds one thing to the latest picture, so a "==" line must come first. ReadThing turns such
 * a line into a name, a matrix, a pose and an optional light.
 */
using kvo.content.art.colours;
using kvo.content.art.figures;
using SkiaSharp;

namespace kvo.content.art.album;

/// <summary>Reads "album.txt". Its first lines describe the format.</summary>
static class AlbumReader
{
    public static IReadOnlyList<AlbumPicture> Read(
        string file, string text, ArtLibrary art, ContentErrors errors)
    {
        var pictures = new List<AlbumPicture>();
        WordLines.Read(file, text, errors, (_, _, words) =>
        {
            if (words[0] == "==") pictures.Add(new AlbumPicture($"album.{words[1]}"));
            else pictures[^1].Things.Add(ReadThing(words, art));
        });
        return pictures;
    }

    static AlbumThing ReadThing(string[] words, ArtLibrary art)
    {
        var design = art.FindDesign(words[0]);
        if (design == null && art.Find(words[0]) == null)
            throw new FormatException($"\"{words[0]}\" is neither a unit nor an enemy, and shapes/ doesn't draw it");

        var at = Measures.Point(words[1]);
        float scale = Measures.Number(words[2]), turned = 0f, width = scale;
        Tint? light = null;
        bool isBare = false;
        var pose = new List<string>();
        foreach (var word in words.Skip(3))
            switch (word.Split('='))
            {
                case ["mirrored"]: width = -scale; break;
                case ["bare"]: isBare = true; break;
                case ["turned", var angle]: turned = Measures.Number(angle); break;
                case ["light", var color]: light = ReadLight(color); break;
                // Words that match no option count as pose words, even misspelled options.
                default: pose.Add(word); break;
            }
        // Scenery has no design, so this refuses a pose for it as well as for enemies.
        if (design is not Recipe && pose.Count > 0)
            throw new FormatException($"\"{pose[0]}\" is a pose, which only units have");

        // PreConcat makes the last matrix act first: scale, then turn, then move. At 100, 50 with
        // scale 2 and turned=90, the point 10, 0 becomes 20, 0, then 0, 20, then 100, 70.
        var place = SKMatrix.CreateTranslation(at.X, at.Y).PreConcat(SKMatrix.CreateRotationDegrees(turned))
            .PreConcat(SKMatrix.CreateScale(width, scale));
        return new AlbumThing(words[0], place, art.Moves.ReadPose(pose), isBare, light);
    }

    static Tint ReadLight(string text)
    {
        var light = Tint.Parse($"white~{text}");
        // Only palette names pass; a recipe's colour field such as "hair" is refused unless the
        // palette has that name too.
        return light.Names.All(name => Palette.TryFind(name, out _))
            ? light
            : throw new FormatException($"\"{text}\" is no light; expected a colour and its share, as in \"night:30\"");
    }
}
