using kvo.content.sound.synthesis;

namespace kvo.content.sound.calls;

/// <summary>The source of a voice: a hum rich in harmonics, with breath in its loud half.</summary>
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
        for (int i = 0; i <= TableLength; i++)
            for (int k = 1; k <= count; k++)
                m_table[i] += Math.Pow(k, -speaker.Edge) * Math.Cos(2 * Math.PI * k * i / TableLength + 0.6 * k * k / count);
    }

    /// <summary>One sample of a voice, made breathy by a sample of noise.</summary>
    public double Next(double hertz, double noise)
    {
        double place = m_phase * TableLength;
        int at = (int)place;
        double hum = m_table[at] + (place - at) * (m_table[at + 1] - m_table[at]);
        double breath = 4 * m_air * noise * (0.5 + 0.5 * Math.Cos(2 * Math.PI * m_phase));
        m_phase += hertz / Signal.Rate;
        if (m_phase >= 1) m_phase -= 1;
        return hum + breath;
    }
}
