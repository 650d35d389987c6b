/*
 * Turns interleaved 16-bit samples into one figure in LUFS. Blocks sends each channel through
 * Shelf and then HighPass, adds up the squares of the channels, and yields the mean power of
 * overlapping blocks. OfPeak takes the strongest block, while OfWhole averages those that pass two
 * gates. Means are taken of powers, and ToLufs converts them only afterwards.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound;

/// <summary>
/// The loudness of a sound for human ears, in LUFS: high frequencies count more, very low ones less.
/// </summary>
static class Loudness
{
    /// <summary>Measures the loudest tenth of a second, wherever it begins, for short sounds.</summary>
    public static double OfPeak(short[] samples, int channels) =>
        ToLufs(Blocks(samples, channels, Signal.Rate / 10, Signal.Rate / 100).Max());

    /// <summary>Measures a sound as a whole; pauses don't count.</summary>
    public static double OfWhole(short[] samples, int channels)
    {
        var blocks = Blocks(samples, channels, Signal.Rate * 4 / 10, Signal.Rate / 10)
            .Where(static power => ToLufs(power) > -70).ToList();
        // The second gate lies 10 below the mean of the blocks that passed the first. With a mean
        // of -20, blocks at -30 or less drop out.
        double gate = ToLufs(blocks.Average()) - 10;
        return ToLufs(blocks.Where(power => ToLufs(power) > gate).Average());
    }

    /// <summary>
    /// The tiny addend keeps the logarithm finite: zero power gives about -120.7.
    /// </summary>
    static double ToLufs(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    static IEnumerable<double> Blocks(short[] samples, int channels, int length, int step)
    {
        // The extra zeros at the end let a block begin at each step within the sound, so a sound
        // shorter than one block still yields a block.
        var power = new double[samples.Length / channels + length];
        for (int channel = 0; channel < channels; channel++)
        {
            // Each channel needs new filters, since a Biquad remembers the samples before.
            var shelf = Shelf(1681.97, 4, 0.7072);
            var high = HighPass(38.1355, 0.5003);
            for (int i = channel; i < samples.Length; i += channels)
            {
                double y = high.Run(shelf.Run(samples[i] / 32768.0));
                power[i / channels] += y * y;
            }
        }
        for (int start = 0; start + length < power.Length; start += step)
            yield return power.AsSpan(start, length).ToArray().Average();
    }

    static Biquad Shelf(double hertz, double decibels, double quality)
    {
        double k = Math.Tan(Math.PI * hertz / Signal.Rate), high = Math.Pow(10, decibels / 20), band = Math.Sqrt(high),
        scale = 1 + k / quality + k * k;
        return new Biquad((high + band * k / quality + k * k) / scale, 2 * (k * k - high) / scale,
            (high - band * k / quality + k * k) / scale,
            2 * (k * k - 1) / scale, (1 - k / quality + k * k) / scale);
    }

    static Biquad HighPass(double hertz, double quality)
    {
        double k = Math.Tan(Math.PI * hertz / Signal.Rate), scale = 1 + k / quality + k * k;
        return new Biquad(1, -2, 1, 2 * (k * k - 1) / scale, (1 - k / quality + k * k) / scale);
    }

    sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        /// <summary>
        /// The last two inputs and outputs, zero at first. Samples must therefore come in order.
        /// </summary>
        double m_x1, m_x2, m_y1, m_y2;

        public double Run(double x)
        {
            double y = b0 * x + b1 * m_x1 + b2 * m_x2 - a1 * m_y1 - a2 * m_y2;
            (m_x2, m_x1, m_y2, m_y1) = (m_x1, x, m_y1, y);
            return y;
        }
    }
}
