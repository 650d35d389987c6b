using System.Globalization;
using kvo.content.art.figures;
using kvo.content.art.outlines;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>
/// Figures that don't move: "face.haru.124" (a square of that size), "face.round.haru.124" (a disc), "small.haru" (as
/// on the battle field), "cutin.haru" (head and shoulders), "figure.haru.joy" (a large picture in a mood).
/// </summary>
public static class StillPictures
{
    const string Round = "round.";
    const float BattleScale = 0.62f;
    const float BattleLine = 2.4f;
    const float EnemyScale = 2.5f;
    const float CutInScale = 1.5f;
    static readonly SKSizeI CutInSize = new(900, 500);

    /// <summary>The ground point of a cut-in. It lies far below the picture, which ends at the chest.</summary>
    static readonly SKPoint CutInGround = new(450f, 1080f);

    /// <summary>Finds the sketch of a picture of this family, or none if the name means something else.</summary>
    public static Sketch? Find(ArtLibrary art, string name)
    {
        int dot = name.IndexOf('.');
        if (dot < 0) return null;

        var (family, figure) = (name[..dot], name[(dot + 1)..]);
        return family switch
        {
            "face" => Face(art, figure),
            "small" => Small(art, figure),
            "cutin" => CutIn(art, figure),
            "figure" => Large(art, figure),
            _ => null,
        };
    }

    static Sketch? Face(ArtLibrary art, string name)
    {
        int dot = name.LastIndexOf('.');
        if (dot < 0 || !int.TryParse(name.AsSpan(dot + 1), NumberStyles.None, null, out int size)
            || size == 0)
            return null;

        name = name[..dot];
        if (name.StartsWith(Round, StringComparison.Ordinal))
            return Face(art, $"{name[Round.Length..]}.{size}") is { } square
                ? square with { Corner = size / 2f } : null;
        if (Recipe(art, name) is { } recipe) return FaceIcon.OfUnit(art, recipe, size);
        return art.Poses.Enemies.TryGetValue(name, out var plan) ? FaceIcon.OfEnemy(art, plan, size) : null;
    }

    static Sketch? Small(ArtLibrary art, string name)
    {
        if (Recipe(art, name) is { } recipe)
        {
            var figure = new Figure(art, recipe);
            return Sketch.Around([.. figure.Draw(figure.Hold.Rest, BattleScale, BattleLine)]);
        }
        return art.Poses.Enemies.TryGetValue(name, out var plan)
            ? Sketch.Around([.. EnemyFigure.Draw(art, plan, BattleScale, BattleLine)]) : null;
    }

    static Sketch? CutIn(ArtLibrary art, string name)
    {
        if (Recipe(art, name) is { } recipe)
            return new Sketch(CutInSize.Width, CutInSize.Height, CutInGround,
                [.. Standing(art, recipe, "calm", CutInScale)]);
        if (!art.Poses.Enemies.TryGetValue(name, out var plan)) return null;

        var layers = EnemyFigure.Draw(art, plan, EnemyScale, line: 4f).ToList();
        var bounds = Outline.Join(layers.Select(layer => layer.Bounds));
        return new Sketch(CutInSize.Width, CutInSize.Height,
            new SKPoint(CutInSize.Width / 2f - bounds.MidX, CutInSize.Height / 2f - bounds.MidY), layers);
    }

    static Sketch? Large(ArtLibrary art, string name)
    {
        if (art.Poses.Enemies.TryGetValue(name, out var plan))
            return Sketch.Around([.. EnemyFigure.Draw(art, plan, EnemyScale, line: 4f)]);

        int dot = name.LastIndexOf('.');
        bool hasMood = dot > 0 && art.Poses.Standing.Moods.Any(mood => mood.Name == name[(dot + 1)..]);
        return Recipe(art, hasMood ? name[..dot] : name) is { } recipe
            ? Sketch.Around([.. Standing(art, recipe, hasMood ? name[(dot + 1)..] : "calm", 1f)])
            : null;
    }

    static IEnumerable<Layer> Standing(ArtLibrary art, Recipe recipe, string mood, float scale) =>
        new StandingFigure(art, recipe,
            mood).Layers.Select(layer => layer.Drawn.Under(SKMatrix.CreateScale(scale, scale)));

    static Recipe? Recipe(ArtLibrary art, string name) => art.Recipes.FirstOrDefault(recipe => recipe.Name == name);
}
