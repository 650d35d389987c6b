using System.Buffers.Binary;
using FontStashSharp.Interfaces;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;

namespace kvo.window.text;

/// <summary>
/// A font file. For the rasteriser, the size is the height from ascent to descent; for the game it is the em square,
/// so every size is converted.
/// </summary>
sealed class FontFace
{
    readonly IFontSource m_source;
    readonly float m_sizeFactor;

    public FontFace(byte[] file)
    {
        m_source = new StbTrueTypeSharpLoader(default).Load(file);
        float unitsPerEm = ReadShort(file, "head", 18);
        Ascent = ReadShort(file, "hhea", 4) / unitsPerEm;
        Descent = -ReadShort(file, "hhea", 6) / unitsPerEm;
        m_sizeFactor = Ascent + Descent;
    }

    /// <summary>The height above the baseline, as a share of the size.</summary>
    public float Ascent { get; }

    public float Descent { get; }

    public int? Find(int character) => m_source.GetGlyphId(character);

    /// <summary>
    /// How far a letter moves the pen, in whole units, so that letters stand on whole pixels and stay sharp.
    /// </summary>
    public int Advance(int glyph, float size)
    {
        m_source.GetGlyphMetrics(glyph, size * m_sizeFactor, out int advance, out _, out _, out _, out _);
        return advance;
    }

    /// <summary>
    /// Draws a letter: the opacity of each pixel, and the upper left corner of the picture relative to the pen, y
    /// down.
    /// </summary>
    public byte[] Rasterize(int glyph, float size, out int left, out int top, out int width, out int height)
    {
        size *= m_sizeFactor;
        m_source.GetGlyphMetrics(glyph, size, out _, out left, out top, out int right, out int bottom);
        width = Math.Max(0, right - left);
        height = Math.Max(0, bottom - top);
        var coverage = new byte[width * height];
        if (coverage.Length > 0) m_source.RasterizeGlyphBitmap(glyph, size, coverage, 0, width, height, width);
        return coverage;
    }

    static short ReadShort(byte[] file, string table, int offset)
    {
        int tables = BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(4));
        for (int i = 0; i < tables; i++)
        {
            var entry = file.AsSpan(12 + i * 16, 16);
            if (entry[0] == table[0] && entry[1] == table[1] && entry[2] == table[2] && entry[3] == table[3])
                return BinaryPrimitives.ReadInt16BigEndian(
                    file.AsSpan(BinaryPrimitives.ReadInt32BigEndian(entry[8..]) + offset));
        }
        throw new InvalidDataException($"The font file has no table \"{table}\".");
    }
}
