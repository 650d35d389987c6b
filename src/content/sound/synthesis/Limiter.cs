namespace kvo.content.sound.synthesis;

/// <summary>Keeps peaks below -1 dB. It looks ahead, so the loudness changes smoothly.</summary>
static class Limiter
{
    const float Ceiling = 0.891f;

    /// <summary>
    /// <paramref name="window"/>: for how many samples before and after a peak the loudness is reduced.
    /// </summary>
    public static void Run(Stereo sound, int window)
    {
        int length = sound.Length;
        var need = new float[length];
        bool isNeeded = false;
        for (int i = 0; i < length; i++)
        {
            float peak = Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i]));
            need[i] = peak > Ceiling ? Ceiling / peak : 1f;
            isNeeded |= peak > Ceiling;
        }
        if (!isNeeded) return;

        var least = Least(need, window);
        double sum = 0;
        int from = 0, to = 0;
        for (int i = 0; i < length; i++)
        {
            while (to < length && to <= i + window) sum += least[to++];
            while (from < i - window) sum -= least[from++];
            float gain = (float)(sum / (to - from));
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
        }
    }

    /// <summary>Finds the smallest value within the window around each place.</summary>
    static float[] Least(float[] values, int window)
    {
        var least = new float[values.Length];
        // The values at these places rise from the first to the last, so the first one is the smallest in the window.
        var rising = new int[values.Length];
        int first = 0, count = 0, next = 0;
        for (int i = 0; i < values.Length; i++)
        {
            for (; next < values.Length && next <= i + window; next++)
            {
                while (count > first && values[rising[count - 1]] >= values[next]) count--;
                rising[count++] = next;
            }
            if (rising[first] < i - window) first++;
            least[i] = values[rising[first]];
        }
        return least;
    }
}
