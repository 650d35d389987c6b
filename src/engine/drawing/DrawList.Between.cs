namespace kvo.engine.drawing;

/// <summary>
/// Calculates pictures between the last two frames, for monitors that are faster than the game. The camera and
/// everything that is in both frames move from their old places to the new ones. Everything else is drawn at its
/// present place.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>
    /// In world units. Something that has moved farther was placed there, or its cell shows something else now.
    /// </summary>
    const float LongestWay = 2.4f;

    /// <summary>
    /// A part of a color that changes more was switched. It would show its old value for a moment after what hid it has
    /// disappeared.
    /// </summary>
    const int LargestFade = 128;

    /// <summary>The quads of a component, and where they lay in the frame before.</summary>
    struct Part
    {
        public int First;
        public int FirstBefore;

        /// <summary>-1 if the component wasn't drawn then.</summary>
        public int CountBefore;
    }

    DrawVertex[] m_before = [];
    DrawVertex[] m_between = [];
    Rect m_viewBefore;
    Rect m_view;
    Part[] m_parts = new Part[256];
    int m_partCount;
    int m_frame;
    DrawComponent? m_drawn;

    /// <summary>How much of the way from the frame before is shown; 1 shows the last frame as it is.</summary>
    float m_share = 1f;

    /// <summary>The corners of all quads as the window shows them.</summary>
    public ReadOnlySpan<DrawVertex> Shown => m_share < 1f ? m_between.AsSpan(0, QuadCount * 4) : Vertices;

    /// <summary>The part of the world that the window shows.</summary>
    public Rect View => m_share < 1f
        ? Rect.FromCorners(
            Vector2.Lerp(m_viewBefore.Min, m_view.Min, m_share), Vector2.Lerp(m_viewBefore.Max, m_view.Max, m_share))
        : m_view;

    /// <param name="share">The way from the frame before to the last one; 1 shows the last one as it is.</param>
    public void ShowBetween(float share)
    {
        // A camera that was put elsewhere, or shows much more at once, jumps there, and everything with it.
        bool jumps = !IsNear(m_viewBefore.Min, m_view.Min) || !IsNear(m_viewBefore.Max, m_view.Max);
        m_share = jumps ? 1f : share;
        if (m_share >= 1f) return;

        if (m_between.Length < m_vertices.Length) m_between = new DrawVertex[m_vertices.Length];
        Vertices.CopyTo(m_between);
        for (int i = 0; i < m_partCount; i++)
        {
            ref readonly var part = ref m_parts[i];
            int end = i + 1 < m_partCount ? m_parts[i + 1].First : QuadCount;
            if (end - part.First != part.CountBefore) continue;

            for (int quad = 0; quad < part.CountBefore; quad++)
                Mix(m_before.AsSpan((part.FirstBefore + quad) * 4, 4), m_between.AsSpan((part.First + quad) * 4, 4));
        }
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
        (m_viewBefore, m_view) = (m_view, Camera.MainView);
        m_partCount = 0;
        m_share = 1f;
        m_frame++;
    }

    void Mix(ReadOnlySpan<DrawVertex> before, Span<DrawVertex> now)
    {
        if (!IsSame(before, now)) return;

        for (int i = 0; i < 4; i++)
        {
            now[i].Position = Vector2.Lerp(before[i].Position, now[i].Position, m_share);
            if (before[i].Color != now[i].Color) now[i].Color = Mix(before[i].Color, now[i].Color, m_share);
        }
    }

    /// <summary>Whether both quads show the same part of a picture, close to each other and not mirrored.</summary>
    bool IsSame(ReadOnlySpan<DrawVertex> before, ReadOnlySpan<DrawVertex> now)
    {
        for (int i = 0; i < 4; i++)
            if (before[i].Place != now[i].Place) return false;
        var (from, to) = (before[0].Position, now[0].Position);
        return (IsNear(from, to) || IsNear(FollowCamera(from), to)) && Area(before) * Area(now) >= 0f;
    }

    static bool IsNear(Vector2 from, Vector2 to) => Vector2.DistanceSquared(from, to) < LongestWay * LongestWay;

    /// <summary>Where something lies now that has stayed in its place on the screen, as canvases do.</summary>
    Vector2 FollowCamera(Vector2 place) =>
        m_view.Min + (place - m_viewBefore.Min) / m_viewBefore.Size * m_view.Size;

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
