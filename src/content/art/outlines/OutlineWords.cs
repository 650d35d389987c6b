/*
 * Splits a line at its first bar and hands out the words before it one at a time. All readers
 * share the position m_next, so callers must ask in the order in which the words are written. Path
 * and Area read the text behind the bar and leave the position alone, while Place takes all
 * remaining words. Bad input ends in a FormatException that names the text or what was expected.
 * Parsed colours are also collected in Tints for a later check.
 */
using System.Globalization;
using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>Reads the words of an outline line from left to right, and the path after its bar.</summary>
sealed class OutlineWords
{
    readonly string[] m_words;
    readonly string? m_path;
    int m_next;

    public OutlineWords(string line)
    {
        int bar = line.IndexOf('|');
        m_words = (bar < 0 ? line : line[..bar]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        m_path = bar < 0 ? null : line[(bar + 1)..].Trim();
    }

    /// <summary>
    /// Counts only the words before the bar.
    /// </summary>
    public bool AtEnd => m_next == m_words.Length;

    public string Next(string expected) =>
        AtEnd ? throw new FormatException($"ends too early; expected {expected}") : m_words[m_next++];

    /// <summary>Reads a word if it is the next one.</summary>
    public bool Take(string word)
    {
        // If another word is next, the position stays, so the caller can try the next option.
        if (AtEnd || m_words[m_next] != word) return false;
        m_next++;
        return true;
    }

    public Tint NextTint()
    {
        var tint = Tint.Parse(Next("a colour"));
        Tints.Add(tint);
        return tint;
    }

    /// <summary>The colours of the line, to be checked against the palette and the recipe fields.</summary>
    public List<Tint> Tints { get; } = [];

    public float NextNumber(string what) => Number(Next(what), what);

    public float[] NextNumbers(int count, string what)
    {
        var text = Next(what);
        // The numbers must be one word: "3,-2" works, but of "3, -2" only "3," is read, and its
        // empty second number fails.
        var numbers = text.Split(',');
        return numbers.Length == count
            ? [.. numbers.Select(number => Number(number, what))]
            : throw new FormatException($"\"{text}\" isn't {what}; expected {count} numbers with a comma between");
    }

    /// <summary>Reads the opacity: "a.36" is 36 %.</summary>
    public float Alpha()
    {
        // Other words that begin with "a" stay unread, and the opacity is then 1. A match such as
        // "a1.5" is consumed and then fails the range check.
        if (AtEnd || m_words[m_next] is not ['a', '0' or '1' or '.', ..]) return 1f;

        float alpha = Number(m_words[m_next++][1..], "an opacity");
        return alpha is >= 0f and <= 1f ? alpha : throw new FormatException($"{alpha} is no opacity; expected 0 to 1");
    }

    public SKPath Path()
    {
        if (m_path == null) throw new FormatException("has no path; expected one behind a bar");
        return SKPath.ParseSvgPathData(m_path)
            ?? throw new FormatException($"\"{m_path}\" is no path; expected SVG path data");
    }

    public SKRect Area()
    {
        // A missing bar counts as no numbers and gives the same error. The last two are a size,
        // not a corner: "10 5 40 20" ends at 50, 25.
        var numbers = (m_path ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (numbers.Length != 4)
            throw new FormatException($"\"{m_path}\" is no area; expected x, y, width and height behind a bar");

        var read = Array.ConvertAll(numbers, number => Number(number, "an area"));
        return SKRect.Create(read[0], read[1], read[2], read[3]);
    }

    /// <summary>
    /// Reads a placement such as "translate(4,-23) rotate(9) scale(1,.8)", the last one applied first.
    /// </summary>
    public SKMatrix Place()
    {
        // Joins the words again, because a step may contain spaces, as in "translate(4, -23)".
        // Without any words the result is the identity.
        var rest = string.Join(' ', m_words.Skip(m_next));
        m_next = m_words.Length;
        var place = SKMatrix.Identity;
        foreach (var step in rest.Split(')', StringSplitOptions.RemoveEmptyEntries))
        {
            int bracket = step.IndexOf('(');
            if (bracket < 0)
                throw new FormatException($"\"{step}\" moves nothing; expected translate(…), rotate(…) or scale(…)");

            var numbers = step[(bracket + 1)..].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
            // PreConcat makes the later step act first: "translate(4,0) scale(2)" takes the point
            // 1, 0 to 2, 0 and then to 6, 0.
            place = place.PreConcat(
                Step(step[..bracket].Trim(), Array.ConvertAll(numbers, number => Number(number, "a place"))));
        }
        return place;
    }

    /// <summary>
    /// Name and count of numbers choose the case together; "rotate" with three numbers turns around
    /// the point x, y.
    /// </summary>
    static SKMatrix Step(string name, float[] numbers) => (name, numbers) switch
    {
        ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
        ("rotate", [var degrees]) => SKMatrix.CreateRotationDegrees(degrees),
        ("rotate", [var degrees, var x, var y]) => SKMatrix.CreateRotationDegrees(degrees, x, y),
        ("scale", [var all]) => SKMatrix.CreateScale(all, all),
        ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
        _ => throw new FormatException($"\"{name}\" with {numbers.Length} numbers moves nothing; "
            + "expected translate(x,y), rotate(a) or scale(x,y)"),
    };

    /// <summary>
    /// "NaN" and numbers too large for a float are refused too, so that only finite values reach
    /// paths and matrices.
    /// </summary>
    static float Number(string text, string what) =>
        float.TryParse(text, NumberStyles.Float, null, out float number) && float.IsFinite(number)
            ? number
            : throw new FormatException($"\"{text}\" is no number; expected {what}");
}
