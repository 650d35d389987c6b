namespace kvo.content.films;

/// <summary>
/// Compresses samples to four bits each (IMA ADPCM), which a page can decode with a few lines. The size is a quarter,
/// and the difference is hardly audible.
/// </summary>
static class SmallSound
{
    internal static readonly int[] IndexSteps = [-1, -1, -1, -1, 2, 4, 6, 8];

    /// <summary>
    /// The steps by which a sample may differ from the previous one. Each is a tenth larger than the one before.
    /// </summary>
    internal static readonly int[] Steps =
    [
        7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45, 50, 55, 60, 66, 73, 80, 88, 97,
        107, 118, 130, 143, 157, 173, 190, 209, 230, 253, 279, 307, 337, 371, 408, 449, 494, 544, 598, 658, 724, 796,
        876, 963, 1060, 1166, 1282, 1411, 1552, 1707, 1878, 2066, 2272, 2499, 2749, 3024, 3327, 3660, 4026, 4428, 4871,
        5358, 5894, 6484, 7132, 7845, 8630, 9493, 10442, 11487, 12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623,
        27086, 29794, 32767,
    ];

    /// <param name="samples">Two channels side by side. In the result, one channel follows the other.</param>
    public static byte[] Pack(ReadOnlySpan<short> samples)
    {
        int half = samples.Length / 4;
        byte[] packed = new byte[half * 2];
        for (int channel = 0; channel < 2; channel++)
        {
            int value = 0, index = 0;
            for (int i = 0; i < half * 2; i++)
            {
                int code = Next(samples[i * 2 + channel], ref value, ref index);
                packed[channel * half + i / 2] |= (byte)(i % 2 == 0 ? code : code << 4);
            }
        }
        return packed;
    }

    static int Next(int sample, ref int value, ref int index)
    {
        int step = Steps[index], difference = Math.Abs(sample - value), sign = sample < value ? 8 : 0;
        int code = 0, change = step >> 3;
        for (int bit = 4; bit > 0; bit >>= 1, step >>= 1)
        {
            if (difference < step) continue;

            code |= bit;
            difference -= step;
            change += step;
        }
        value = Math.Clamp(value + (sign == 0 ? change : -change), short.MinValue, short.MaxValue);
        index = Math.Clamp(index + IndexSteps[code], 0, Steps.Length - 1);
        return code | sign;
    }
}
