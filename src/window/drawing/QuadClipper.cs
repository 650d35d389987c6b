namespace kvo.window.drawing;

enum ClipResult { Visible, Hidden, NeedsScissor }

/// <summary>
/// Cuts upright quads by calculation, because a different clip for each list would cost a draw call each.
/// </summary>
static class QuadClipper
{
    // Hot: every quad inside a scroll view.
    public static ClipResult Cut(Span<DrawVertex> corners, Rect clip)
    {
        var first = corners[0].Position;
        var min = first;
        var max = first;
        for (int i = 1; i < 4; i++)
        {
            min = Vector2.Min(min, corners[i].Position);
            max = Vector2.Max(max, corners[i].Position);
        }
        if (min.X >= clip.X && min.Y >= clip.Y && max.X <= clip.Right && max.Y <= clip.Top) return ClipResult.Visible;
        if (max.X <= clip.X || max.Y <= clip.Y || min.X >= clip.Right || min.Y >= clip.Top) return ClipResult.Hidden;
        if (corners[1].Position.X != first.X || corners[3].Position.Y != first.Y) return ClipResult.NeedsScissor;

        var from = corners[0];
        var to = corners[2];
        var size = to.Position - from.Position;
        var perUnit = (to.Place - from.Place) / size;
        foreach (ref var corner in corners)
        {
            var position = Vector2.Clamp(corner.Position, clip.Min, clip.Max);
            corner.Place = from.Place + (position - from.Position) * perUnit;
            corner.Position = position;
        }
        return ClipResult.Visible;
    }
}
