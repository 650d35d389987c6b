using System.Globalization;

namespace kvo.engine.numbers;

/// <summary>A colour with straight alpha, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1f, 1f, 1f);
    public static readonly Color Black = new(0f, 0f, 0f);
    public static readonly Color Clear = new(1f, 1f, 1f, 0f);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Parse(string text)
    {
        if (text is not { Length: 7 or 9 } || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, null, out uint value))
            throw new FormatException($"\"{text}\" is no colour; expected #RRGGBB or #RRGGBBAA.");

        if (text.Length == 7) value = value << 8 | 255;
        return new Color((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f,
            (value & 255) / 255f);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float rate) => new(
        from.R + (to.R - from.R) * rate, from.G + (to.G - from.G) * rate,
        from.B + (to.B - from.B) * rate, from.A + (to.A - from.A) * rate);

    public static Color operator *(Color left, Color right) =>
        new(left.R * right.R, left.G * right.G, left.B * right.B, left.A * right.A);

    /// <summary>
    /// Packs the colour as the drawing list holds it: red in the lowest byte, colours multiplied by alpha. An added
    /// colour covers nothing, so its own alpha is 0.
    /// </summary>
    public uint ToPremultiplied(Blend blend = Blend.Normal)
    {
        float alpha = Math.Clamp(A, 0f, 1f);
        uint colors = Byte(R * alpha) | Byte(G * alpha) << 8 | Byte(B * alpha) << 16;
        return blend == Blend.Add ? colors : colors | Byte(alpha) << 24;
    }

    static uint Byte(float part) => (uint)(Math.Clamp(part, 0f, 1f) * 255f + 0.5f);
}
