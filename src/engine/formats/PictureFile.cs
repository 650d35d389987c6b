using kvo.engine.drawing;
using StbImageSharp;

namespace kvo.engine.formats;

/// <summary>
/// Reads PNG and JPEG files, for pictures that come from the web. Those of the content stand in bundles, ready to draw.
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
            if (ImageInfo.FromStream(new MemoryStream(file, writable: false)) is not { Width: <= LongestSide,
                Height: <= LongestSide })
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
