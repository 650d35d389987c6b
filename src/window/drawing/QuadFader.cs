namespace kvo.window.drawing;

/// <summary>
/// Fades upright quads at soft edges. They are cut where the fading begins, so that it is the same for small and large
/// pictures.
/// </summary>
static class QuadFader
{
    public const int MostParts = 3;

    /// <summary>Fills <paramref name="parts"/> with the quads that show one; returns their number.</summary>
    // Hot: every quad inside a scroll view that can move.
    public static int Fade(ReadOnlySpan<DrawVertex> corners, in SoftEdges edges, Span<DrawVertex> parts)
    {
        corners.CopyTo(parts);
        float from = corners[0].Position.Y, to = corners[1].Position.Y;
        var (low, high) = edges.Clear;
        if (Math.Min(from, to) >= low && Math.Max(from, to) <= high) return 1;
        // Rotated pictures fade from corner to corner.
        int count = corners[3].Position.Y == from && corners[2].Position.Y == to ? Cut(parts, from, to, low, high) : 1;
        foreach (ref var corner in parts[..(count * 4)])
            corner.Color = Pale(corner.Color, edges.AlphaAt(corner.Position.Y));
        return count;
    }

    static int Cut(Span<DrawVertex> parts, float from, float to, float low, float high)
    {
        int count = 1;
        ReadOnlySpan<float> lines = from <= to ? [low, high] : [high, low];
        foreach (float line in lines)
        {
            var last = parts.Slice((count - 1) * 4, 4);
            float start = last[0].Position.Y;
            if (line <= Math.Min(start, to) || line >= Math.Max(start, to)) continue;

            var next = parts.Slice(count++ * 4, 4);
            last.CopyTo(next);
            float share = (line - start) / (to - start);
            next[0] = last[1] = Between(last[0], last[1], share);
            next[3] = last[2] = Between(last[3], last[2], share);
        }
        return count;
    }

    static DrawVertex Between(in DrawVertex from, in DrawVertex to, float share) => new()
    {
        Position = Vector2.Lerp(from.Position, to.Position, share),
        Place = Vector2.Lerp(from.Place, to.Place, share),
        Color = from.Color,
    };

    static uint Pale(uint color, float alpha)
    {
        uint share = (uint)(alpha * 256f);
        return (color & 255) * share >> 8 | ((color >> 8 & 255) * share >> 8) << 8
            | ((color >> 16 & 255) * share >> 8) << 16 | ((color >> 24) * share >> 8) << 24;
    }
}
