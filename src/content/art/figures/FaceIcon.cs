using kvo.content.art.colours;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>
/// The square picture of a face in front of rays. It has no frame; a strip may cover its lower quarter.
/// </summary>
public static class FaceIcon
{
    /// <summary>The size for which the design is made. Pictures can be drawn in any other size.</summary>
    const float DesignSize = 160f;
    const float UnitScale = 1.38f;

    /// <summary>How many pixels wide the outline is, in every size.</summary>
    const float Line = 3f;

    static readonly SKPoint Neck = new(80f, 120f);
    static readonly HashSet<string> Hidden = ["legF", "legN", "skirt", "weapon", "weapon2", "arrow"];

    public static Sketch OfUnit(ArtLibrary art, Recipe recipe, int size)
    {
        var figure = new Figure(art, recipe);
        var pose = figure.Hold.Rest.With(("armF", 20f), ("foreF", 10f), ("armN", -8f), ("foreN", 10f));
        float scale = UnitScale * size / DesignSize;
        var neck = figure.Place(art.Moves.Joint("head"), pose).MapPoint(0f, 0f);
        var place = SKMatrix.CreateTranslation((Neck.X - neck.X * UnitScale) * size / DesignSize,
            (Neck.Y - neck.Y * UnitScale) * size / DesignSize);
        var layers = figure.Draw(pose, scale, Line, slot => !Hidden.Contains(slot.Name))
            .Where(layer => layer.Part.Name != "headwear.feather");
        return Square(art, "face.back", recipe.Colors, size, layers.Select(layer => layer.Under(place)));
    }

    public static Sketch OfEnemy(ArtLibrary art, EnemyPlan plan, int size)
    {
        float zoom = size / DesignSize;
        var place = SKMatrix.CreateTranslation(plan.IconPlace.X * zoom, plan.IconPlace.Y * zoom);
        var layers = plan.Draw(art, plan.IconScale * zoom, Line).Select(layer => layer.Under(place));
        return Square(art, plan.IsSupport ? "face.back.support" : "face.back.enemy", ColorSet.Plain, size, layers);
    }

    static Sketch Square(ArtLibrary art, string back, ColorSet colors, int size, IEnumerable<Layer> face)
    {
        float zoom = size / DesignSize;
        return new Sketch(size, size, SKPoint.Empty,
            [new Layer(art[back], SKMatrix.CreateScale(zoom, zoom), colors),
            .. face.Select(layer => layer with { ShowsDetails = true })]);
    }
}
