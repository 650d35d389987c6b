namespace kvo.engine.sound;

/// <summary>
/// Mixes music and background noise separately from everything else, and makes them 3 dB softer while somebody speaks.
/// They become quiet quickly and loud again slowly, because the volume would change all the time in battles with many
/// voices.
/// </summary>
sealed class Backdrop(int frames)
{
    const float UnderSpeech = 0.7f;
    const float StepBack = (1f - UnderSpeech) / (0.12f * Mixer.Rate);
    const float StepForth = (1f - UnderSpeech) / (2f * Mixer.Rate);

    readonly float[] m_part = new float[frames * 2];
    int m_length;

    public float Gain { get; private set; } = 1f;

    /// <summary>Returns the empty samples to which the voices of the next part are added.</summary>
    public Span<float> Begin(int length)
    {
        var part = m_part.AsSpan(0, m_length = length);
        part.Clear();
        return part;
    }

    public void AddTo(Span<float> whole, bool isSpoken)
    {
        float step = isSpoken ? -StepBack : StepForth;
        for (int i = 0; i < m_length; i += 2)
        {
            Gain = Math.Clamp(Gain + step, UnderSpeech, 1f);
            whole[i] += m_part[i] * Gain;
            whole[i + 1] += m_part[i + 1] * Gain;
        }
    }
}
