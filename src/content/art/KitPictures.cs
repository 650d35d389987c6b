using System.Globalization;
using kvo.content.art.colours;
using kvo.content.art.outlines;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art;

/// <summary>
/// The UI kit, icons and signs. "kit.panel" has its own size; "icon.gold.48" is drawn anew for 48 x 48 pixels,
/// "icon.gold" alone for the size of its outlines.
/// </summary>
public static class KitPictures
{
    const int IconSize = 64;
    const int GlyphSize = 40;

    const string LitTab = "kit.lit.";
    const int LitIconSize = 54;

    /// <summary>The families of icons, with the size for which their outlines are made.</summary>
    static readonly Dictionary<string, int> IconSizes =
        new() { ["glyph"] = GlyphSize, ["icon"] = IconSize, ["job"] = IconSize, ["attribute"] = IconSize };

    public static bool IsIcon(string name) => IconSizes.ContainsKey(name.Split('.')[0]);

    /// <summary>Whether a drawing belongs to the kit, which every screen needs.</summary>
    public static bool IsKit(string name) => name.StartsWith("kit.", StringComparison.Ordinal) || IsIcon(name);

    /// <summary>Finds the sketch of a picture of this family, or none if the name means something else.</summary>
    public static Sketch? Find(ArtLibrary art, string name)
    {
        var family = name[..Math.Max(0, name.IndexOf('.'))];
        if (name.StartsWith(LitTab, StringComparison.Ordinal)) return Lit(art, name[LitTab.Length..]);
        if (family == "kit") return art.Find(name) is { } part ? WithName(Kit(part), name) : null;
        if (!IconSizes.TryGetValue(family, out int drawn)) return null;
        if (art.Find(name) is { } own) return Icon(own, drawn, drawn);

        int dot = name.LastIndexOf('.');
        return art.Find(name[..dot]) is { } sized
            && int.TryParse(name.AsSpan(dot + 1), NumberStyles.None, null, out int size)
            && size > 0
            ? Icon(sized, drawn, size)
            : null;
    }

    /// <summary>Draws a lit tab with its icon, which is larger than usual.</summary>
    static Sketch? Lit(ArtLibrary art, string icon)
    {
        if (art.Find($"icon.{icon}") is not { } part) return null;

        var tab = Kit(art["kit.lit"]);
        var place = SKMatrix.CreateTranslation((tab.Width - LitIconSize) / 2f, 9f);
        return tab with
        {
            Layers =
            [
                .. tab.Layers, .. Icon(part, IconSize, LitIconSize).Layers.Select(layer => layer.Under(place)),
            ],
        };
    }

    static Sketch Kit(Part part) =>
        new(part.Size.Width, part.Size.Height, SKPoint.Empty,
            [new Layer(part, SKMatrix.Identity, ColorSet.Plain)])
        {
            Slice = part.Slice,
        };

    /// <summary>
    /// Writes the name of a rarity, such as "SR", on its sign. On the colourful sign the letters need an outline.
    /// </summary>
    static Sketch WithName(Sketch sketch, string name)
    {
        if (!name.StartsWith("kit.rarity.", StringComparison.Ordinal)) return sketch;

        var rarity = name[(name.LastIndexOf('.') + 1)..];
        var middle = new SKPoint(sketch.Width / 2f, sketch.Height / 2f + 7f);
        return sketch with
        {
            Letters = [rarity is "SSR" or "虹"
                ? new Lettering(rarity, middle, 20f, "Black", Ink: 2f, Align: SKTextAlign.Center)
                : new Lettering(rarity, middle, 20f, "Black", "ink", Align: SKTextAlign.Center)],
        };
    }

    static Sketch Icon(Part part, int drawn, int size)
    {
        float scale = (float)size / drawn;
        float lineRate = drawn == GlyphSize ? 1f : Ink(size) / (3f * scale);
        var layer = new Layer(part, SKMatrix.CreateScale(scale, scale), ColorSet.Plain, lineRate);
        return new Sketch(size, size, SKPoint.Empty, [layer.Under(Fit(layer.Bounds, size))]);
    }

    /// <summary>
    /// Moves a drawing into the middle of its square. If it doesn't fit, it is moved, and made smaller if necessary.
    /// </summary>
    static SKMatrix Fit(SKRect bounds, int size)
    {
        float shrink = Math.Min(1f, size / Math.Max(bounds.Width, bounds.Height));
        float x = Math.Max(-bounds.Left * shrink, Math.Min(size / 2f, size - bounds.Right * shrink));
        float y = Math.Max(-bounds.Top * shrink, Math.Min(size / 2f, size - bounds.Bottom * shrink));
        return SKMatrix.CreateScaleTranslation(shrink, shrink, x, y);
    }

    /// <summary>How many pixels wide the outline of an icon is.</summary>
    static float Ink(int size) => size switch { < 34 => 2.3f, < 44 => 2.6f, _ => 3f };
}
