using SkiaSharp;

namespace kvo.content.art.colours;

/// <summary>The meaning of the colour names in outlines for one figure. All other names come from the
/// palette.</summary>
public sealed class ColorSet(IReadOnlyDictionary<string, string> fields)
{
    /// <summary>The colours of pictures that don't belong to a unit.</summary>
    public static readonly ColorSet Plain = WithMark("sky");

    /// <summary>A text that changes with every colour: part of the key of each picture that uses the set.</summary>
    public string Key { get; } = string.Join(' ', fields.OrderBy(field => field.Key, StringComparer.Ordinal)
        .Select(field => $"{field.Key}={field.Value}"));

    public static ColorSet WithMark(string color) => new(new Dictionary<string, string> { ["mark"] = color });

    public SKColor Find(Tint tint)
    {
        var color = Find(tint.Name);
        foreach (var (name, rate) in tint.Mixed) color = Tint.Mix(color, Find(name), rate);
        return color;
    }

    SKColor Find(string name)
    {
        if (fields.TryGetValue(name, out var own)) name = own;
        return Palette.TryFind(name, out var color)
            ? color
            : throw new InvalidOperationException($"No colour is called \"{name}\".");
    }
}
