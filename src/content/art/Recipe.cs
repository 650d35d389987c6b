using kvo.content.art.colours;
using kvo.content.art.figures;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>What one unit looks like: colours and forms.</summary>
public sealed class Recipe(string name, ContentPlace place,
    IReadOnlyDictionary<string, string> written, IReadOnlyDictionary<string, string> colors) : Design(name, place)
{
    const float CutInScale = 1.5f;

    /// <summary>The ground point of a cut-in. It lies far below the picture, which ends at the chest.</summary>
    static readonly SKPoint CutInGround = new(450f, 1080f);

    public ColorSet Colors { get; } = new(colors);

    /// <summary>The colour name of the attribute.</summary>
    public string Mark => colors["mark"];

    /// <summary>The form in a field such as "hairForm"; null for none.</summary>
    public string? this[string field] => written.GetValueOrDefault(field);

    public IReadOnlyDictionary<string, string> Written => written;

    public bool Has(string field) => written.ContainsKey(field);

    public float Number(string field, float otherwise) =>
        written.TryGetValue(field, out var text) ? Measures.Number(text) : otherwise;

    public override IEnumerable<Layer> Draw(ArtLibrary art, float scale, float line)
    {
        var figure = new Figure(art, this);
        return figure.Draw(figure.Hold.Rest, scale, line);
    }

    public override IEnumerable<Layer> DrawLarge(ArtLibrary art) => DrawLarge(art, "calm");

    public IEnumerable<Layer> DrawLarge(ArtLibrary art, string mood) =>
        new StandingFigure(art, this, mood).Layers.Select(layer => layer.Drawn);

    public override Sketch CutIn(ArtLibrary art) => new(CutInSize.Width, CutInSize.Height, CutInGround,
        [.. DrawLarge(art).Select(layer => layer.Under(SKMatrix.CreateScale(CutInScale, CutInScale)))]);

    public override Sketch Face(ArtLibrary art, int size) => FaceIcon.OfUnit(art, this, size);
    public override MovingFigure Animate(ArtLibrary art) => FigureSkeleton.Build(art, this);
    public override MovingFigure AnimateLarge(ArtLibrary art) => StandingSkeleton.Build(art, this);
}
