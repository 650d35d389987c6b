using kvo.content.art.colours;
using kvo.content.art.figures;
using kvo.content.art.outlines;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>
/// The scenery and things around figures: "background.home", "background.unit.fire", "login.garden", "album.hundred",
/// "map.pass", "map.pass.high1", "prop.tree", "point.near", "fx.ring".
/// </summary>
public static class ScenePictures
{
    static readonly SKSizeI ScreenSize = new(1280, 720);
    static readonly SKSizeI BannerSize = new(800, 360);

    /// <summary>The size of a card: the part of a banner that a frame of 400 x 166 shows, twice as large.</summary>
    static readonly SKSizeI CardSize = new(788, 320);
    const float BannerCorner = 28f, CardCorner = 22f;

    /// <summary>The width of a picture in the news, which is that of their text.</summary>
    const float NewsWidth = 720f;

    const float FilmWidth = 320f;

    static readonly HashSet<string> LooseFamilies = ["prop", "point", "cloud", "fx", "shadow"];

    /// <summary>Finds the sketch of a picture of this family, or none if the name means something else.</summary>
    public static Sketch? Find(ArtLibrary art, string name)
    {
        if (name.Split('.', 2) is ["scene", var banner]) return Enlarged(art, banner);

        int end = Math.Max(0, name.LastIndexOf('.'));
        switch (name[end..])
        {
            case ".small": return Scaled(Find(art, name[..end]), 0.25f);
            case ".news": return Find(art, name[..end]) is { } large ? Scaled(large, NewsWidth / large.Width) : null;
            case ".film": return Film(Find(art, name[..end]));
            case ".card": return Card(Find(art, name[..end]));
        }

        var family = name.Split('.')[0];
        if (family == "album") return Album(art, name);
        if (art.Find(name) is not { } part) return family == "background" ? WithMark(art, name) : null;

        return family switch
        {
            "background" or "login" => Sheet(part, ScreenSize, ColorSet.Plain),
            "banner" => Banner(art, part),
            "map" => Map(art, part),
            _ when LooseFamilies.Contains(family) =>
                Sketch.Around([new Layer(part, SKMatrix.Identity, ColorSet.Plain)]),
            _ => null,
        };
    }

    /// <summary>
    /// Writes a title on a picture: on a banner at the left of the characters, on a ribbon in the middle.
    /// </summary>
    public static Sketch WithTitle(this Sketch sketch, string drawing, string title) => sketch with
    {
        Letters = drawing.StartsWith("banner.", StringComparison.Ordinal) ? BesideFigures(sketch, title)
        : [
            new Lettering(title, new SKPoint(sketch.Width / 2f, sketch.Height / 2f + 3f), 26f,
                Align: SKTextAlign.Center),
        ],
    };

    /// <summary>
    /// A title that is too long for the room beside the characters gets slightly smaller letters, or two lines.
    /// </summary>
    static Lettering[] BesideFigures(Sketch banner, string title)
    {
        const float left = 36f, middle = 196f, lineHeight = 56f, gap = 8f, smallest = 0.85f;
        // The first layer is the landscape.
        float room = banner.Layers.Skip(1).Select(static layer => layer.Bounds.Left).Append(banner.Width).Min()
            - left - gap;
        var whole = new Lettering(title, new SKPoint(left, middle), 48f, Ink: 5f);
        if (whole.Width * smallest <= room) return Fit(whole);

        int end = EndOfFirstLine(title);
        return Fit(
            whole with { Text = title[..end], Place = new SKPoint(left, middle - lineHeight / 2f) },
            whole with { Text = title[end..], Place = new SKPoint(left, middle + lineHeight / 2f) });

        Lettering[] Fit(params Lettering[] lines)
        {
            float rate = Math.Min(1f, room / lines.Max(static line => line.Width));
            return [.. lines.Select(line => line with { Size = line.Size * rate })];
        }
    }

    /// <summary>Lines break near the middle, and rather behind a particle than inside a word.</summary>
    static int EndOfFirstLine(string title)
    {
        const string particles = "のとへにを、";
        const int insideWord = 3;
        return Enumerable.Range(1, title.Length - 1).MinBy(end =>
            Math.Abs(title.Length - 2 * end) + (particles.Contains(title[end - 1]) ? 0 : insideWord));
    }

    static Sketch? Album(ArtLibrary art, string name) =>
        art.Album.FirstOrDefault(picture => picture.Name == name) is { } picture
            ? new Sketch(ScreenSize.Width, ScreenSize.Height, SKPoint.Empty, [.. picture.Draw(art)])
            : null;

    static Sketch Banner(ArtLibrary art, Part part)
    {
        var sheet = Sheet(part, BannerSize, ColorSet.Plain) with { Corner = BannerCorner };
        var plan = art.Poses.Banners.GetValueOrDefault(part.Name[(part.Name.IndexOf('.') + 1)..]);
        return plan == null ? sheet
            : sheet with { Layers = [.. sheet.Layers, .. plan.Figures.SelectMany(figure => Figure(art, figure))] };
    }

    static IEnumerable<Layer> Figure(ArtLibrary art, BannerFigure figure)
    {
        var place = SKMatrix.CreateScaleTranslation(figure.Scale, figure.Scale, figure.Place.X, figure.Place.Y);
        var design = art.FindDesign(figure.Name)!;
        return (design is Recipe unit ? unit.DrawLarge(art, figure.Mood ?? "calm") : design.Draw(art, 1f, line: 3f))
            .Select(layer => layer.Under(place));
    }

    /// <summary>
    /// Finds a picture in the colour of an attribute: "background.unit.fire" is "background.unit" in the colour of
    /// fire.
    /// </summary>
    static Sketch? WithMark(ArtLibrary art, string name)
    {
        int dot = name.LastIndexOf('.');
        return art.Find(name[..dot]) is { } part && Palette.TryAttribute(name[(dot + 1)..], out var mark)
            ? Sheet(part, ScreenSize, ColorSet.WithMark(mark))
            : null;
    }

    /// <summary>The landscape of a banner without its characters, as a background for stories.</summary>
    static Sketch? Enlarged(ArtLibrary art, string banner)
    {
        var place = SKMatrix.CreateScaleTranslation(2f, 2f, -200f, 0f);
        return art.Find($"banner.{banner}") is { } part
            ? new Sketch(ScreenSize.Width, ScreenSize.Height, SKPoint.Empty, [new Layer(part, place, ColorSet.Plain)])
            : null;
    }

    static Sketch? Scaled(Sketch? large, float scale) => large == null ? null : large with
    {
        Width = (int)(large.Width * scale),
        Height = (int)(large.Height * scale),
        Origin = new SKPoint(large.Origin.X * scale, large.Origin.Y * scale),
        Corner = large.Corner * scale,
        Layers = [.. large.Layers.Select(layer => layer.Under(SKMatrix.CreateScale(scale, scale)))],
    };

    /// <summary>
    /// Cuts a picture to the shape of a screen. Of a banner, the right side is kept, where the characters stand.
    /// </summary>
    static Sketch? Film(Sketch? large)
    {
        if (large == null) return null;

        int width = large.Height * ScreenSize.Width / ScreenSize.Height;
        return Scaled(large with { Width = width, Origin = new SKPoint(width - large.Width, 0f), Corner = 0f },
            FilmWidth / width);
    }

    static Sketch? Card(Sketch? banner) => banner == null ? null : banner with
    {
        Width = CardSize.Width,
        Height = CardSize.Height,
        Origin = new SKPoint((CardSize.Width - banner.Width) / 2f, (CardSize.Height - banner.Height) / 2f),
        Corner = CardCorner,
    };

    static Sketch? Map(ArtLibrary art, Part part)
    {
        foreach (var map in art.Maps)
        {
            if (map.Ground == part.Name) return Sheet(part, new SKSizeI(map.Width, map.Height), ColorSet.Plain);
            if (map.Things.FirstOrDefault(thing => thing.Picture == part.Name) is { } high)
                return Sketch.Around(
                    [new Layer(part, SKMatrix.CreateTranslation(-high.Foot.X, -high.Foot.Y), ColorSet.Plain)]);
        }
        return null;
    }

    static Sketch Sheet(Part part, SKSizeI size, ColorSet colors) =>
        new(size.Width, size.Height, SKPoint.Empty, [new Layer(part, SKMatrix.Identity, colors)]);
}
