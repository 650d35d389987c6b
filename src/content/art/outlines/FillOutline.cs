using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>A plain area, with a soft edge where shadows fall.</summary>
sealed class FillOutline(SKPath path, Tint tint, float alpha, float blur) : Outline
{
    public override void Draw(Brush brush)
    {
        using var paint = brush.Fill(tint, alpha);
        using var soft = blur > 0f ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        paint.MaskFilter = soft;
        brush.Canvas.DrawPath(path, paint);
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) =>
        Placed(path, place, edge: blur * 2f);
}
