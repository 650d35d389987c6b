using System.Collections.Concurrent;

namespace kvo.content.sound.synthesis;

/// <summary>
/// One period of a wave, made of its harmonics. The higher the note, the fewer of them are below the limit of hearing.
/// </summary>
static class WaveTable
{
    public const int Length = 4096;
    public const int MostHarmonics = 400;
    const double HighestTone = 16000;

    static readonly double[] Sine =
        [.. Enumerable.Range(0, Length).Select(static i => Math.Sin(2 * Math.PI * i / Length))];
    static readonly ConcurrentDictionary<(double[] Harmonics, int Count), float[]> Tables = new();

    /// <summary>
    /// Creates the table of some harmonics. Its last sample equals the first one, to interpolate between two samples.
    /// </summary>
    public static float[] Of(double[] harmonics, double highestPitch)
    {
        int count = Math.Clamp((int)(HighestTone / highestPitch), 1, harmonics.Length);
        return Tables.GetOrAdd((harmonics, count), static key => Make(key.Harmonics, key.Count));
    }

    static float[] Make(double[] harmonics, int count)
    {
        var table = new float[Length + 1];
        for (int i = 0; i <= Length; i++)
        {
            double sum = 0;
            for (int k = 1; k <= count; k++) sum += harmonics[k - 1] * Sine[k * i % Length];
            table[i] = (float)sum;
        }
        return table;
    }
}
