/*
 * Turns marked-up text into letters and a list of formats, with each letter pointing to its format
 * by index. Read walks the text once and hands what stands between a '<' and the next '>' to Take,
 * which passes marks with a value to Begin and closing ones to End. These change the stacks of
 * open marks, and Format then copies their tops for the letters that follow. A refused mark must
 * leave the stacks untouched, because its characters are then read as letters.
 */
using System.Globalization;
using System.Text;

namespace kvo.engine.text;

/// <summary>
/// Reads marked-up text: which letters show, and how each is formatted. Unknown marks are letters like any other.
/// </summary>
sealed class TextMarks
{
    /// <summary>
    /// Each kind has its own stack, so marks of different kinds may overlap, and closing an inner
    /// one brings back the outer value.
    /// </summary>
    readonly Stack<Color?> m_colors = new();
    readonly Stack<string?> m_links = new();
    readonly Stack<float?> m_spacings = new();
    readonly Stack<(float, bool)> m_indents = new();
    int m_underlines;

    public static void Read(string text, bool isPlain, List<Letter> letters, List<TextFormat> formats)
    {
        letters.Clear();
        formats.Clear();
        // Letters before the first mark use index 0, the format without marks.
        formats.Add(default);
        var marks = isPlain || !text.Contains('<') ? null : new TextMarks();
        int format = 0;
        for (int i = 0; i < text.Length;)
        {
            if (marks != null && text[i] == '<' && text.IndexOf('>', i) is > 0 and var end
                && marks.Take(text.AsSpan(i + 1, end - i - 1)))
            {
                i = end + 1;
                // Adds an entry instead of changing the last one, since earlier letters still
                // point to that.
                formats.Add(marks.Format);
                format = formats.Count - 1;
                continue;
            }
            // An incomplete pair of characters is shown as the sign for unknown characters.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int length);
            // Source counts the characters that are left out: in "a\r\nb" the b is the third
            // letter, but its Source is 3.
            if (rune.Value != '\r') letters.Add(new Letter { Character = rune.Value, Source = i, Format = format });
            i += length;
        }
    }

    TextFormat Format
    {
        get
        {
            var (indent, isRate) = Top(m_indents);
            return new TextFormat(Top(m_colors), m_underlines > 0, Top(m_links), Top(m_spacings), indent, isRate);
        }
    }

    bool Take(ReadOnlySpan<char> mark)
    {
        if (mark.StartsWith("/")) return End(mark[1..]);
        if (mark.SequenceEqual("u"))
        {
            m_underlines++;
            return true;
        }
        int equals = mark.IndexOf('=');
        return equals > 0 && Begin(mark[..equals], mark[(equals + 1)..].Trim('"'));
    }

    bool Begin(ReadOnlySpan<char> name, ReadOnlySpan<char> value)
    {
        switch (name)
        {
            case "color":
                if (!TryColor(value, out var color)) return false;

                m_colors.Push(color);
                return true;
            case "link":
                m_links.Push(value.ToString());
                return true;
            case "cspace":
                if (!TryNumber(value, out float spacing)) return false;

                m_spacings.Push(spacing);
                return true;
            case "indent":
                bool isRate = value.EndsWith("%");
                if (!TryNumber(isRate ? value[..^1] : value, out float indent)) return false;

                // "10%" becomes 0.1 with the rate flag, which the layout multiplies by the box
                // width; "10" stays 10 units.
                m_indents.Push((isRate ? indent / 100f : indent, isRate));
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// A known closing mark is taken even if nothing is open, so a stray one vanishes from the
    /// text.
    /// </summary>
    bool End(ReadOnlySpan<char> name)
    {
        switch (name)
        {
            case "u":
                m_underlines = Math.Max(0, m_underlines - 1);
                return true;
            case "color":
                m_colors.TryPop(out _);
                return true;
            case "link":
                m_links.TryPop(out _);
                return true;
            case "cspace":
                m_spacings.TryPop(out _);
                return true;
            case "indent":
                m_indents.TryPop(out _);
                return true;
            default:
                return false;
        }
    }

    static T? Top<T>(Stack<T?> values) => values.TryPeek(out var top) ? top : default;

    /// <summary>
    /// Refuses infinity and NaN, which would otherwise spoil every position after them.
    /// </summary>
    static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, null, out number) && float.IsFinite(number);

    static bool TryColor(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, null, out _))
            return false;

        color = Color.Parse(text.ToString());
        return true;
    }
}
