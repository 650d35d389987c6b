using SkiaSharp;

namespace kvo.content.art.colours;

/// <summary>
/// The meaning of the colour names in outlines for one figure. All other names come from the palette.
/// </summary>
public sealed class ColorSet(IReadOnlyDictionary<string, string> fields)
{
    /// <summary>The colours of pictures that don't belong to a unit.</summary>
    public static readonly ColorSet Plain = WithMark("sky");

    /// <summary>The colours that are mixed into every other one.</summary>
    IReadOnlyList<(string Name, float Rate)> m_light = [];

    /// <summary>A text that changes with every colour: part of the key of each picture that uses the set.</summary>
    public string Key { get; private init; } = string.Join(' ',
        fields.OrderBy(field => field.Key, StringComparer.Ordinal).Select(field => $"{field.Key}={field.Value}"));

    public static ColorSet WithMark(string color) => new(new Dictionary<string, string> { ["mark"] = color });

    /// <summary>
    /// The same colours in another light: what is mixed into the tint is mixed into each of them. Null is daylight.
    /// </summary>
    public ColorSet In(Tint? light) => light == null ? this : new ColorSet(fields)
    {
        m_light = light.Mixed,
        Key = $"{Key} in {string.Join(' ', light.Mixed)}",
    };

    public bool Has(string name) => fields.ContainsKey(name) || Palette.TryFind(name, out _);

    public SKColor Find(Tint tint) => Mix(Mix(Find(tint.Name), tint.Mixed), m_light);

    SKColor Mix(SKColor color, IEnumerable<(string Name, float Rate)> others)
    {
        foreach (var (name, rate) in others) color = Tint.Mix(color, Find(name), rate);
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
