using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;
using StbImageSharp;

namespace kvo.engine.formats;

/// <summary>
/// Reads PNG and JPEG files, for pictures that come from the web, and writes PNG files, for those of the screen. The
/// pictures of the content stand in bundles, ready to draw.
/// </summary>
public static class PictureFile
{
    const int LongestSide = 8192;

    /// <exception cref="InvalidDataException">The file is no picture, or a damaged or far too big one.</exception>
    public static Texture Read(string name, byte[] file)
    {
        try
        {
            // The size is checked before the pixels are read, because a small file could claim to fill all memory.
            var info = ImageInfo.FromStream(new MemoryStream(file, writable: false));
            if (info is not { Width: <= LongestSide, Height: <= LongestSide })
                throw new InvalidDataException($"{name} is no PNG or JPEG of at most {LongestSide} pixels a side.");

            var image = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            Premultiply(image.Data);
            return new Texture(name, image.Width, image.Height, image.Data);
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw new InvalidDataException($"{name} is a damaged picture.", error);
        }
    }

    /// <summary>Makes a PNG file. Speed matters more than its size, as tests take hundreds of pictures.</summary>
    /// <param name="pixels">RGBA from the upper left corner, not premultiplied.</param>
    public static byte[] Write(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var file = new MemoryStream();
        file.Write([0x89, .. "PNG\r\n\x1A\n"u8]);

        byte[] head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        // Eight bits for each of the four colours, and none of the format's options.
        (head[8], head[9]) = (8, 6);
        WritePart(file, "IHDR"u8, head);

        var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            for (int row = 0, length = width * 4; row < height; row++)
            {
                // Each row begins with the way in which it was prepared for packing: not at all.
                zip.WriteByte(0);
                zip.Write(pixels.Slice(row * length, length));
            }
        WritePart(file, "IDAT"u8, packed.GetBuffer().AsSpan(0, (int)packed.Length));
        WritePart(file, "IEND"u8, []);
        return file.ToArray();
    }

    /// <summary>Writes the length of a part, its name, its content and the checksum of both.</summary>
    static void WritePart(MemoryStream file, ReadOnlySpan<byte> name, ReadOnlySpan<byte> content)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        int start = (int)file.Length;
        file.Write(name);
        file.Write(content);
        uint sum = Crc32.HashToUInt32(file.GetBuffer().AsSpan(start, (int)file.Length - start));
        BinaryPrimitives.WriteUInt32BigEndian(number, sum);
        file.Write(number);
    }

    static void Premultiply(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha == 255) continue;
            for (int part = i; part < i + 3; part++) pixels[part] = (byte)((pixels[part] * alpha + 127) / 255);
        }
    }
}
