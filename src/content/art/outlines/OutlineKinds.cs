/*
 * Turns the words of one line into an Outline object. Read takes the first word, looks up its row
 * and lets that row consume the rest from the same OutlineWords, whose position moves with each
 * call. The order of these calls is therefore the grammar of the line. The path behind the bar is
 * fetched apart from the words, so it can be read last.
 */
using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>Creates the outline for a line. The first word is its kind.</summary>
static class OutlineKinds
{
    /// <summary>
    /// C# evaluates named arguments in the order written, so "grad" reads its top colour first,
    /// then the bottom one.
    /// </summary>
    static readonly Dictionary<string, Func<OutlineWords, Outline>> Rows = new()
    {
        ["shape"] = ReadShape,
        ["outline"] = words => new EdgeOutline(words.Path()),
        ["fill"] = ReadFill,
        ["line"] = ReadLine,
        ["clip"] = words => new ClipOutline(words.Path()),
        ["group"] = words => new GroupOutline(words.Place()),
        ["grad"] = words => new GradientOutline(top: words.NextTint(), bottom: words.NextTint(), area: words.Area()),
        ["big"] = _ => new DetailOutline(),
    };

    public static Outline Read(OutlineWords words)
    {
        var kind = words.Next("a kind of outline");
        if (!Rows.TryGetValue(kind, out var read))
            throw new FormatException($"\"{kind}\" is no outline; expected {string.Join(", ", Rows.Keys)}");

        var outline = read(words);
        // Words that no reader took are an error, so a misspelt or misplaced option can't go
        // unnoticed.
        return words.AtEnd ? outline : throw new FormatException($"\"{words.Next("")}\" is left over");
    }

    static ShapeOutline ReadShape(OutlineWords words)
    {
        var fill = words.NextTint();
        Tint? shade = null, line = null;
        var toLight = SKPoint.Empty;
        float width = 0f;
        // Options are only looked for in this order: with "line" before "shade", the word "shade"
        // would be left over and fail.
        if (words.Take("shade"))
        {
            shade = words.NextTint();
            toLight = words.NextNumbers(2, "how far the light side is moved") is [var x, var y]
                ? new SKPoint(x, y) : default;
        }
        if (words.Take("line"))
        {
            line = words.NextTint();
            width = words.NextNumber("the width of the line");
        }
        return new ShapeOutline(words.Path(), fill, shade, toLight, line, width);
    }

    static FillOutline ReadFill(OutlineWords words)
    {
        var tint = words.NextTint();
        float alpha = words.Alpha();
        float blur = words.Take("blur") ? words.NextNumber("how soft the edge is") : 0f;
        FillOutline.Light? light = null;
        // NextNumbers returns exactly three numbers or throws, so the pattern only unpacks them.
        if (words.Take("light") && words.NextNumbers(3, "a source of light and its reach") is [var x, var y, var reach])
            light = new(new SKPoint(x, y), reach);
        return new FillOutline(words.Path(), tint, alpha, blur, light);
    }

    static LineOutline ReadLine(OutlineWords words)
    {
        var tint = words.NextTint();
        float width = words.NextNumber("the width of the line");
        float alpha = words.Alpha();
        var dash = words.Take("dash") ? words.NextNumbers(2, "a dash and its gap") : null;
        return new LineOutline(words.Path(), tint, width, alpha, dash);
    }
}
