using kvo.content.art.figures;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>
/// What somebody looks like, in all forms in which anybody can be drawn. Units have a <see cref="Recipe"/>, enemies and
/// support units an <see cref="EnemyPlan"/>.
/// </summary>
public abstract class Design(string name, ContentPlace place)
{
    protected static readonly SKSizeI CutInSize = new(900, 500);

    public string Name => name;

    /// <summary>The first line that describes it.</summary>
    public ContentPlace Place => place;

    /// <summary>The battle figure at rest, with its ground point at 0, 0.</summary>
    /// <param name="line">How many pixels wide the outline is.</param>
    public abstract IEnumerable<Layer> Draw(ArtLibrary art, float scale, float line);

    /// <summary>The large picture, with its ground point at 0, 0.</summary>
    public abstract IEnumerable<Layer> DrawLarge(ArtLibrary art);

    public abstract Sketch CutIn(ArtLibrary art);
    public abstract Sketch Face(ArtLibrary art, int size);

    /// <summary>The battle figure with its motions.</summary>
    public abstract MovingFigure Animate(ArtLibrary art);

    /// <summary>The large picture with its motions.</summary>
    public abstract MovingFigure AnimateLarge(ArtLibrary art);
}
