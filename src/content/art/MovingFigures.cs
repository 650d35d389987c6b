using kvo.content.art.figures;

namespace kvo.content.art;

/// <summary>Everything that moves by its own motions.</summary>
public static class MovingFigures
{
    const string Large = "pose.";

    /// <summary>
    /// Finds a figure by its name: "haru", "moku" and "akari" on the battle field, "pose.haru" as a large picture,
    /// "fx.hit" and "fx.missile.arrow".
    /// </summary>
    public static MovingFigure? Find(ArtLibrary art, string name)
    {
        if (name.Split('.', 2) is ["fx", var effectName])
            return art.Effects.FirstOrDefault(effect => effect.Name == effectName) is { } effect
                ? EffectSkeleton.Build(art, effect) : null;

        return name.StartsWith(Large, StringComparison.Ordinal)
            ? art.FindDesign(name[Large.Length..])?.AnimateLarge(art) : art.FindDesign(name)?.Animate(art);
    }
}
