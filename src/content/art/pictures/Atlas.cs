using System.Runtime.InteropServices;

namespace kvo.content.art.pictures;

/// <summary>
/// One texture that many pictures share, so that they can be drawn together. The places are calculated before anything
/// is drawn.
/// </summary>
public sealed class Atlas
{
    /// <summary>
    /// The width of the border around each picture. It repeats the picture's edge, because a scaled picture reads half
    /// a pixel beyond it.
    /// </summary>
    const int Edge = 1;
    const int LargestSide = 2048;
    const int BytesPerPixel = 4;

    readonly List<(PictureJob Picture, int X, int Y)> m_places = [];

    Atlas(int width) => Width = width;

    public int Width { get; }
    public int Height { get; private set; }

    /// <summary>The place of each picture, counted from the upper left corner.</summary>
    public IReadOnlyList<(PictureJob Picture, int X, int Y)> Places => m_places;

    /// <summary>
    /// Packs pictures into as few textures as possible. The result doesn't depend on the order of the pictures.
    /// </summary>
    public static IReadOnlyList<Atlas> Pack(IEnumerable<PictureJob> pictures)
    {
        var sorted = pictures.OrderByDescending(picture => picture.Height).ThenByDescending(picture => picture.Width)
            .ThenBy(picture => picture.Name, StringComparer.Ordinal).ToList();
        if (sorted.Find(picture => Math.Max(picture.Width, picture.Height) + 2 * Edge > LargestSide) is { } tooLarge)
            throw new ArgumentException($"\"{tooLarge.Name}\" has {tooLarge.Width} x {tooLarge.Height} pixels; "
                + $"an atlas holds at most {LargestSide - 2 * Edge}");

        var atlases = new List<Atlas>();
        for (int taken = 0; taken < sorted.Count;)
        {
            var atlas = new Atlas(WidthFor(sorted.Skip(taken)));
            taken += atlas.Fill(CollectionsMarshal.AsSpan(sorted)[taken..]);
            atlases.Add(atlas);
        }
        return atlases;
    }

    /// <summary>Gives a picture a texture of its own, without a border.</summary>
    public static Atlas Of(PictureJob picture)
    {
        var atlas = new Atlas(picture.Width) { Height = picture.Height };
        atlas.m_places.Add((picture, 0, 0));
        return atlas;
    }

    /// <summary>Draws all pictures, as premultiplied RGBA from the upper left corner.</summary>
    public byte[] Draw()
    {
        if (m_places is [(var alone, 0, 0)]) return alone.Draw().Pixels;

        byte[] pixels = new byte[Width * Height * BytesPerPixel];
        // Unlike a parallel query, this continues even if all other threads are busy with other bundles.
        Parallel.For(0, m_places.Count, i =>
        {
            var (picture, left, top) = m_places[i];
            Copy(picture.Draw(), left, top, pixels);
        });
        return pixels;
    }

    static int WidthFor(IEnumerable<PictureJob> pictures)
    {
        long area = 0;
        int widest = 0;
        foreach (var picture in pictures)
        {
            area += (long)(picture.Width + 2 * Edge) * (picture.Height + 2 * Edge);
            widest = Math.Max(widest, picture.Width + 2 * Edge);
        }
        return Math.Min(LargestSide, Math.Max(widest, (int)Math.Ceiling(Math.Sqrt(area) * 1.05)));
    }

    /// <summary>
    /// Puts pictures into rows, the highest first, until no further row fits. Returns how many have found a place.
    /// </summary>
    int Fill(ReadOnlySpan<PictureJob> pictures)
    {
        int x = 0, y = 0, rowHeight = 0;
        foreach (var picture in pictures)
        {
            int width = picture.Width + 2 * Edge, height = picture.Height + 2 * Edge;
            if (x + width > Width)
            {
                x = 0;
                y += rowHeight;
                rowHeight = 0;
            }
            if (y + height > LargestSide) break;

            m_places.Add((picture, x + Edge, y + Edge));
            x += width;
            rowHeight = Math.Max(rowHeight, height);
        }
        Height = y + rowHeight;
        return m_places.Count;
    }

    void Copy(Picture picture, int left, int top, byte[] pixels)
    {
        var from = MemoryMarshal.Cast<byte, uint>(picture.Pixels);
        var to = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (int y = -Edge; y < picture.Height + Edge; y++)
        {
            var row = from.Slice(Math.Clamp(y, 0, picture.Height - 1) * picture.Width, picture.Width);
            int start = (top + y) * Width + left;
            row.CopyTo(to[start..]);
            to.Slice(start - Edge, Edge).Fill(row[0]);
            to.Slice(start + picture.Width, Edge).Fill(row[^1]);
        }
    }
}
