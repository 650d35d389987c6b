/*
 * Builds parts from text, line by line, in fields that describe the part being read. Begin closes
 * the previous part and reads the head, Add hangs each further line into the tree, and End stores
 * the finished part and resets the fields. Read calls End once more, because no "@" follows the
 * last part. The list of parts isn't reset, so a second Read on the same reader returns the
 * earlier parts too.
 */
using System.Security.Cryptography;
using System.Text;
using kvo.content.art.colours;
using kvo.engine.drawing;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>
/// Reads an outline file: "@ name" begins a part, and each space at the start of a line indents it by one step. Things
/// of a map have the words "flat" or "lamp" after their name.
/// </summary>
public sealed class OutlineReader(IReadOnlySet<string> recipeFields, ContentErrors errors)
{
    const string Flat = "flat";
    const string Lamp = "lamp";
    const int LargestSide = 4000;

    readonly List<Part> m_parts = [];
    readonly StringBuilder m_text = new();
    /// <summary>
    /// The lists that can still take lines, by depth: m_path[0] belongs to the latest line without
    /// indentation, m_path[1] to the latest one below it.
    /// </summary>
    readonly List<List<Outline>> m_path = [];
    List<Outline> m_tops = [];
    Dictionary<string, ContentPlace> m_unitColors = [];
    string? m_name;
    SKSizeI m_size;
    Slice m_slice;
    bool m_isFlat;
    bool m_isLamp;
    ContentPlace m_start;

    public IReadOnlyList<Part> Read(string file, string text) => Read(text, line => new ContentPlace(file, line));

    /// <summary>Reads a text that was made from a line of the content. All errors belong to that line.</summary>
    public IReadOnlyList<Part> Read(ContentPlace origin, string text) => Read(text, _ => origin);

    IReadOnlyList<Part> Read(string text, Func<int, ContentPlace> placeOf)
    {
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            // Counts before blank lines and comments are skipped, so that the numbers match the
            // file.
            var place = placeOf(++number);
            var line = raw.TrimEnd();
            if (line.Length == 0 || line[0] == '#') continue;

            errors.Try(place, () =>
            {
                if (line[0] == '@') Begin(place, line[1..]);
                else Add(place, line);
            });
        }
        End();
        return m_parts;
    }

    void Begin(ContentPlace place, string head)
    {
        End();
        m_text.Append(head).Append('\n');
        var words = head.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) throw new FormatException("begins a part without a name");

        m_name = words[0];
        m_start = place;
        m_isFlat = words.Contains(Flat);
        m_isLamp = words.Contains(Lamp);
        // With these words removed, size and slice have fixed positions, wherever "flat" or "lamp"
        // stood after the name.
        words = [.. words.Where(static word => word is not (Flat or Lamp))];
        if (words.Length > 1) m_size = ReadSize(words[1]);
        if (words.Length <= 2) return;

        // Seven words are the name, the size, "slice" and four edges.
        if (words.Length != 7 || words[2] != "slice")
            throw new FormatException($"\"{head.Trim()}\" has no end; expected \"name 56x56 slice 24 24 24 24\"");
        var edges = words[3..].Select(word => Measures.Whole(word, LargestSide)).ToList();
        m_slice = new Slice(edges[0], edges[1], edges[2], edges[3]);
        // Opposite edges may touch but not overlap: 24 + 24 fits into a width of 56, 30 + 30
        // doesn't.
        if (m_slice.Left + m_slice.Right > m_size.Width || m_slice.Top + m_slice.Bottom > m_size.Height)
            throw new FormatException($"keeps more of its edges than its {m_size.Width} x {m_size.Height} pixels hold");
    }

    void End()
    {
        if (m_name != null)
        {
            // The key covers the head and the lines with their indentation, but no comments, blank
            // lines or spaces at the end.
            var key = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(m_text.ToString())));
            m_parts.Add(new Part(m_name, m_start, m_size, m_slice, m_tops, key)
            {
                IsFlat = m_isFlat,
                IsLamp = m_isLamp,
                UnitColors = m_unitColors,
            });
        }

        m_name = null;
        m_size = default;
        m_slice = default;
        // A new list instead of Clear, because the stored part keeps the old one; the same goes
        // for the unit colours.
        m_tops = [];
        m_unitColors = [];
        m_path.Clear();
        m_text.Clear();
    }

    void Add(ContentPlace place, string line)
    {
        if (m_name == null) throw new FormatException("stands before the first part; expected \"@ name\"");

        m_text.Append(line).Append('\n');
        int depth = line.Length - line.TrimStart(' ').Length;
        // A line may be at most one step deeper than the one added before it: after depth 1 there
        // are two lists, so 0, 1 and 2 are allowed.
        if (depth > m_path.Count)
            throw new FormatException($"stands {depth} steps deep; expected at most {m_path.Count}");

        var words = new OutlineWords(line);
        var outline = OutlineKinds.Read(words);
        // Checked before the outline joins the tree, so a line with an unknown colour isn't added.
        CheckColors(place, words.Tints);
        var below = new List<Outline>();
        outline.Below = below;
        // Closes the lists at this depth and deeper. With three lists and a line at depth 1, only
        // the first stays, and the line becomes a child of the latest top line.
        m_path.RemoveRange(depth, m_path.Count - depth);
        (depth == 0 ? m_tops : m_path[^1]).Add(outline);
        m_path.Add(below);
    }

    void CheckColors(ContentPlace place, IEnumerable<Tint> tints)
    {
        foreach (var name in tints.SelectMany(tint => tint.Names).Where(name => !Palette.TryFind(name, out _)))
        {
            if (!recipeFields.Contains(name))
                throw new FormatException(
                    $"\"{name}\" is no colour; expected a field of the recipes, a name of the palette or #RRGGBB");
            // TryAdd keeps the first line that uses the colour.
            m_unitColors.TryAdd(name, place);
        }
    }

    static SKSizeI ReadSize(string text) => text.Split('x') is [var width, var height]
        ? new SKSizeI(Measures.Whole(width, LargestSide), Measures.Whole(height, LargestSide))
        : throw new FormatException($"\"{text}\" is no size; expected one like \"56x56\", flat or lamp");
}
