namespace kvo.window.text;

/// <summary>Thickens a letter all around, for the line that is drawn behind it.</summary>
static class Outline
{
    /// <summary>Thickens a letter; the result is larger by <paramref name="margin"/> on each side.</summary>
    public static byte[] Grow(byte[] coverage, int width, int height, float radius, out int margin)
    {
        margin = (int)MathF.Ceiling(radius);
        int wide = width + margin * 2;
        var grown = new byte[wide * (height + margin * 2)];
        for (int dy = -margin; dy <= margin; dy++)
            for (int dx = -margin; dx <= margin; dx++)
            {
                float share = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0f, 1f);
                if (share <= 0f) continue;

                int factor = (int)(share * 256f);
                for (int y = 0; y < height; y++)
                {
                    int to = (y + margin + dy) * wide + margin + dx;
                    for (int x = 0; x < width; x++)
                    {
                        int value = coverage[y * width + x] * factor >> 8;
                        if (value > grown[to + x]) grown[to + x] = (byte)value;
                    }
                }
            }
        return grown;
    }
}
