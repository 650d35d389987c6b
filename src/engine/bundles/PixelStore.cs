/*
 * Compresses the pixels of a page with zlib in parts of whole rows, and restores them. Pack
 * chooses the rows per part and records them in the page; Unpack relies on that number to place
 * each part. Cut works on pixels that are already unpacked.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace kvo.engine.bundles;

/// <summary>Packs and unpacks pixels. Parts are independent, so that several threads share a big page.</summary>
static class PixelStore
{
    public const int LongestSide = 8192;

    const int BytesPerPixel = 4;
    const int BytesPerPart = 512 * 1024;

    public static StoredPage Pack(int width, int height, byte[] pixels, float density)
    {
        int stride = width * BytesPerPixel;
        if (width is < 1 or > LongestSide || height is < 1 or > LongestSide || pixels.Length != stride * height)
            throw new ArgumentException(
                $"{pixels.Length} bytes are no picture of {width} x {height}; a side has 1 to {LongestSide} pixels.");

        // Aims at 512 KB of raw pixels per part: a width of 1024 has a stride of 4096 bytes and
        // gets 128 rows. A small page is limited to its height, since ReadPage accepts no more
        // rows than that.
        int rows = Math.Clamp(BytesPerPart / stride, 1, height);
        var parts = new ReadOnlyMemory<byte>[(height + rows - 1) / rows];
        Parallel.For(0, parts.Length, i =>
        {
            var packed = new MemoryStream();
            // The stream has to be closed before the packed bytes are taken, because closing it
            // writes the end of the compressed data.
            using (var zip = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true))
                zip.Write(pixels, i * rows * stride, Math.Min(rows, height - i * rows) * stride);
            parts[i] = packed.ToArray();
        });
        return new StoredPage(width, height, density, rows, parts);
    }

    public static byte[] Unpack(StoredPage page)
    {
        int stride = page.Width * BytesPerPixel;
        // The array needs no clearing, as the parts together cover every byte, and a part that is
        // too short throws in ReadExactly.
        byte[] pixels = GC.AllocateUninitializedArray<byte>(stride * page.Height);
        if (page.Parts.Length == 1) UnpackPart(0);
        else Parallel.For(0, page.Parts.Length, UnpackPart);
        return pixels;

        void UnpackPart(int index)
        {
            int start = index * page.RowsPerPart * stride;
            // The last part may have fewer rows than the others.
            int length = Math.Min(page.RowsPerPart * stride, pixels.Length - start);
            using var zip = new ZLibStream(OpenPart(page.Parts[index]), CompressionMode.Decompress);
            zip.ReadExactly(pixels, start, length);
        }
    }

    /// <summary>Reads a part where it lies: copies of all parts would take as much memory as the whole file.</summary>
    static MemoryStream OpenPart(ReadOnlyMemory<byte> part) =>
        MemoryMarshal.TryGetArray(part, out var place)
            ? new MemoryStream(place.Array!, place.Offset, place.Count, writable: false)
            : new MemoryStream(part.ToArray());

    /// <summary>Copies the pixels of one picture out of its page.</summary>
    public static byte[] Cut(byte[] pixels, int pageWidth, StoredPicture picture)
    {
        int row = picture.Width * BytesPerPixel;
        byte[] cut = new byte[row * picture.Height];
        for (int y = 0; y < picture.Height; y++)
            Buffer.BlockCopy(pixels, ((picture.Y + y) * pageWidth + picture.X) * BytesPerPixel, cut, y * row, row);
        return cut;
    }
}
