namespace kvo.engine.drawing;

/// <summary>Turns pictures into quads: stretched, sliced, tiled or partly filled.</summary>
public static class SpriteQuads
{
    /// <summary>
    /// Fills <paramref name="place"/> with a picture; the rectangle is in units of <paramref name="matrix"/>. <paramref
    /// name="pixelsPerUnit"/> says how many of the picture's units one of the matrix takes: 1 on a canvas,
    /// 100 in the world.
    /// </summary>
    /// <param name="shown">The part of the place in which the picture shows; none for all of it.</param>
    public static void AddSprite(this DrawList list, Sprite sprite, Rect place, in Matrix3x2 matrix, uint color,
        SpriteMode mode = SpriteMode.Simple, float pixelsPerUnit = 1f, Rect? shown = null)
    {
        if (mode == SpriteMode.Sliced && !sprite.Slice.IsEmpty)
            AddSliced(list, sprite, place, matrix, color, pixelsPerUnit, shown);
        else if (mode == SpriteMode.Tiled) AddTiled(list, sprite, place, matrix, color, pixelsPerUnit, shown);
        else
        {
            var (uvMin, uvMax) = sprite.Uv;
            AddShown(list, sprite.Texture, place, uvMin, uvMax, matrix, color, shown);
        }
    }

    /// <summary>Adds what lies in the shown part, with the same piece of the picture.</summary>
    static void AddShown(DrawList list, Texture texture, Rect part, Vector2 uvMin, Vector2 uvMax, in Matrix3x2 matrix,
        uint color, Rect? shown)
    {
        if (shown is { } window)
        {
            var min = Vector2.Max(part.Min, window.Min);
            var max = Vector2.Min(part.Max, window.Max);
            if (min.X >= max.X || min.Y >= max.Y) return;

            var scale = (uvMax - uvMin) / part.Size;
            (uvMin, uvMax) = (uvMin + new Vector2(min.X - part.X, part.Top - max.Y) * scale,
                uvMin + new Vector2(max.X - part.X, part.Top - min.Y) * scale);
            part = Rect.FromCorners(min, max);
        }
        list.AddQuad(texture, part, uvMin, uvMax, matrix, color);
    }

    static void AddSliced(DrawList list, Sprite sprite, Rect place, in Matrix3x2 matrix, uint color,
        float pixelsPerUnit, Rect? shown)
    {
        var slice = sprite.Slice;
        // Edges that don't fit side by side shrink together.
        float shrinkX =
            Math.Min(1f, place.Width * pixelsPerUnit / Math.Max(1, slice.Left + slice.Right)) / pixelsPerUnit;
        float shrinkY =
            Math.Min(1f, place.Height * pixelsPerUnit / Math.Max(1, slice.Top + slice.Bottom)) / pixelsPerUnit;
        Span<float> x = [place.X, place.X + slice.Left * shrinkX, place.Right - slice.Right * shrinkX, place.Right];
        Span<float> y = [place.Top, place.Top - slice.Top * shrinkY, place.Y + slice.Bottom * shrinkY, place.Y];
        var (uvMin, uvMax) = sprite.Uv;
        var texel = (uvMax - uvMin) / sprite.Size;
        Span<float> u = [uvMin.X, uvMin.X + slice.Left * texel.X, uvMax.X - slice.Right * texel.X, uvMax.X];
        Span<float> v = [uvMin.Y, uvMin.Y + slice.Top * texel.Y, uvMax.Y - slice.Bottom * texel.Y, uvMax.Y];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var part = new Rect(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]);
                if (part.Width <= 0f || part.Height <= 0f) continue;

                AddShown(list, sprite.Texture, part, new Vector2(u[column], v[row]),
                    new Vector2(u[column + 1], v[row + 1]), matrix, color, shown);
            }
    }

    /// <summary>Repeats a picture from the lower left corner on; the last column and row are cut.</summary>
    static void AddTiled(DrawList list, Sprite sprite, Rect place, in Matrix3x2 matrix, uint color, float pixelsPerUnit,
        Rect? shown)
    {
        var (uvMin, uvMax) = sprite.Uv;
        float width = sprite.Width / pixelsPerUnit;
        float height = sprite.Height / pixelsPerUnit;
        for (float y = place.Y; y < place.Top; y += height)
            for (float x = place.X; x < place.Right; x += width)
            {
                var part = new Rect(x, y, Math.Min(width, place.Right - x), Math.Min(height, place.Top - y));
                var share = new Vector2(part.Width / width, part.Height / height);
                AddShown(list, sprite.Texture, part, new Vector2(uvMin.X, uvMax.Y - (uvMax.Y - uvMin.Y) * share.Y),
                    new Vector2(uvMin.X + (uvMax.X - uvMin.X) * share.X, uvMax.Y), matrix, color, shown);
            }
    }
}
