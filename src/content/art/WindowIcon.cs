using System.Buffers.Binary;
using kvo.content.art.colours;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>The icon of the game's window: a shrine on its island. It is drawn while the program is built.</summary>
public static class WindowIcon
{
    const int HeaderBytes = 54;

    /// <summary>The place of the shrine on its tile.</summary>
    static readonly SKMatrix Place = SKMatrix.CreateScaleTranslation(0.58f, 0.58f, 64f, 96f);

    /// <summary>Draws the icon into a BMP file, the only kind that windows take.</summary>
    public static void Draw(string file, string look)
    {
        var art = ArtLibrary.Read(look);
        var tile = KitPictures.Find(art, "kit.appicon")!;
        var shrine = new Layer(art["prop.shrine"], Place, ColorSet.Plain);
        File.WriteAllBytes(file, ToBmp((tile with { Layers = [.. tile.Layers, shrine] }).Draw("icon")));
    }

    static byte[] ToBmp(Picture picture)
    {
        using var drawn = picture.ToImage();
        using var pixels =
            new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        drawn.ReadPixels(pixels.Info, pixels.GetPixels());

        byte[] file = new byte[HeaderBytes + pixels.ByteCount];
        "BM"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(2), file.Length);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(10), HeaderBytes);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(14), HeaderBytes - 14);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(18), picture.Width);
        // A negative height means that the rows begin at the top.
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(22), -picture.Height);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(26), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(28), 32);
        pixels.GetPixelSpan().CopyTo(file.AsSpan(HeaderBytes));
        return file;
    }
}
