using System.Globalization;
using SkiaSharp;

namespace kvo.content.art.colours;

/// <summary>
/// A colour as outlines write it: "hair~shade:24" is the colour of the hair with 24 % of the shade in it,
/// mixed from left to right.
/// </summary>
public sealed record Tint(string Name, IReadOnlyList<(string Name, float Rate)> Mixed)
{
    public static Tint Parse(string text)
    {
        var parts = text.Split('~');
        return new Tint(parts[0], [.. parts.Skip(1).Select(ParseMixed)]);
    }

    /// <summary>
    /// All names that have to exist: fields of recipes, names of the palette, or hexadecimal colours.
    /// </summary>
    public IEnumerable<string> Names => Mixed.Select(mixed => mixed.Name).Prepend(Name);

    public static SKColor Mix(SKColor color, SKColor other, float rate) => new(
        Mix(color.Red, other.Red, rate), Mix(color.Green, other.Green, rate), Mix(color.Blue, other.Blue, rate));

    static byte Mix(byte part, byte other, float rate) => (byte)(part + (other - part) * rate + 0.5f);

    static (string, float) ParseMixed(string text)
    {
        int colon = text.IndexOf(':');
        if (colon < 0
            || !float.TryParse(text.AsSpan(colon + 1), NumberStyles.Float, null,
            out float percent)
            || percent is < 0 or > 100)
            throw new FormatException(
                $"\"{text}\" mixes nothing; expected a colour and 0 to 100 percent, as in \"shade:24\"");

        return (text[..colon], percent / 100f);
    }
}
