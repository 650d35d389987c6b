/*
 * Builds a sheet from a text file, one line for each picture or text. The first line that counts
 * gives the size and the background colour; the rest are drawn in their order, so later lines
 * cover earlier ones.
 */
using SkiaSharp;

namespace kvo.content.art.sheets;

/// <summary>The UI kit as the screens use it, put together by "sheets/kit.txt".</summary>
static class KitSheet
{
    public static void Draw(ArtLibrary art, string look, string file)
    {
        // Empty lines and those that begin with # are dropped first, so comments may stand above
        // the line with the size.
        var lines = File.ReadAllLines(Path.Combine(look, "sheets", "kit.txt"))
            .Where(line => line.Length > 0 && line[0] != '#').ToArray();
        // The first word of this line is ignored; the second is a size such as 800x600, the third
        // a colour.
        var size = Numbers(lines[0].Split(' ')[1], 'x');
        using var sheet = new SheetCanvas((int)size[0], (int)size[1], lines[0].Split(' ')[2]);
        foreach (var line in lines.Skip(1)) DrawLine(art, sheet, line);
        sheet.Save(file);
    }

    static void DrawLine(ArtLibrary art, SheetCanvas sheet, string line)
    {
        // Only what is before the bar is split into words, so a text may contain spaces.
        int bar = line.IndexOf('|');
        var words = (bar < 0 ? line : line[..bar]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var place = Numbers(words[1], ',');
        if (words[0] == "text")
        {
            var align = words.ElementAtOrDefault(5) switch
            {
                "middle" => SKTextAlign.Center,
                "right" => SKTextAlign.Right,
                _ => SKTextAlign.Left
            };
            sheet.Write(line[(bar + 1)..].Trim(), place[0], place[1], Numbers(words[2], ',')[0], words[3],
                words[4], align);
            return;
        }

        // The options of a picture may come in any order. A size is known by its form: 120x40
        // starts with a digit and contains an x. Without one, stretched is null and the picture
        // keeps its own size.
        var stretched = words.Skip(2).FirstOrDefault(word => char.IsDigit(word[0]) && word.Contains('x')) is { } text
            ? Numbers(text, 'x') : null;
        // The value is the word after the keyword; without the keyword it is null, which means no
        // tint.
        var tint = words.SkipWhile(word => word != "tint").ElementAtOrDefault(1);
        var alpha = words.SkipWhile(word => word != "alpha").ElementAtOrDefault(1);
        sheet.Put(KitPictures.Find(art, words[0])!.Draw(words[0]), place[0], place[1], stretched?[0],
            stretched?[1], tint,
            alpha == null ? 1f : Numbers(alpha, ',')[0]);
    }

    static float[] Numbers(string text, char between) =>
        Array.ConvertAll(text.Split(between), number => float.Parse(number));
}
