/*
 * Splits a picture's quad into a grid along the lines where its opacity begins or stops changing,
 * so that blending between corners follows the fade. Add finds the cuts on both axes, then lets
 * Corner work out position, texture place and dimmed colour at the grid points. No state is kept
 * between calls; area and width come from the material, in the units of the corner positions.
 */
namespace kvo.engine.drawing;

/// <summary>Lets pictures fade out towards the edges of an area.</summary>
static class EdgeFade
{
    /// <summary>
    /// Adds a quad that fades. Its corners are in the order of <see cref="DrawList.AddQuad(Texture)"/>. Rotated
    /// pictures fade from corner to corner.
    /// </summary>
    public static void Add(DrawList list, Texture texture, ReadOnlySpan<DrawVertex> corners, Material fade)
    {
        var min = corners[0].Position;
        var max = corners[2].Position;
        // Mirrored pictures pass too, with min beyond max on an axis; Cut copes with that.
        bool isUpright = corners[1].Position.X == min.X && corners[1].Position.Y == max.Y
            && corners[3].Position.X == max.X && corners[3].Position.Y == min.Y;
        // Room for 0, up to four cuts and 1, so at most 5 x 5 quads.
        Span<float> x = [0f, 0f, 0f, 0f, 0f, 1f];
        Span<float> y = [0f, 0f, 0f, 0f, 0f, 1f];
        int columns = isUpright
            ? Cut(x, min.X, max.X, fade.FadeArea.X, fade.FadeArea.Right, fade.FadeWidth.X) : Whole(x);
        int rows = isUpright ? Cut(y, min.Y, max.Y, fade.FadeArea.Y, fade.FadeArea.Top, fade.FadeWidth.Y) : Whole(y);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                // Fill all four corners before the next AddQuad, which may move the list to a
                // larger array.
                var part = list.AddQuad(texture);
                part[0] = Corner(corners, x[column], y[row], fade);
                part[1] = Corner(corners, x[column], y[row + 1], fade);
                part[2] = Corner(corners, x[column + 1], y[row + 1], fade);
                part[3] = Corner(corners, x[column + 1], y[row], fade);
            }
    }

    static int Whole(Span<float> cuts)
    {
        cuts[1] = 1f;
        return 1;
    }

    /// <summary>
    /// Finds the shares of the way from one edge to the other at which the fading changes; returns the number of parts.
    /// </summary>
    static int Cut(Span<float> cuts, float from, float to, float start, float end, float width)
    {
        int count = 1;
        if (width > 0f && from != to)
        {
            Span<float> lines = [start - width, start, end, end + width];
            // Keeps the shares rising when the picture is mirrored.
            if (from > to) lines.Reverse();
            foreach (float line in lines)
            {
                float share = (line - from) / (to - from);
                // Lines on or beyond the edges would give empty parts. From 0 to 10 with start 2,
                // end 20 and width 2, only share 0.2 stays: two parts.
                if (share > 0f && share < 1f) cuts[count++] = share;
            }
        }
        cuts[count] = 1f;
        return count;
    }

    static DrawVertex Corner(ReadOnlySpan<DrawVertex> corners, float x, float y, Material fade)
    {
        var position = Mix(corners[0].Position, corners[1].Position, corners[2].Position, corners[3].Position, x, y);
        float alpha = Alpha(position.X, fade.FadeArea.X, fade.FadeArea.Right, fade.FadeWidth.X)
            * Alpha(position.Y, fade.FadeArea.Y, fade.FadeArea.Top, fade.FadeWidth.Y);
        // Tints aren't blended; each point takes that of the nearest corner.
        uint color = corners[x < 0.5f ? y < 0.5f ? 0 : 1 : y < 0.5f ? 3 : 2].Color;
        // 256 stands for full opacity, so that the shift by 8 leaves 255 at 255. Colours are
        // premultiplied, hence all four channels shrink.
        uint share = (uint)(alpha * 256f);
        return new DrawVertex
        {
            Position = position,
            Place = Mix(corners[0].Place, corners[1].Place, corners[2].Place, corners[3].Place, x, y),
            Color = (color & 255) * share >> 8 | ((color >> 8 & 255) * share >> 8) << 8
                | ((color >> 16 & 255) * share >> 8) << 16 | ((color >> 24) * share >> 8) << 24,
        };
    }

    static float Alpha(float at, float start, float end, float width)
    {
        // Without a width nothing fades on this axis, matching Cut, which then makes no cuts.
        if (width <= 0f) return 1f;
        if (at < start) return Math.Max(0f, 1f - (start - at) / width);
        return at > end ? Math.Max(0f, 1f - (at - end) / width) : 1f;
    }

    static Vector2 Mix(Vector2 lowerLeft, Vector2 upperLeft, Vector2 upperRight, Vector2 lowerRight, float x, float y)
    {
        var low = lowerLeft + (lowerRight - lowerLeft) * x;
        var high = upperLeft + (upperRight - upperLeft) * x;
        return low + (high - low) * y;
    }
}
