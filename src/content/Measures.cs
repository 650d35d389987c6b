using System.Globalization;
using SkiaSharp;

namespace kvo.content;

/// <summary>Reads the numbers of drawings and films: places, sizes, angles and frames.</summary>
static class Measures
{
    /// <summary>
    /// The largest number that makes sense. A slip of the pen beyond it would otherwise need more memory than there is.
    /// </summary>
    const float Largest = 10_000f;

    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, null, out float number) && MathF.Abs(number) <= Largest
            ? number
            : throw new FormatException($"\"{text}\" is no number from -{Largest:N0} to {Largest:N0}");

    public static SKPoint Point(string text) => text.Split(',') is [var x, var y]
        ? new SKPoint(Number(x), Number(y))
        : throw new FormatException($"\"{text}\" is no place; expected x,y");

    public static int Whole(string text, int largest = int.MaxValue) =>
        int.TryParse(text, NumberStyles.None, null, out int number) && number <= largest
            ? number
            : throw new FormatException($"\"{text}\" is no whole number from 0 to {largest:N0}");

    /// <summary>Reads a frame of a motion, or how many frames it has.</summary>
    public static int Frame(string text) => Whole(text, (int)Largest);
}
