namespace kvo.engine.drawing;

/// <summary>
/// Calculates pictures between the last two frames, for monitors that are faster than the game. Everything that is in
/// both frames moves from its old place to the new one. Everything else is drawn at its present place.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>
    /// In world units. Something that has moved farther was placed there, or its cell shows something else now. What
    /// follows the camera may go any way with it.
    /// </summary>
    const float LongestWay = 2.4f;

    /// <summary>
    /// A part of a color that changes more was switched. It would show its old value for a moment after what hid it has
    /// disappeared.
    /// </summary>
    const int LargestFade = 128;

    struct Part
    {
        public int First;
        public int FirstBefore;
        public int CountBefore;
    }

    DrawVertex[] m_before = [];
    DrawVertex[] m_between = [];
    Part[] m_parts = new Part[256];
    int m_partCount;
    int m_frame;
    DrawComponent? m_drawn;
    bool m_isBetween;

    /// <summary>The camera's way since the frame before: by how much its view has grown, and where it went.</summary>
    Vector2 m_growth = Vector2.One, m_shift;

    /// <summary>The corners of all quads as the window shows them.</summary>
    public ReadOnlySpan<DrawVertex> Shown => m_isBetween ? m_between.AsSpan(0, QuadCount * 4) : Vertices;

    /// <param name="share">The way from the frame before to the last one; 1 shows the last one as it is.</param>
    public void ShowBetween(float share)
    {
        m_isBetween = share < 1f && m_partCount > 0;
        if (!m_isBetween) return;

        if (m_between.Length < m_vertices.Length) m_between = new DrawVertex[m_vertices.Length];
        Vertices.CopyTo(m_between);
        for (int i = 0; i < m_partCount; i++)
        {
            ref readonly var part = ref m_parts[i];
            int end = i + 1 < m_partCount ? m_parts[i + 1].First : QuadCount;
            if (end - part.First != part.CountBefore) continue;

            for (int quad = 0; quad < part.CountBefore; quad++)
                Mix(m_before.AsSpan((part.FirstBefore + quad) * 4, 4), m_between.AsSpan((part.First + quad) * 4, 4),
                    share);
        }
    }

    /// <summary>
    /// Also moves the camera from one view to the other, and returns what it sees on its way. Canvases move with it, so
    /// they stay in their place on the screen. A camera that was put elsewhere, or shows much more at once, jumps
    /// there, and everything with it.
    /// </summary>
    public Rect ShowBetween(float share, Rect before, Rect now)
    {
        float way = Math.Max(Vector2.Distance(before.Min, now.Min), Vector2.Distance(before.Max, now.Max));
        if (way >= LongestWay) share = 1f;
        m_growth = now.Size / before.Size;
        m_shift = now.Min - before.Min * m_growth;
        ShowBetween(share);
        return share < 1f
            ? Rect.FromCorners(Vector2.Lerp(before.Min, now.Min, share), Vector2.Lerp(before.Max, now.Max, share))
            : now;
    }

    /// <summary>Begins the quads of a component.</summary>
    // Hot: every visible thing, every frame.
    internal void BeginPart(DrawComponent component)
    {
        EndPart();
        if (m_partCount == m_parts.Length) Array.Resize(ref m_parts, m_partCount * 2);
        bool wasDrawn = component.DrawnFrame == m_frame - 1;
        m_parts[m_partCount++] = new Part
        {
            First = QuadCount,
            FirstBefore = wasDrawn ? component.DrawnFirst : 0,
            CountBefore = wasDrawn ? component.DrawnCount : -1,
        };
        (component.DrawnFrame, component.DrawnFirst) = (m_frame, QuadCount);
        m_drawn = component;
    }

    internal void EndPart()
    {
        m_drawn?.DrawnCount = QuadCount - m_drawn.DrawnFirst;
        m_drawn = null;
    }

    void KeepForBetween()
    {
        (m_before, m_vertices) = (m_vertices, m_before.Length >= m_vertices.Length ? m_before
            : new DrawVertex[m_vertices.Length]);
        m_partCount = 0;
        m_isBetween = false;
        m_frame++;
    }

    void Mix(ReadOnlySpan<DrawVertex> before, Span<DrawVertex> now, float share)
    {
        if (!IsSame(before, now)) return;

        for (int i = 0; i < 4; i++)
        {
            now[i].Position = Vector2.Lerp(before[i].Position, now[i].Position, share);
            if (before[i].Color != now[i].Color) now[i].Color = Mix(before[i].Color, now[i].Color, share);
        }
    }

    /// <summary>Whether both quads show the same part of a picture, close to each other and not mirrored.</summary>
    bool IsSame(ReadOnlySpan<DrawVertex> before, ReadOnlySpan<DrawVertex> now)
    {
        for (int i = 0; i < 4; i++)
            if (before[i].Place != now[i].Place) return false;
        var (from, to) = (before[0].Position, now[0].Position);
        float way = Math.Min(Vector2.Distance(from, to), Vector2.Distance(from * m_growth + m_shift, to));
        return way < LongestWay && Area(before) * Area(now) >= 0f;
    }

    /// <summary>The area of a quad; negative if it is mirrored.</summary>
    static float Area(ReadOnlySpan<DrawVertex> quad)
    {
        var up = quad[1].Position - quad[0].Position;
        var right = quad[3].Position - quad[0].Position;
        return up.X * right.Y - up.Y * right.X;
    }

    static uint Mix(uint before, uint now, float share)
    {
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8)
        {
            float from = before >> shift & 255;
            float to = now >> shift & 255;
            if (Math.Abs(to - from) > LargestFade) return now;

            mixed |= (uint)(from + (to - from) * share + 0.5f) << shift;
        }
        return mixed;
    }
}
