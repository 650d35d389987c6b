using kvo.content.art.colours;
using SkiaSharp;

namespace kvo.content.art.pictures;

/// <summary>A line of text on a picture.</summary>
/// <param name="Place">The left end, the middle or the right end of the base line.</param>
/// <param name="Ink">The width of the outline around the letters.</param>
public sealed record Lettering(
    string Text, SKPoint Place, float Size, string Weight = "ExtraBold", string Color = "white", float Ink = 0f,
        SKTextAlign Align = SKTextAlign.Left)
{
    /// <summary>The width of the text, without outline.</summary>
    public float Width => Typefaces.Split(Text, Weight).Sum(run =>
    {
        using var font = new SKFont(run.Face, Size) { Subpixel = true, LinearMetrics = true };
        return font.MeasureText(run.Text);
    });

    public void Draw(SKCanvas canvas)
    {
        var runs = Typefaces.Split(Text, Weight).Select(run =>
            (run.Text, Font: new SKFont(run.Face, Size) { Subpixel = true, Edging = SKFontEdging.Antialias })).ToList();
        var widths = runs.ConvertAll(run => run.Font.MeasureText(run.Text));
        if (Ink > 0f) Draw(canvas, runs, widths, Paint("ink", Ink * 2f));
        Draw(canvas, runs, widths, Paint(Color, 0f));
        foreach (var (_, font) in runs) font.Dispose();
    }

    void Draw(SKCanvas canvas, List<(string Text, SKFont Font)> runs, List<float> widths, SKPaint paint)
    {
        float x = Place.X - (
            Align switch { SKTextAlign.Center => widths.Sum() / 2f, SKTextAlign.Right => widths.Sum(), _ => 0f });
        for (int i = 0; i < runs.Count; i++)
        {
            canvas.DrawText(runs[i].Text, x, Place.Y, SKTextAlign.Left, runs[i].Font, paint);
            x += widths[i];
        }
        paint.Dispose();
    }

    static SKPaint Paint(string color, float line) => new()
    {
        Color = ColorSet.Plain.Find(Tint.Parse(color)),
        IsAntialias = true,
        Style = line > 0f ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
        StrokeWidth = line,
        StrokeJoin = SKStrokeJoin.Round,
    };
}
