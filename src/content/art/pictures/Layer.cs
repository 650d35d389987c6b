using kvo.content.art.colours;
using kvo.content.art.outlines;
using SkiaSharp;

namespace kvo.content.art.pictures;

/// <summary>A part at its place in a picture.</summary>
/// <param name="LineRate">The factor for the width of every line.</param>
public sealed record Layer(Part Part, SKMatrix Place, ColorSet Colors, float LineRate = 1f, bool ShowsDetails = false)
{
    /// <summary>A text that changes when the layer would look different.</summary>
    public string Key => $"{Part.Key} {string.Join(',', Place.Values)} {LineRate:R} {ShowsDetails} {Colors.Key}";

    public SKRect Bounds => Part.Bounds(Place, LineRate, ShowsDetails);

    /// <exception cref="ContentException">The part has a colour of units, but isn't drawn for one.</exception>
    public void CheckColors()
    {
        foreach (var (color, line) in Part.UnitColors)
            if (!Colors.Has(color))
                throw new ContentException(line, $"\"{color}\" is a colour of units, and \"{Part.Name}\" isn't one");
    }

    public Layer Under(SKMatrix place) => this with { Place = place.PreConcat(Place) };

    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Concat(Place);
        Part.Draw(new Brush(canvas, Colors, LineRate, ShowsDetails));
        canvas.Restore();
    }
}
