namespace kvo.engine.drawing;

public enum FontWeight { Medium, ExtraBold, Black }

/// <summary>
/// How letters look. <paramref name="Size"/> is the em square, <paramref name="Spacing"/> is added behind every letter,
/// <paramref name="Outline"/> is the width of a line around it; all in the units that the label is measured in.
/// </summary>
public readonly record struct TextStyle(float Size, FontWeight Weight = FontWeight.Medium, float Spacing = 0f,
    float Outline = 0f);

/// <summary>
/// One letter's picture. <paramref name="Place"/> is seen from the pen's place on the baseline, y up.
/// </summary>
public readonly record struct Glyph(Texture Texture, Rect Place, Vector2 UvMin, Vector2 UvMax);

/// <summary>
/// Knows the letters. Measures come out the same with and without a window. A letter's width doesn't depend on its
/// neighbours, so lines can be broken by adding up.
/// </summary>
public interface ITextShaper
{
    /// <summary>How far a letter moves the pen, spacing included.</summary>
    float Advance(int character, in TextStyle style);

    /// <summary>The width of a run of letters without a line break.</summary>
    float Measure(ReadOnlySpan<char> text, in TextStyle style);

    /// <summary>
    /// The height from the baseline to the top of the tallest letters. The middle of a line lies half way between this
    /// and <see cref="Descent"/>.
    /// </summary>
    float Ascent(in TextStyle style);

    /// <summary>The depth from the baseline to the bottom of the lowest letters, as a positive number.</summary>
    float Descent(in TextStyle style);

    /// <summary>Whether some font has a letter for it; an empty box stands for all others.</summary>
    bool Knows(int character);

    /// <summary>
    /// The white picture of a letter, which is tinted later; false when there is nothing to draw. With <paramref
    /// name="outline"/>, it is the picture of the letter with its outline, which is drawn first in the outline's
    /// colour.
    /// </summary>
    bool TryGetGlyph(int character, in TextStyle style, bool outline, out Glyph glyph);
}
