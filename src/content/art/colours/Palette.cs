using SkiaSharp;

namespace kvo.content.art.colours;

/// <summary>The colours of the game by name. Recipes and outlines use these names or hex.</summary>
public static class Palette
{
    static readonly Dictionary<string, SKColor> Named = new()
    {
        ["ink"] = new(0x1F, 0x25, 0x47),
        ["night"] = new(0x2E, 0x37, 0x70),
        ["paper"] = new(0xFB, 0xF6, 0xEA),
        ["line"] = new(0xDC, 0xD2, 0xBC),
        ["stone"] = new(0x8E, 0x93, 0xAD),
        ["sun"] = new(0xFF, 0xC5, 0x47),
        ["sky"] = new(0x4F, 0x7F, 0xE3),
        ["foam"] = new(0xBF, 0xE3, 0xF7),
        ["mint"] = new(0x4F, 0xCF, 0xB4),
        ["leaf"] = new(0x7C, 0xC4, 0x6B),
        ["ember"] = new(0xFF, 0x7A, 0x4D),
        ["rose"] = new(0xF2, 0x58, 0x7A),
        ["plum"] = new(0x8A, 0x5A, 0xD8),
        ["white"] = new(0xFF, 0xFF, 0xFF),
        ["wood"] = new(0xB9, 0x79, 0x4A),
        ["steel"] = new(0xD5, 0xDE, 0xEE),
        ["skin"] = new(0xFF, 0xE3, 0xCE),
        ["shade"] = new(0x5B, 0x3F, 0x9E),
        ["blush"] = new(0xE8, 0x80, 0x6E),
    };

    static readonly Dictionary<string, string> Attributes = new()
    {
        ["fire"] = "ember",
        ["water"] = "sky",
        ["wind"] = "leaf",
        ["light"] = "sun",
        ["dark"] = "plum",
    };

    /// <summary>Finds a colour by its palette name, or by six hexadecimal digits with or without "#".</summary>
    public static bool TryFind(string name, out SKColor color) =>
        Named.TryGetValue(name, out color) || TryHex(name, out color);

    /// <summary>Returns the name of a colour if there is one.</summary>
    public static string Check(string name) => TryFind(name, out _)
        ? name
        : throw new FormatException($"\"{name}\" is no colour; expected a name of the palette or #RRGGBB");

    /// <summary>Finds the colour name of an attribute such as "fire".</summary>
    public static bool TryAttribute(string attribute, out string color) =>
        Attributes.TryGetValue(attribute, out color!);

    static bool TryHex(string text, out SKColor color)
    {
        color = default;
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length != 6
            || !uint.TryParse(digits, System.Globalization.NumberStyles.AllowHexSpecifier, null, out uint value))
            return false;

        color = new SKColor(value | 0xFF000000);
        return true;
    }
}
