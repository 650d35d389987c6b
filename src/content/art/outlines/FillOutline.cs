using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>
/// A plain area, with a soft edge where shadows fall. Light becomes weaker on its way, and ends at a distance.
/// </summary>
sealed class FillOutline(SKPath path, Tint tint, float alpha, float blur, FillOutline.Light? light) : Outline
{
    /// <summary>The share of the way on which light stays as bright as at its source.</summary>
    const float BrightShare = 0.5f;

    /// <summary>Where light comes from, and how far it reaches.</summary>
    public sealed record Light(SKPoint Source, float Reach);

    public override void Draw(Brush brush)
    {
        using var paint = brush.Fill(tint, alpha);
        // The opacity of the area comes on top of that of the shader.
        var full = paint.Color.WithAlpha(byte.MaxValue);
        using var weaker = light == null ? null : SKShader.CreateRadialGradient(
            light.Source, light.Reach, [full, full, full.WithAlpha(0)], [0f, BrightShare, 1f], SKShaderTileMode.Clamp);
        paint.Shader = weaker;
        using var soft = blur > 0f ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        paint.MaskFilter = soft;
        brush.Canvas.DrawPath(path, paint);
    }

    public override SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) =>
        Placed(path, place, edge: blur * 2f);
}
