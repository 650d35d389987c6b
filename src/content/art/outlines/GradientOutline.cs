using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>A rectangle that runs from one colour at its top to another at its bottom.</summary>
sealed class GradientOutline(SKRect area, Tint top, Tint bottom) : Outline
{
    public override void Draw(Brush brush)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(area.Left, area.Top), new SKPoint(area.Left, area.Bottom),
            [brush.Color(top), brush.Color(bottom)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        brush.Canvas.DrawRect(area, paint);
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) => place.MapRect(area);
}
