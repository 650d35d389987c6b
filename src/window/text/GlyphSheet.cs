using FontStashSharp;

namespace kvo.window.text;

/// <summary>A texture that letters are added to until it is full.</summary>
sealed class GlyphSheet
{
    const int Side = 1024;

    // The space between letters, so that neighbours don't show when one is drawn between pixels.
    const int Gap = 1;

    readonly FontAtlas m_places = new(Side, Side, 256, null);

    public GlyphSheet(int number)
    {
        Texture = new Texture($"letters {number}", Side, Side, new byte[Side * Side * 4]) { KeepsPixels = true };
    }

    public Texture Texture { get; }

    /// <summary>Adds a letter in white with this opacity. False when there is no room left.</summary>
    public bool TryAdd(byte[] coverage, int width, int height, out int x, out int y)
    {
        x = y = 0;
        if (!m_places.AddRect(width + Gap * 2, height + Gap * 2, ref x, ref y)) return false;

        x += Gap;
        y += Gap;
        var pixels = Texture.Pixels!;
        for (int row = 0; row < height; row++)
        {
            int to = ((y + row) * Side + x) * 4;
            for (int i = row * width; i < (row + 1) * width; i++)
            {
                pixels.AsSpan(to, 4).Fill(coverage[i]);
                to += 4;
            }
        }
        Texture.NoteChange(y, y + height);
        return true;
    }
}
