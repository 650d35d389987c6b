using kvo.content.art.colours;
using kvo.content.art.figures;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.album;

/// <summary>A great moment or a place of a story, composed of figures and scenery from back to front.</summary>
public sealed class AlbumPicture(string name)
{
    /// <summary>
    /// The width of outlines in pixels. Figures that are small, because they are far away, have thinner ones.
    /// </summary>
    const float Outline = 3f;

    /// <summary>The slots of a figure with its weapons.</summary>
    static readonly HashSet<string> Weapons = ["weapon", "weapon2", "arrow"];

    public string Name => name;
    public List<AlbumThing> Things { get; } = [];

    public IEnumerable<Layer> Draw(ArtLibrary art) => Things.SelectMany(thing => Draw(art, thing)
        .Select(layer => layer.Under(thing.Place) with { Colors = layer.Colors.In(thing.Light) }));

    static IEnumerable<Layer> Draw(ArtLibrary art, AlbumThing thing)
    {
        if (art.Find(thing.Name) is { } part) return [new Layer(part, SKMatrix.Identity, ColorSet.Plain)];

        float line = Outline / MathF.Max(1f, MathF.Abs(thing.Place.ScaleY));
        var design = art.FindDesign(thing.Name)!;
        if (design is not Recipe unit) return design.Draw(art, 1f, line);

        var figure = new Figure(art, unit);
        return figure.Draw(figure.Adapt(thing.Pose, figure.Hold), 1f, line,
            slot => !thing.IsBare || !Weapons.Contains(slot.Name));
    }
}
