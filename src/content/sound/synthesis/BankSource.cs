/*
 * Adds up fading sine tones without computing a sine for each sample. The constructor prepares one
 * turn for each tone, and Fill applies it sample by sample. Fill ignores the time and goes on from
 * the stored values, so blocks have to be filled in order.
 */
using System.Numerics;

namespace kvo.content.sound.synthesis;

/// <summary>
/// Bars and bells: tones that fade independently. Each is a complex number that is rotated and made smaller with every
/// sample.
/// </summary>
sealed class BankSource : Source
{
    const double HighestTone = 17000;

    readonly Complex[] m_turns;
    readonly Complex[] m_values;

    public BankSource(Partial[] partials, double hertz)
    {
        var heard = Array.FindAll(partials, partial => partial.Ratio * hertz <= HighestTone);
        // The output is the imaginary part, so each tone starts at zero and does not click.
        m_values = Array.ConvertAll(heard, static partial => new Complex(partial.Amp, 0));
        m_turns = Array.ConvertAll(heard, partial => Complex.FromPolarCoordinates(
            Signal.FallPerSample(partial.Seconds), 2 * Math.PI * partial.Ratio * hertz / Signal.Rate));
    }

    public override void Fill(Span<double> samples, double time)
    {
        samples.Clear();
        for (int tone = 0; tone < m_values.Length; tone++)
        {
            var (x, y) = (m_values[tone].Real, m_values[tone].Imaginary);
            var (turnX, turnY) = (m_turns[tone].Real, m_turns[tone].Imaginary);
            for (int i = 0; i < samples.Length; i++)
            {
                samples[i] += y;
                (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
            }
            // Keeps the phase and loudness for the next block.
            m_values[tone] = new Complex(x, y);
        }
    }
}
