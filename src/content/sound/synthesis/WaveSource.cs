/*
 * Plays a wave table at a changing pitch. The constructor picks the table and the step for the
 * note's own pitch; Fill shifts that step by HalfTones and keeps the phase for the next call, so
 * blocks have to be filled in order to join without a jump. The pitch is constant within one call.
 */
namespace kvo.content.sound.synthesis;

/// <summary>Reads a table of a wave repeatedly. Only this source can bend, vibrate and slide.</summary>
sealed class WaveSource : Source
{
    /// <summary>How many seconds a vibrato takes to reach its full depth.</summary>
    const double VibratoGrowth = 0.4;

    readonly Layer m_layer;
    readonly Slide m_slide;
    readonly float[] m_table;
    readonly double m_step;
    double m_phase;

    public WaveSource(Layer layer, in Note note, int copy)
    {
        m_layer = layer;
        m_slide = note.Slide;
        double hertz = note.Hertz * Math.Pow(2, layer.CopyCents * layer.PlaceOf(copy) / 1200);
        // The highest pitch, in half tones above the note, limits the harmonics of the table. A
        // bend of 2, a highest slide of 0, a vibrato of 30 cents and copies of 20 cents give 2.5.
        double highest =
            Math.Max(0, layer.Bend.Depth) + note.Slide.Highest + (Math.Abs(layer.VibratoCents) + layer.CopyCents) / 100;
        m_table = WaveTable.Of(layer.Harmonics, note.Hertz * Math.Pow(2, highest / 12));
        m_step = hertz * WaveTable.Length / Signal.Rate;
        m_phase = layer.IsWide ? (0.37 * copy + 0.1) % 1 * WaveTable.Length : 0;
    }

    public override void Fill(Span<double> samples, double time)
    {
        double step = m_step * Math.Pow(2, HalfTones(time) / 12);
        double phase = m_phase;
        var table = m_table;
        for (int i = 0; i < samples.Length; i++)
        {
            int at = (int)phase;
            // The phase is below the table's length here, so at + 1 reaches at most the extra last
            // sample.
            samples[i] = table[at] + (phase - at) * (table[at + 1] - table[at]);
            phase += step;
            if (phase >= WaveTable.Length) phase %= WaveTable.Length;
        }
        m_phase = phase;
    }

    double HalfTones(double time)
    {
        double moved = m_slide.At(time);
        if (m_layer.Bend.Depth != 0) moved += m_layer.Bend.Depth * Signal.Fall(time, m_layer.Bend.Time);
        if (m_layer.VibratoCents != 0)
        {
            double grown = Math.Clamp((time - m_layer.VibratoStart) / VibratoGrowth, 0, 1);
            moved += grown * m_layer.VibratoCents / 100 * Math.Sin(2 * Math.PI * m_layer.VibratoRate * time);
        }
        return moved;
    }
}
