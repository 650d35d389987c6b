using kvo.engine.sound;

namespace kvo.content.sound.synthesis;

/// <summary>The few formulas that all sounds share.</summary>
static class Signal
{
    public const int Rate = Mixer.Rate;

    /// <summary>The number of samples after which changing values (pitch, filters) are calculated again.</summary>
    public const int BlockLength = 32;

    const double SixtyDecibels = 6.9078;

    public static double Amp(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>The loudness of a tone that is down by 60 dB after some seconds.</summary>
    public static double Fall(double time, double seconds) =>
        seconds > 0 ? Math.Exp(-SixtyDecibels * time / seconds) : 0;

    /// <summary>The factor from each sample to the next for a tone that is down by 60 dB after some seconds.</summary>
    public static double FallPerSample(double seconds) => Fall(1.0 / Rate, seconds);

    public static int ToSamples(double seconds) => Round(seconds * Rate);

    public static int Round(double number) => (int)Math.Floor(number + 0.5);

    public static short ToShort(double sample) =>
        (short)Math.Clamp(Math.Floor(32767 * sample + 0.5), short.MinValue, short.MaxValue);

    /// <summary>Fades the last hundredth of a second to zero.</summary>
    public static void FadeEnd(Span<float> samples)
    {
        int length = Math.Min(Rate / 100, samples.Length);
        for (int i = 1; i <= length; i++) samples[^i] *= (float)i / length;
    }
}
