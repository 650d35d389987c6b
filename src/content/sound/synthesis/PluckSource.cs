namespace kvo.content.sound.synthesis;

/// <summary>A plucked string: a pulse runs around it and becomes softer.</summary>
sealed class PluckSource : Source
{
    readonly double[] m_line;
    readonly double m_loss, m_blur, m_tune;
    double m_last, m_lost, m_tuned;
    int m_at;

    public PluckSource(Layer layer, double hertz, double bright)
    {
        // "Ring" is the decay of the note, "shine" that of frequencies around 4 kHz.
        m_loss = Math.Pow(10, -3 / (hertz * layer.Ring));
        double shine = Math.Pow(10, -3 / (hertz * layer.Shine));
        double sine = Math.Sin(Math.PI * 4000 / Signal.Rate);
        m_blur = (1 - Math.Sqrt(Math.Max(0, 1 - (1 - shine * shine) / (sine * sine)))) / 2;

        // The line has a whole number of samples; an all-pass filter adds the rest.
        double length = Signal.Rate / hertz - m_blur;
        m_line = new double[(int)(length - 0.2)];
        double rest = length - m_line.Length;
        m_tune = (1 - rest) / (1 + rest);
        Strike(layer, bright);
    }

    public override void Fill(Span<double> samples, double time)
    {
        for (int i = 0; i < samples.Length; i++)
        {
            double x = m_line[m_at];
            samples[i] = x;
            double lost = m_loss * ((1 - m_blur) * x + m_blur * m_last);
            m_last = x;
            m_tuned = m_tune * (lost - m_tuned) + m_lost;
            m_lost = lost;
            m_line[m_at] = m_tuned;
            if (++m_at == m_line.Length) m_at = 0;
        }
    }

    void Strike(Layer layer, double bright)
    {
        var noise = new Noise(12345);
        var struck = new double[m_line.Length];
        for (int i = 0; i < struck.Length; i++)
            struck[i] = Math.Clamp(layer.Spot * struck.Length - i, 0, 1) + layer.Scrape * noise.Next();

        // The pulse is smoothed twice around the line, so that its end fits its beginning.
        double share = 1 - Math.Exp(-2 * Math.PI * layer.Soft * bright / Signal.Rate), soft = 0;
        for (int i = 0; i < 2 * struck.Length; i++)
        {
            soft += share * (struck[i % struck.Length] - soft);
            m_line[i % struck.Length] = soft;
        }

        double mean = m_line.Average();
        double scale = 0.35 / Math.Sqrt(m_line.Average(sample => (sample - mean) * (sample - mean)));
        for (int i = 0; i < m_line.Length; i++) m_line[i] = (m_line[i] - mean) * scale;
    }
}
