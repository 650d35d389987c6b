using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>The pictures of one skeleton. Slots that show the same parts share one.</summary>
public sealed class FigurePictures(ArtLibrary art, colours.ColorSet colors, string figure)
{
    /// <summary>
    /// The width of outlines. Battle figures are shown smaller than they are drawn, which makes the outline 2.4 pixels
    /// wide on the screen.
    /// </summary>
    public const float Line = 2.4f / 0.62f;

    readonly Dictionary<string, string> m_names = [];
    readonly List<PictureJob> m_jobs = [];

    public IReadOnlyList<PictureJob> Jobs => m_jobs;

    /// <summary>
    /// Adds a picture of these parts and returns its name. The parts' pivot becomes that of the picture.
    /// </summary>
    public string Add(string name, params IReadOnlyList<string> parts)
    {
        var key = string.Join('+', parts);
        if (m_names.TryGetValue(key, out var known)) return known;

        m_names.Add(key, $"{figure}.{name}");
        return Add(name, Draw(parts));
    }

    /// <summary>Adds a picture of a part with a colour over it.</summary>
    public string AddVeiled(string name, string veil, string part) => Add(name, Draw([part]) with { Veil = veil });

    /// <summary>Adds a picture of a whole figure.</summary>
    public string Add(string name, IEnumerable<Layer> layers) => Add(name, Sketch.Around([.. layers]));

    string Add(string name, Sketch sketch)
    {
        name = $"{figure}.{name}";
        // These pictures are shown smaller than they are drawn. More pixels would give them rough edges.
        m_jobs.Add(new PictureJob(name, sketch, density: 1f));
        return name;
    }

    Sketch Draw(IReadOnlyList<string> parts) =>
        Sketch.Around([.. parts.Select(part => new Layer(art[part], SKMatrix.Identity, colors, Line / 3f))]);
}
