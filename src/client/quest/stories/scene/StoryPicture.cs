using System.IO.Compression;

namespace kvo.client.quest;

/// <summary>Turns small pictures of the screen into texts, for save files.</summary>
public static class StoryPicture
{
    /// <summary>One and a half times as wide as a slot, so that the picture is sharp on large screens.</summary>
    const int Width = 288, Height = 162;
    const int BytesPerPixel = 3;

    public static string Write(Texture screen)
    {
        byte[] small = Shrink(screen.Pixels!, screen.Width, screen.Height);
        var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true)) zip.Write(small);
        return Convert.ToBase64String(packed.GetBuffer(), 0, (int)packed.Length);
    }

    /// <summary>Null for a text that holds no picture.</summary>
    public static Texture? Read(string text)
    {
        byte[] small = new byte[Width * Height * BytesPerPixel];
        try
        {
            var packed = new MemoryStream(Convert.FromBase64String(text));
            using var zip = new ZLibStream(packed, CompressionMode.Decompress);
            zip.ReadExactly(small);
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or EndOfStreamException)
        {
            return null;
        }
        byte[] pixels = new byte[Width * Height * 4];
        for (int i = 0; i < Width * Height; i++)
        {
            small.AsSpan(i * BytesPerPixel, BytesPerPixel).CopyTo(pixels.AsSpan(i * 4));
            pixels[i * 4 + 3] = byte.MaxValue;
        }
        return new Texture("story", Width, Height, pixels);
    }

    /// <summary>Each small pixel is the average of the large pixels that it covers.</summary>
    static byte[] Shrink(byte[] pixels, int width, int height)
    {
        byte[] small = new byte[Width * Height * BytesPerPixel];
        for (int y = 0; y < Height; y++)
        {
            var (top, bottom) = Span(y, Height, height);
            for (int x = 0; x < Width; x++)
            {
                var (left, right) = Span(x, Width, width);
                for (int part = 0; part < BytesPerPixel; part++)
                {
                    int sum = 0;
                    for (int row = top; row < bottom; row++)
                        for (int column = left; column < right; column++)
                            sum += pixels[(row * width + column) * 4 + part];
                    small[(y * Width + x) * BytesPerPixel + part] = (byte)(sum / ((bottom - top) * (right - left)));
                }
            }
        }
        return small;
    }

    /// <summary>The large pixels that a small one covers; at least one.</summary>
    static (int Start, int End) Span(int place, int count, int ofAll)
    {
        int start = place * ofAll / count;
        return (start, Math.Max(start + 1, (place + 1) * ofAll / count));
    }
}
