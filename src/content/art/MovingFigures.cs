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

        bool isLarge = name.StartsWith(Large, StringComparison.Ordinal);
        if (isLarge) name = name[Large.Length..];
        if (art.Recipes.FirstOrDefault(recipe => recipe.Name == name) is { } recipe)
            return isLarge ? StandingSkeleton.Build(art, recipe) : FigureSkeleton.Build(art, recipe);
        if (!art.Poses.Enemies.TryGetValue(name, out var plan)) return null;

        return isLarge ? StandingSkeleton.Build(art, plan) : EnemySkeleton.Build(art, plan);
    }

    public static IEnumerable<MovingFigure> All(ArtLibrary art)
    {
        var figures = art.Recipes.Select(recipe => recipe.Name).Concat(art.Poses.Enemies.Keys).ToList();
        return figures.Concat(figures.Select(name => Large + name))
            .Concat(art.Effects.Select(effect => $"fx.{effect.Name}"))
            .Select(name => Find(art, name)!);
    }
}
