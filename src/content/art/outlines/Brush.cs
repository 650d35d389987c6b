using kvo.content.art.colours;
using kvo.engine.numbers;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>What a part needs to be drawn: where to, in which colours, with how thick lines.</summary>
public sealed class Brush(SKCanvas canvas, ColorSet colors, float lineRate, bool showsDetails)
{
    public SKCanvas Canvas => canvas;

    /// <summary>
    /// The scale of lines, which keep their width on the screen when a picture is drawn larger or smaller.
    /// </summary>
    public float LineRate => lineRate;

    /// <summary>Whether details show: those of large pictures would be dirt in small ones.</summary>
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
