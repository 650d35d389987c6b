/*
 * Filters the samples of one side in place, block by block; each filter works on the result of the
 * one before. Run calls Set to place the filters before the first block, and before every block if
 * sweep or wobble moves them.
 */
namespace kvo.content.sound.synthesis;

/// <summary>The filters of one side, in the order lp, hp, bp, vowel.</summary>
sealed class FilterRow(Layer layer, in Note note)
{
    /// <summary>The formants that turn a saw into an "ah".</summary>
    static readonly (double Hertz, double Gain)[] Vowel = [(880, 2), (1375, 1.2), (3080, 0.6), (4070, 0.36)];

    const double VowelQuality = 9;

    readonly double m_pitch = note.Hertz;
    readonly double m_bright = note.Bright;
    readonly SoundFilter[] m_vowel = layer.HasVowel
        ? Array.ConvertAll(Vowel, static tone => new SoundFilter(tone.Hertz, VowelQuality)) : [];
    readonly bool m_isMoving = layer.Sweep.Depth != 0 || layer.Wobble.Depth != 0;
    SoundFilter m_low, m_high, m_band;
    bool m_isSet;

    public void Run(Span<double> samples, double time)
    {
        // The places are computed once per call, so they stay constant within a block.
        if (m_isMoving || !m_isSet) Set(time);
        if (layer.Low != null)
            for (int i = 0; i < samples.Length; i++) samples[i] = m_low.LowPass(samples[i]);
        if (layer.High != null)
            for (int i = 0; i < samples.Length; i++) samples[i] = m_high.HighPass(samples[i]);
        if (layer.Band != null)
            for (int i = 0; i < samples.Length; i++) samples[i] = m_band.BandPass(samples[i]);
        if (layer.HasVowel)
            for (int i = 0; i < samples.Length; i++) samples[i] = Sing(samples[i]);
    }

    void Set(double time)
    {
        m_isSet = true;
        double octaves = layer.Sweep.Depth * Signal.Fall(time, layer.Sweep.Time)
            + layer.Wobble.Depth * Math.Sin(2 * Math.PI * layer.Wobble.Time * time);
        // Movement is in octaves: 1 doubles a frequency and -1 halves it.
        double move = Math.Pow(2, octaves);
        // Brightness moves only the low-pass: 4000 Hz with a brightness of 0.5 becomes 2000 Hz.
        if (layer.Low is { } low) m_low.Set(low.Hertz(m_pitch) * m_bright * move, low.Quality);
        if (layer.High is { } high) m_high.Set(high.Hertz(m_pitch) * move, high.Quality);
        if (layer.Band is { } band) m_band.Set(band.Hertz(m_pitch) * move, band.Quality);
    }

    double Sing(double x)
    {
        double sum = 0;
        // The formants run side by side on the same input, and their sum replaces the sample.
        for (int i = 0; i < m_vowel.Length; i++) sum += Vowel[i].Gain * m_vowel[i].BandPass(x);
        return sum;
    }
}
