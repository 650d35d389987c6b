using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>Everything that a part needs to be drawn: the canvas, the colours, and the width of lines.</summary>
public sealed class Brush(SKCanvas canvas, ColorSet colors, float lineRate, bool showsDetails)
{
    public SKCanvas Canvas => canvas;

    /// <summary>Whether details are drawn. In small pictures they would look like dirt.</summary>
    public bool ShowsDetails => showsDetails;

    public SKPaint Fill(Tint tint, float alpha = 1f) => new()
    {
        IsAntialias = true,
        Color = Color(tint, alpha),
    };

    public SKPaint Line(Tint tint, float width, float alpha = 1f) => new()
    {
        IsAntialias = true,
        Color = Color(tint, alpha),
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width * lineRate,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    public SKColor Color(Tint tint, float alpha = 1f) => colors.Find(tint).WithAlpha((byte)(alpha * 255f + 0.5f));
}
