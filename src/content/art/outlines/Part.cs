using kvo.engine.drawing;
using SkiaSharp;

namespace kvo.content.art.outlines;

/// <summary>A named piece of a picture. 0, 0 is its pivot, or its upper left corner if it has a size.</summary>
public sealed class Part(string name, ContentPlace place, SKSizeI size, Slice slice,
    IReadOnlyList<Outline> outlines, string key)
{
    public string Name => name;

    /// <summary>The line on which the part begins.</summary>
    public ContentPlace Place => place;

    /// <summary>The size; empty for parts that are as large as their content.</summary>
    public SKSizeI Size => size;
    public Slice Slice => slice;

    /// <summary>Whether it lies on the ground of a map and never covers a figure, like grass.</summary>
    public bool IsFlat { get; init; }

    /// <summary>Whether it gives light at night.</summary>
    public bool IsLamp { get; init; }

    /// <summary>The colours that only units have, each with the line that uses it.</summary>
    public IReadOnlyDictionary<string, ContentPlace> UnitColors { get; init; } =
        new Dictionary<string, ContentPlace>();

    /// <summary>A text that changes when the text of the part changes.</summary>
    public string Key => key;

    public void Draw(Brush brush)
    {
        foreach (var outline in outlines) outline.Draw(brush);
    }

    public SKRect Bounds(SKMatrix place, float lineRate, bool showsDetails) =>
        Outline.Join(outlines.Select(outline => outline.Bounds(place, lineRate, showsDetails)));
}
