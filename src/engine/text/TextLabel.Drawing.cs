/*
 * Turns the laid-out letters of a label into quads. Fill first calls LayOut, which provides the
 * shaper and the lines that everything after it uses, then has AddLine go over the lines once for
 * outlines, if there are any, and once for the letters with their selection and underlines.
 * Colours are packed into a uint, and Pale dims those of letters that Revealed hasn't fully
 * reached.
 */
namespace kvo.engine.text;

public sealed partial class TextLabel
{
    /// <summary>
    /// A share of the label's own alpha: at 0.5 the background gets 0.11, so it fades along with
    /// the text.
    /// </summary>
    const float ChosenAlpha = 0.22f;

    /// <summary>The letters that are underlined because an input method is composing them.</summary>
    internal (int From, int To) Composed { get; set; }

    /// <summary>The selected letters in a text field, which have a coloured background.</summary>
    internal (int From, int To) Chosen { get; set; }

    /// <summary>
    /// In the world the rectangle is only a point and doesn't tell how far the letters reach, so
    /// such a label counts as covering any area.
    /// </summary>
    protected override bool Covers(Rect world) => IsInWorld || base.Covers(world);

    // Hot: every letter of every label.
    protected override void Fill(DrawList list)
    {
        if (m_text.Length == 0 || !LayOut()) return;

        // Letters are laid out in pixels. In the world they are first scaled down to units, then
        // placed; the order of the factors matters.
        var matrix = IsInWorld
            ? Matrix3x2.CreateScale(1f / Sprite.PixelsPerUnit) * Place.WorldMatrix : Place.WorldMatrix;
        var style = Style;
        float step = LineStep;
        // The way from a line's upper edge down to its baseline, with the free space shared
        // evenly. With a step of 30, an ascent of 20 and a descent of 6 it is 22, which leaves 2
        // above and 2 below.
        float baseline = (step + m_shaper!.Ascent(style) - m_shaper.Descent(style)) * 0.5f;
        if (m_outline > 0f)
        {
            uint outline = Shade(m_outlineColor.WithAlpha(m_outlineColor.A * Color.A));
            // All lines get their outlines before any gets its letters, or the outline of one line
            // could cover letters of its neighbour.
            for (int i = 0; i < m_layout.Lines.Count; i++)
                AddLine(list, i, LineStart(i) - new Vector2(0f, baseline), matrix,
                    style with { Outline = m_outline }, outline);
        }
        for (int i = 0; i < m_layout.Lines.Count; i++)
            AddLine(list, i, LineStart(i) - new Vector2(0f, baseline), matrix, style, null);
    }

    /// <summary>
    /// Adds the letters of a line. With <paramref name="outline"/> only their outlines are added, which lie below all
    /// letters.
    /// </summary>
    void AddLine(DrawList list, int number, Vector2 pen, in Matrix3x2 matrix, in TextStyle style, uint? outline)
    {
        pen = Screen.ToWholePixel(pen, matrix);
        var line = m_layout.Lines[number];
        var letters = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_layout.Letters)
            .Slice(line.First, line.Count);
        // No format has this index, so the first letter always sets the colour.
        int format = -1;
        uint color = 0;
        bool isUnderlined = false;
        if (Revealed <= line.First) return;

        for (int i = 0; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Format != format)
            {
                format = letter.Format;
                var marks = m_layout.Formats[format];
                color = outline ?? Shade(marks.Color is { } own ? own.WithAlpha(own.A * Color.A) : Color);
                isUnderlined = marks.IsUnderlined;
            }
            // Added before the glyph, so that it lies behind it.
            if (outline == null && IsIn(Chosen, letter.Source))
                list.AddQuad(Texture.White,
                    new Rect(pen.X + letter.X, pen.Y - m_shaper!.Descent(style), letter.Advance,
                        m_shaper.Ascent(style) + m_shaper.Descent(style)),
                    Vector2.Zero, Vector2.One, matrix, Shade(Color.WithAlpha(Color.A * ChosenAlpha)));
            if (m_shaper!.TryGetGlyph(letter.Character, style, outline != null, out var glyph))
            {
                var place = new Rect(pen.X + letter.X + glyph.Place.X, pen.Y + glyph.Place.Y, glyph.Place.Width,
                    glyph.Place.Height);
                // Revealed counts through the whole text, so the index within the line is moved by
                // the line's first letter.
                list.AddQuad(glyph.Texture, place, glyph.UvMin, glyph.UvMax, matrix, Pale(color, line.First + i));
            }
            if (outline == null && (isUnderlined || IsIn(Composed, letter.Source)))
                list.AddQuad(Texture.White,
                    new Rect(pen.X + letter.X, pen.Y - m_size * 0.16f, letter.Advance, m_size * 0.07f),
                    Vector2.Zero, Vector2.One, matrix, color);
        }
    }

    /// <summary>
    /// The end is excluded, so the default (0, 0) holds no letter.
    /// </summary>
    static bool IsIn((int From, int To) range, int source) => source >= range.From && source < range.To;

    /// <summary>The colour of a letter while the text is being written.</summary>
    uint Pale(uint color, int letter)
    {
        float share = (Revealed - letter) / SoftLetters;
        if (share >= 1f) return color;

        // Below 256, because a share of 1 has returned already, so no byte can overflow into the
        // next. A share of 0.5 gives 128 and turns a byte of 200 into 100. Letters not reached yet
        // have a negative share, which must become 0 before the cast.
        uint rate = (uint)(Math.Max(share, 0f) * 256f);
        return (color & 255) * rate >> 8 | ((color >> 8 & 255) * rate >> 8) << 8
            | ((color >> 16 & 255) * rate >> 8) << 16 | ((color >> 24) * rate >> 8) << 24;
    }
}
