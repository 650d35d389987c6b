/*
 * Fills blocks from one running generator, so equal seeds give equal noise.
 */
namespace kvo.content.sound.synthesis;

sealed class NoiseSource(int seed) : Source
{
    Noise m_noise = new(seed);

    public override void Fill(Span<double> samples, double time)
    {
        for (int i = 0; i < samples.Length; i++) samples[i] = m_noise.Next();
    }
}
