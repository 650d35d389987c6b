namespace kvo.content.sound.synthesis;

/// <summary>
/// The loudness of a layer over time: it rises, falls to a constant value, and fades after the end of the note.
/// </summary>
struct Envelope
{
    const int EndFade = 220; // samples

    readonly Layer m_layer;
    readonly int m_noteEnd;
    readonly double m_decayStep;
    readonly double m_releaseStep;
    double m_decay = 1;
    double m_release = 1;
    int m_at;

    public Envelope(Layer layer, int noteLength)
    {
        m_layer = layer;
        m_noteEnd = noteLength;
        m_decayStep = layer.Decay > 0 ? Signal.FallPerSample(layer.Decay) : 1;
        m_releaseStep = Signal.FallPerSample(layer.Release);
        End = noteLength + Signal.ToSamples(layer.Bed > 0 ? layer.Bed : layer.Release);
        if (layer is { Bed: 0, Decay: > 0, Sustain: 0 })
            End = Math.Min(End, Signal.ToSamples(layer.Attack + layer.Decay));
    }

    /// <summary>The end in samples from the note's start.</summary>
    public int End { get; }

    public double Next()
    {
        double time = (double)m_at / Signal.Rate;
        double loudness = m_layer.Bed > 0 ? Bed(time) : Shape(time);
        if (End - m_at < EndFade) loudness *= (double)(End - m_at) / EndFade;
        m_at++;
        return loudness;
    }

    /// <summary>
    /// The loudness of endless noise. It rises and falls in a way that keeps the sum equally loud when two ends
    /// overlap.
    /// </summary>
    readonly double Bed(double time)
    {
        double up = time < m_layer.Bed ? Math.Sin(Math.PI * time / (2 * m_layer.Bed)) : 1;
        double over = time - (double)m_noteEnd / Signal.Rate;
        return over <= 0 ? up : up * Math.Cos(Math.PI * Math.Min(1, over / m_layer.Bed) / 2);
    }

    double Shape(double time)
    {
        double loudness;
        if (time < m_layer.Attack) loudness = 0.5 - 0.5 * Math.Cos(Math.PI * time / m_layer.Attack);
        else
        {
            loudness = m_layer.Decay > 0 ? m_layer.Sustain + (1 - m_layer.Sustain) * m_decay : 1;
            m_decay *= m_decayStep;
        }
        if (m_at < m_noteEnd) return loudness;

        loudness *= m_release;
        m_release *= m_releaseStep;
        return loudness;
    }
}
