using kvo.content.art.pictures;
using kvo.engine.skeleton;

namespace kvo.content.art.figures;

/// <summary>A figure that moves: the engine's bones, slots and motions, and the pictures that it is made of.</summary>
public sealed record MovingFigure(string Name, SkeletonData Skeleton, IReadOnlyList<PictureJob> Pictures)
{
    /// <summary>The motion that the figure plays by itself.</summary>
    public string FirstMotion => Skeleton.FindMotion("wait")?.name ?? Skeleton.motions[0].name;

    /// <summary>Whether the motion begins again and again; effects that end play once.</summary>
    public bool IsLoop { get; init; } = true;

    /// <summary>The width of the shadow in pixels; nothing for whatever casts none.</summary>
    public float ShadowWidth { get; init; }

    /// <summary>Gives the skeleton with all its pictures drawn, ready to be shown.</summary>
    public SkeletonData Show()
    {
        var sprites = Pictures.AsParallel().Select(picture => picture.Draw().ToSprite())
            .ToDictionary(sprite => sprite.Name);
        Skeleton.Resolve(sprites.GetValueOrDefault);
        return Skeleton;
    }
}
