/*
 * Splits a signal at one cutoff frequency into a low, a band and a high part, sample by sample.
 * Each of the three public filters calls Run once, which advances the two stored states, so a
 * sample should go through only one of them. As this is a struct, a copy goes on with states of
 * its own.
 */
namespace kvo.content.sound.synthesis;

/// <summary>One filter for all three kinds. Its settings can change while it runs.</summary>
struct SoundFilter
{
    double m_k, m_a1, m_a2, m_a3;
    double m_first, m_second;

    public SoundFilter(double hertz, double quality) => Set(hertz, quality);

    public void Set(double hertz, double quality)
    {
        // Only the factors change here; the states stay, so the signal continues without a
        // restart.
        double g = Math.Tan(Math.PI * Math.Clamp(hertz, 20, 18000) / Signal.Rate);
        m_k = 1 / quality;
        m_a1 = 1 / (1 + g * (g + m_k));
        m_a2 = g * m_a1;
        m_a3 = g * m_a2;
    }

    public double LowPass(double x)
    {
        Run(x, out _, out double low);
        return low;
    }

    public double BandPass(double x)
    {
        Run(x, out double band, out _);
        return m_k * band;
    }

    public double HighPass(double x)
    {
        Run(x, out double band, out double low);
        return x - m_k * band - low;
    }

    void Run(double x, out double band, out double low)
    {
        double rest = x - m_second;
        band = m_a1 * m_first + m_a2 * rest;
        low = m_second + m_a2 * m_first + m_a3 * rest;
        m_first = 2 * band - m_first;
        m_second = 2 * low - m_second;
    }
}
