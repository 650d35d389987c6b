using kvo.content.art.pictures;
using kvo.engine.skeleton;

namespace kvo.content.art.figures;

/// <summary>A moving figure: the engine's bones, slots and motions, and its pictures.</summary>
/// <param name="Pictures">Their names begin with that of the figure, as several figures may share a folder.</param>
public sealed record MovingFigure(string Name, SkeletonData Skeleton, IReadOnlyList<PictureJob> Pictures)
{
    /// <summary>The motion that the figure plays by itself.</summary>
    public string FirstMotion => Skeleton.FindMotion("wait")?.name ?? Skeleton.motions[0].name;

    /// <summary>Whether the motion repeats. Effects that end are played once.</summary>
    public bool IsLoop { get; init; } = true;

    /// <summary>The width of the shadow in pixels; 0 for none.</summary>
    public float ShadowWidth { get; init; }

    /// <summary>The skeleton with all pictures drawn.</summary>
    public SkeletonData Show()
    {
        var sprites = Pictures.AsParallel().Select(picture => picture.Draw().ToSprite())
            .ToDictionary(sprite => sprite.Name);
        Skeleton.Resolve(sprites.GetValueOrDefault);
        return Skeleton;
    }
}
