using kvo.content.art.colours;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.sheets;

/// <summary>A sheet with pictures side by side, stretched and tinted as on the screens, with labels.</summary>
sealed class SheetCanvas : IDisposable
{
    readonly SKBitmap m_bitmap;
    readonly SKCanvas m_canvas;

    public SheetCanvas(int width, int height, string color)
    {
        m_bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        m_canvas = new SKCanvas(m_bitmap);
        m_canvas.Clear(ColorSet.Plain.Find(Tint.Parse(color)));
    }

    /// <summary>
    /// Draws a picture with its upper left corner at x, y; another size stretches it between its slices.
    /// </summary>
    public void Put(Picture picture, float x, float y, float? width = null, float? height = null, string? tint = null,
        float alpha = 1f)
    {
        using var image = picture.ToImage();
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        using var filter = tint == null
            ? null : SKColorFilter.CreateBlendMode(ColorSet.Plain.Find(Tint.Parse(tint)), SKBlendMode.Modulate);
        paint.ColorFilter = filter;
        var area = SKRect.Create(x, y, width ?? picture.Width, height ?? picture.Height);
        if (picture.Slice.IsEmpty)
        {
            m_canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            return;
        }
        var slice = picture.Slice;
        var middle = new SKRectI(slice.Left, slice.Top, picture.Width - slice.Right, picture.Height - slice.Bottom);
        m_canvas.DrawImageNinePatch(image, middle, area, SKFilterMode.Linear, paint);
    }

    /// <summary>Draws a picture with its pivot at x, y.</summary>
    public void Stand(Picture picture, float x, float y, float scale = 1f)
    {
        using var image = picture.ToImage();
        m_canvas.Save();
        m_canvas.Translate(x, y);
        m_canvas.Scale(scale);
        var place = SKRect.Create(-picture.Pivot.X * picture.Width, -(1f - picture.Pivot.Y) * picture.Height,
            picture.Width, picture.Height);
        m_canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        m_canvas.Restore();
    }

    /// <summary>Draws an image anywhere, turned and scaled.</summary>
    public void Put(SKImage image, SKMatrix place, float alpha)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)), IsAntialias = true };
        m_canvas.Save();
        m_canvas.Concat(place);
        m_canvas.DrawImage(image, 0f, 0f, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        m_canvas.Restore();
    }

    /// <summary>Writes a line; x is its left, middle or right end, y its base line.</summary>
    public void Write(string text, float x, float y, float size = 17f, string weight = "Medium", string color = "ink",
        SKTextAlign align = SKTextAlign.Left) =>
        new Lettering(text, new SKPoint(x, y), size, weight, color, Align: align).Draw(m_canvas);

    public void Save(string file)
    {
        using var data = m_bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    public void Dispose()
    {
        m_canvas.Dispose();
        m_bitmap.Dispose();
    }
}
