/*
 * Gathers the quads of a frame into one array, four corners each, and describes them by runs that
 * refer to consecutive quads. New corners are written behind the last counted quad, adjusted
 * there, and belong to the frame once Append raises QuadCount. Clipping and fading decide in
 * between how many quads a batch really yields. Clear starts the next frame, and the order of the
 * Add calls is the order of the quads.
 */
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace kvo.window.drawing;

/// <summary>The frame as the device wants it: all corners in one array, and as few calls as possible.</summary>
sealed class RunList
{
    DrawVertex[] m_vertices = new DrawVertex[4096];
    DrawRun[] m_runs = new DrawRun[64];
    DrawVertex[] m_fading = [];
    /// <summary>
    /// Stays set until a run is opened, so calling Part several times in a row has the effect of
    /// one call.
    /// </summary>
    bool m_isParted;

    /// <summary>
    /// Only the first QuadCount * 4 entries belong to the frame. Growing replaces the array, so
    /// fetch it again after adding.
    /// </summary>
    public DrawVertex[] Vertices => m_vertices;
    public int QuadCount { get; private set; }
    public int Count { get; private set; }
    public ref DrawRun this[int index] => ref m_runs[index];

    /// <summary>
    /// The arrays keep their size and old contents; only the counts say what is valid.
    /// </summary>
    public void Clear() => QuadCount = Count = 0;

    /// <summary>Begins a new run with whatever is added next.</summary>
    public void Part() => m_isParted = true;

    /// <summary>
    /// <paramref name="place"/> is where the batch's own texture lies on the device's one, in pixels. <paramref
    /// name="distance"/> is what each quad leaves out at its edges, see <see cref="DeviceTexture.Distance"/>.
    /// </summary>
    // Hot: every batch of every frame.
    public void Add(in DrawBatch batch, Texture2D texture, Rectangle place, Vector2 distance,
        ReadOnlySpan<DrawVertex> vertices)
    {
        var run = new DrawRun { Texture = texture, Mask = batch.Mask, MaskUse = batch.MaskUse };
        Reserve(vertices.Length);
        var added = m_vertices.AsSpan(QuadCount * 4, vertices.Length);
        vertices.CopyTo(added);
        // Must come before the mapping below, because LeaveOutEdges recognises the texture's edges
        // by 0 and 1, which holds only for the batch's own coordinates.
        if (distance != default)
            for (int i = 0; i < added.Length; i += 4) LeaveOutEdges(added.Slice(i, 4), distance);
        if (place != texture.Bounds)
        {
            // With a place 128 wide at X 256 on a texture 2048 wide, the offset is 0.125 and the
            // scale 0.0625, so 0.5 becomes 0.15625, which is pixel 320.
            var size = new Vector2(texture.Width, texture.Height);
            var offset = new Vector2(place.X, place.Y) / size;
            var scale = new Vector2(place.Width, place.Height) / size;
            foreach (ref var vertex in added) vertex.Place = offset + vertex.Place * scale;
        }
        if (batch.Clip is { } clip && !batch.Edges.IsEmpty) AppendFaded(run, added, clip, batch.Edges);
        else if (batch.Clip is { } hard) AppendClipped(run, added, hard);
        else Append(run, vertices.Length / 4);
    }

    /// <summary>Adds one quad that shows a rectangle of another target.</summary>
    public void Add(DrawRun run, Rect place, Vector2 uvMin, Vector2 uvMax)
    {
        Reserve(4);
        var corners = m_vertices.AsSpan(QuadCount * 4, 4);
        // Positions grow upwards but texture rows downwards, so the lower corners get uvMax.Y.
        // Corners 0 and 2 must be opposite ones, as in batches.
        corners[0] =
            new DrawVertex { Position = place.Min, Place = new Vector2(uvMin.X, uvMax.Y), Color = uint.MaxValue };
        corners[1] =
            new DrawVertex { Position = new Vector2(place.X, place.Top), Place = uvMin, Color = uint.MaxValue };
        corners[2] =
            new DrawVertex { Position = place.Max, Place = new Vector2(uvMax.X, uvMin.Y), Color = uint.MaxValue };
        corners[3] =
            new DrawVertex { Position = new Vector2(place.Right, place.Y), Place = uvMax, Color = uint.MaxValue };
        Append(run, 1);
    }

    static void LeaveOutEdges(Span<DrawVertex> corners, Vector2 distance)
    {
        // A mirrored quad has its larger coordinate first, hence the sorting.
        var min = Vector2.Min(corners[0].Place, corners[2].Place);
        var max = Vector2.Max(corners[0].Place, corners[2].Place);
        var (left, right) = Inner(min.X, max.X, distance.X);
        var (top, bottom) = Inner(min.Y, max.Y, distance.Y);
        foreach (ref var corner in corners)
            corner.Place = Vector2.Clamp(corner.Place, new Vector2(left, top), new Vector2(right, bottom));

        // At the edge of the texture there is no neighbour.
        static (float Min, float Max) Inner(float min, float max, float distance)
        {
            // With a distance of 0.01, 0.25 to 0.5 becomes 0.26 to 0.49. The range 0.25 to 0.26
            // would turn inside out, so both ends become its middle, 0.255.
            float first = min <= 0f ? min : min + distance;
            float last = max >= 1f ? max : max - distance;
            return first <= last ? (first, last) : ((min + max) * 0.5f, (min + max) * 0.5f);
        }
    }

    void AppendClipped(DrawRun run, Span<DrawVertex> added, Rect clip)
    {
        for (int i = 0; i < added.Length; i += 4)
        {
            // Reading and writing share the array. At most one quad is written for each one read,
            // so writing can't overtake reading.
            var corners = added.Slice(i, 4);
            var result = QuadClipper.Cut(corners, clip);
            if (result == ClipResult.Hidden) continue;

            // Closes the gaps that hidden quads leave.
            corners.CopyTo(m_vertices.AsSpan(QuadCount * 4));
            // Set for each quad, since the same run value serves the whole loop and would keep the
            // previous quad's scissor.
            run.Scissor = result == ClipResult.NeedsScissor ? clip : null;
            Append(run, 1);
        }
    }

    void AppendFaded(DrawRun run, Span<DrawVertex> added, Rect clip, in SoftEdges edges)
    {
        // Cutting creates more quads, which would overwrite the next ones.
        if (m_fading.Length < added.Length) m_fading = new DrawVertex[added.Length * 2];
        added.CopyTo(m_fading);
        Span<DrawVertex> parts = stackalloc DrawVertex[QuadFader.MostParts * 4];
        for (int i = 0; i < added.Length; i += 4)
        {
            var corners = m_fading.AsSpan(i, 4);
            var result = QuadClipper.Cut(corners, clip);
            if (result == ClipResult.Hidden) continue;

            int count = QuadFader.Fade(corners, edges, parts);
            // Add reserved room for the incoming quads only, and one can become three here. This
            // may replace the array, so the target span has to be taken afterwards.
            Reserve(count * 4);
            parts[..(count * 4)].CopyTo(m_vertices.AsSpan(QuadCount * 4));
            run.Scissor = result == ClipResult.NeedsScissor ? clip : null;
            Append(run, count);
        }
    }

    void Reserve(int vertices)
    {
        // Spans taken before a resize still point to the old array. With 4000 corners in use, 200
        // more need 4200, and 4096 grows to 8192.
        int needed = QuadCount * 4 + vertices;
        if (needed > m_vertices.Length) Array.Resize(ref m_vertices, Math.Max(needed, m_vertices.Length * 2));
    }

    /// <summary>
    /// Only counts: the corners must already lie at QuadCount * 4. After a run of 5 quads, 3 that
    /// continue it make it 8, and the next run starts at quad 8.
    /// </summary>
    void Append(DrawRun run, int quads)
    {
        if (Count > 0 && !m_isParted && m_runs[Count - 1].Continues(run)) m_runs[Count - 1].QuadCount += quads;
        else
        {
            if (Count == m_runs.Length) Array.Resize(ref m_runs, Count * 2);
            run.FirstQuad = QuadCount;
            run.QuadCount = quads;
            m_runs[Count++] = run;
            m_isParted = false;
        }
        QuadCount += quads;
    }
}
