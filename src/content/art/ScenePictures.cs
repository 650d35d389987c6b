using kvo.content.art.colours;
using kvo.content.art.figures;
using kvo.content.art.outlines;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>
/// What figures stand in front of, on and beside: "background.home", "background.unit.fire", "login.garden", "map.pass",
/// "map.pass.high1", "prop.tree", "point.near", "fx.ring".
/// </summary>
public static class ScenePictures
{
    static readonly SKSizeI ScreenSize = new(1280, 720);
    static readonly SKSizeI BannerSize = new(800, 360);
    static readonly HashSet<string> LooseFamilies = ["prop", "point", "cloud", "fx"];

    /// <summary>The sketch of a picture of this family, or none if the name means something else.</summary>
    public static Sketch? Find(ArtLibrary art, string name)
    {
        var family = name.Split('.')[0];
        if (art.Find(name) is not { } part) return family == "background" ? WithMark(art, name) : null;

        return family switch
        {
            "background" or "login" => Sheet(part, ScreenSize, ColorSet.Plain),
            "banner" => Banner(art, part),
            "map" => Map(art, part),
            _ when LooseFamilies.Contains(family) => Sketch.Around([new Layer(part, SKMatrix.Identity, ColorSet.Plain)]),
            _ => null,
        };
    }

    /// <summary>The title of a banner, at its left where nobody stands.</summary>
    public static Sketch WithTitle(Sketch banner, string title) =>
        banner with { Letters = [new Lettering(title, new SKPoint(36f, 196f), 48f, Ink: 5f)] };

    static Sketch Banner(ArtLibrary art, Part part)
    {
        var sheet = Sheet(part, BannerSize, ColorSet.Plain);
        var plan = art.Poses.Banners.GetValueOrDefault(part.Name[(part.Name.IndexOf('.') + 1)..]);
        return plan == null ? sheet : sheet with { Layers = [.. sheet.Layers, .. plan.Figures.SelectMany(figure => Figure(art, figure))] };
    }

    static IEnumerable<Layer> Figure(ArtLibrary art, BannerFigure figure)
    {
        var place = SKMatrix.CreateTranslation(figure.Place.X, figure.Place.Y);
        if (figure.Name.StartsWith("enemy.", StringComparison.Ordinal))
            return EnemyFigure.Draw(art, art.Poses.Enemies[figure.Name[6..]], figure.Scale, line: 3f * figure.Scale).Select(layer => layer.Under(place));

        var standing = new StandingFigure(art, art.Recipes.First(recipe => recipe.Name == figure.Name), figure.Mood ?? "calm");
        return standing.Layers.Select(layer => layer.Drawn.Under(place.PreConcat(SKMatrix.CreateScale(figure.Scale, figure.Scale))));
    }

    /// <summary>"background.unit.fire" is "background.unit" in the colour of fire.</summary>
    static Sketch? WithMark(ArtLibrary art, string name)
    {
        int dot = name.LastIndexOf('.');
        return art.Find(name[..dot]) is { } part && Palette.TryAttribute(name[(dot + 1)..], out var mark)
            ? Sheet(part, ScreenSize, ColorSet.WithMark(mark))
            : null;
    }

    static Sketch? Map(ArtLibrary art, Part part)
    {
        foreach (var map in art.Maps)
        {
            if (map.Ground == part.Name) return Sheet(part, new SKSizeI(map.Width, map.Height), ColorSet.Plain);
            if (map.Things.FirstOrDefault(thing => thing.Picture == part.Name) is { } high)
                return Sketch.Around([new Layer(part, SKMatrix.CreateTranslation(-high.Foot.X, -high.Foot.Y), ColorSet.Plain)]);
        }
        return null;
    }

    static Sketch Sheet(Part part, SKSizeI size, ColorSet colors) =>
        new(size.Width, size.Height, SKPoint.Empty, [new Layer(part, SKMatrix.Identity, colors)]);
}
