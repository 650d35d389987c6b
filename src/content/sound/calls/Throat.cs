using System.Numerics;
using kvo.content.sound.synthesis;

namespace kvo.content.sound.calls;

/// <summary>The source of a voice: a tone with many harmonics, and breath in its loud half.</summary>
sealed class Throat
{
    const int TableLength = 2048;
    const int MostHarmonics = 60;
    const double HighestTone = 11000;

    readonly double[] m_table = new double[TableLength + 1];
    readonly double m_air;
    double m_phase;

    public Throat(Speaker speaker, double highestPitch)
    {
        m_air = speaker.Air;
        int count = Math.Clamp((int)(HighestTone / highestPitch), 1, MostHarmonics);
        for (int k = 1; k <= count; k++) AddHarmonic(k, Math.Pow(k, -speaker.Edge), start: 0.6 * k * k / count);
    }

    /// <summary>
    /// Adds a harmonic with a vector that rotates by the same angle for each sample, which is much faster than
    /// calculating cosines.
    /// </summary>
    void AddHarmonic(int number, double strength, double start)
    {
        var pointer = Complex.FromPolarCoordinates(strength, start);
        var turn = Complex.FromPolarCoordinates(1, 2 * Math.PI * number / TableLength);
        for (int i = 0; i <= TableLength; i++, pointer *= turn) m_table[i] += pointer.Real;
    }

    /// <summary>Calculates one sample of a voice, mixed with a sample of noise for the breath.</summary>
    public double Next(double hertz, double noise)
    {
        double place = m_phase * TableLength;
        int at = (int)place;
        double hum = m_table[at] + (place - at) * (m_table[at + 1] - m_table[at]);
        double breath = 4 * m_air * noise * (0.5 + 0.5 * Math.Cos(2 * Math.PI * m_phase));
        m_phase += hertz / Signal.Rate;
        if (m_phase >= 1) m_phase %= 1;
        return hum + breath;
    }
}
