namespace kvo.engine.drawing;

public enum FontWeight { Medium, ExtraBold, Black }

/// <summary>
/// How letters look. <paramref name="Size"/> is the em square, <paramref name="Spacing"/> is added behind every letter,
/// <paramref name="Outline"/> is the width of a line around it; all in the units that the label is measured in.
/// </summary>
public readonly record struct TextStyle(float Size, FontWeight Weight = FontWeight.Medium, float Spacing = 0f,
    float Outline = 0f);

/// <summary>
/// The picture of a letter. <paramref name="Place"/> is relative to the pen on the baseline, with y up.
/// </summary>
public readonly record struct Glyph(Texture Texture, Rect Place, Vector2 UvMin, Vector2 UvMax);

/// <summary>
/// Measures and draws letters. Measurements are the same with and without a window. A letter's width doesn't depend on
/// its neighbours, so the width of a line is the sum of its letters.
/// </summary>
public interface ITextShaper
{
    /// <summary>How far a letter moves the pen, spacing included.</summary>
    float Advance(int character, in TextStyle style);

    /// <summary>
    /// The height from the baseline to the top of the tallest letters. The middle of a line lies half way between this
    /// and <see cref="Descent"/>.
    /// </summary>
    float Ascent(in TextStyle style);

    /// <summary>The depth from the baseline to the bottom of the lowest letters, as a positive number.</summary>
    float Descent(in TextStyle style);

    /// <summary>Whether a font has this character. All others are shown as an empty box.</summary>
    bool Knows(int character);

    /// <summary>
    /// The white picture of a letter, which is tinted later; false when there is nothing to draw. With <paramref
    /// name="outline"/>, it is the picture of the letter with its outline, which is drawn first in the outline's
    /// colour.
    /// </summary>
    bool TryGetGlyph(int character, in TextStyle style, bool outline, out Glyph glyph);
}
