using kvo.engine.ui;

namespace kvo.engine.text;

public sealed partial class TextLabel : IContentSized
{
    /// <summary>How often a line is made smaller until it fits. Nearly always once or twice is enough.</summary>
    const int MostShrinks = 4;

    readonly TextLayout m_layout = new();
    ITextShaper? m_shaper;
    bool m_isRead;
    bool m_isBroken;

    /// <summary>The scale with which the longest line fits.</summary>
    float m_scale = 1f;
    float m_scaledFor;

    /// <summary>The size that the text takes as it stands now, also right after it was set.</summary>
    public Vector2 TextSize
    {
        get
        {
            if (!LayOut()) return Vector2.Zero;

            return new Vector2(m_layout.Width, m_layout.Lines.Count * LineStep);
        }
    }

    public int LineCount => LayOut() ? m_layout.Lines.Count : 0;

    /// <summary>The id of the link under a point of the screen, or none.</summary>
    public string? LinkAt(Vector2 screenPoint) =>
        Camera.Main is { } camera ? LinkAtWorld(camera.ToWorld(screenPoint)) : null;

    // Links can always be touched, whatever the label's own setting is.
    protected override bool StopsAt(Vector2 world) => base.StopsAt(world) || LinkAtWorld(world) != null;

    Vector2 IContentSized.SizeFor(bool hasFreeWidth)
    {
        if (!hasFreeWidth || !m_wraps) return TextSize;

        LayOut(float.PositiveInfinity);
        return new Vector2(m_layout.Width, m_layout.Lines.Count * LineStep);
    }

    /// <summary>How far the lines are moved sideways, so that a text field can show its caret.</summary>
    internal float Shift { get; set; }

    float LineStep
    {
        get
        {
            var style = Style;
            return m_line > 0f ? m_line : m_shaper!.Ascent(style) + m_shaper.Descent(style);
        }
    }

    bool IsInWorld => !Place.HasRect;

    /// <summary>
    /// The label's rectangle in canvas units. In the world it is a point, around which the lines are placed.
    /// </summary>
    Rect Box => Place.Rect;

    bool LayOut() => LayOut(m_wraps && !IsInWorld ? Box.Width : float.PositiveInfinity);

    // Hot: every label, every frame. Works only when something has changed.
    bool LayOut(float width)
    {
        if (m_shaper == null)
        {
            m_shaper = GameHost.Current?.TextShaper;
            if (m_shaper == null) return false;
        }
        if (!m_isRead)
        {
            m_layout.Read(m_text, m_plain, m_commas, m_even);
            m_isRead = true;
            m_isBroken = false;
        }
        float box = Box.Width;
        bool shrinks = m_shrinks && !m_wraps && !IsInWorld;
        if (m_isBroken && m_layout.Holds(width, box) && (!shrinks || m_scaledFor == box)) return true;

        m_scale = 1f;
        m_layout.Break(m_shaper, Style, width, box);
        // Letters stand on whole pixels, so smaller ones may take more than their share.
        for (int tries = 0; shrinks && m_layout.Width > box && tries < MostShrinks; tries++)
        {
            m_scale *= box / m_layout.Width;
            m_layout.Break(m_shaper, Style, width, box);
        }
        m_scaledFor = box;
        m_isBroken = true;
        return true;
    }

    /// <summary>The left end and upper edge of a line, in units of the rectangle.</summary>
    Vector2 LineStart(int line)
    {
        var box = Box;
        var share = m_align.Share();
        float freeHeight = box.Height - m_layout.Lines.Count * LineStep;
        return new Vector2(
            box.X + (box.Width - m_layout.Lines[line].Width) * share.X + Shift,
            box.Top - freeHeight * share.Y - line * LineStep);
    }

    Vector2 ToLocal(Vector2 world) => Place.ToLocal(world) * (IsInWorld ? Sprite.PixelsPerUnit : 1f);

    string? LinkAtWorld(Vector2 world)
    {
        if (!LayOut() || m_layout.Formats.Count == 1) return null;

        var point = ToLocal(world);
        for (int i = 0; i < m_layout.Lines.Count; i++)
        {
            var start = LineStart(i);
            if (point.Y > start.Y || point.Y <= start.Y - LineStep) continue;

            var line = m_layout.Lines[i];
            for (int j = line.First; j < line.First + line.Count; j++)
            {
                var letter = m_layout.Letters[j];
                float x = start.X + letter.X;
                if (point.X >= x && point.X < x + letter.Advance) return m_layout.Formats[letter.Format].Link;
            }
        }
        return null;
    }

    /// <summary>The place of the caret before a character of <see cref="Text"/>: the middle of its line.</summary>
    internal Vector2 CaretAt(int source)
    {
        if (!LayOut()) return Box.Center;

        for (int i = m_layout.Lines.Count - 1; i >= 0; i--)
        {
            var line = m_layout.Lines[i];
            var start = LineStart(i) - new Vector2(0f, LineStep * 0.5f);
            if (line.Count == 0)
            {
                int lineSource = line.First < m_layout.Letters.Count
                    ? m_layout.Letters[line.First].Source : m_text.Length;
                if (source >= lineSource) return start;
                continue;
            }
            if (source < m_layout.Letters[line.First].Source) continue;

            for (int j = line.First; j < line.First + line.Count; j++)
                if (m_layout.Letters[j].Source >= source) return start + new Vector2(m_layout.Letters[j].X, 0f);
            var last = m_layout.Letters[line.First + line.Count - 1];
            return start + new Vector2(last.X + last.Advance, 0f);
        }
        return LineStart(0) - new Vector2(0f, LineStep * 0.5f);
    }

    /// <summary>The character of <see cref="Text"/> before which the caret would stand at this point.</summary>
    internal int SourceAt(Vector2 world) => SourceAtLocal(ToLocal(world));

    /// <summary>The character that the caret reaches one line above or below.</summary>
    internal int SourceInLine(int source, int lineOffset) =>
        LayOut() ? SourceAtLocal(CaretAt(source) - new Vector2(0f, LineStep * lineOffset)) : source;

    int SourceAtLocal(Vector2 point)
    {
        if (!LayOut()) return 0;

        int lineNumber = Math.Clamp((int)((LineStart(0).Y - point.Y) / LineStep), 0, m_layout.Lines.Count - 1);
        var line = m_layout.Lines[lineNumber];
        float start = LineStart(lineNumber).X;
        for (int j = line.First; j < line.First + line.Count; j++)
        {
            var letter = m_layout.Letters[j];
            if (point.X < start + letter.X + letter.Advance * 0.5f) return letter.Source;
        }
        int end = line.First + line.Count;
        return end < m_layout.Letters.Count ? m_layout.Letters[end].Source : m_text.Length;
    }
}
