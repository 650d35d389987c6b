/*
 * Renders a layer block by block and adds it to a tone. For each block, AddTo fills the copies,
 * mixes them into two sides, filters the mix, and applies envelope and tremolo. Sources, filters
 * and envelope carry their state from block to block, so an instance renders its note once. A
 * layer that is not wide is computed on the left only, and that result serves both sides.
 */
namespace kvo.content.sound.synthesis;

/// <summary>Renders one layer of one note: sources, filters, envelope.</summary>
sealed class LayerMaker
{
    readonly Layer m_layer;
    readonly Source[] m_copies;
    readonly (double Left, double Right)[] m_places;
    readonly FilterRow m_left;
    readonly FilterRow m_right;
    readonly double m_gain;
    /// <summary>
    /// This must not be readonly: Envelope is a struct that changes itself, and Next would then
    /// advance only a copy.
    /// </summary>
    Envelope m_envelope;

    public LayerMaker(Layer layer, int place, in Note note)
    {
        m_layer = layer;
        m_gain = layer.Volume * note.Patch.Gain;
        m_envelope = new Envelope(layer, note.Length);
        m_left = new FilterRow(layer, note);
        m_right = new FilterRow(layer, note);
        m_copies = new Source[layer.Copies];
        m_places = new (double, double)[layer.Copies];
        for (int copy = 0; copy < m_copies.Length; copy++)
        {
            m_copies[copy] = Source.Of(layer, place, note, copy);
            double x = layer.PlaceOf(copy) * layer.CopyWidth;
            // The squares of both shares of a copy add up to 2 / Copies, so all copies together
            // give 2, as (1, 1) does for a narrow layer. One copy in the centre gets cos(π/4) * √2
            // = 1 on each side.
            double share = Math.Sqrt(2.0 / layer.Copies);
            m_places[copy] = layer.IsWide
                ? (Math.Cos((1 + x) * Math.PI / 4) * share, Math.Sin((1 + x) * Math.PI / 4) * share) : (1, 1);
        }
    }

    public void AddTo(Tone tone)
    {
        // The buffers are allocated outside the loop because stack memory is released only when
        // the method returns.
        Span<double> copy = stackalloc double[Signal.BlockLength];
        Span<double> left = stackalloc double[Signal.BlockLength];
        Span<double> right = stackalloc double[Signal.BlockLength];
        // The end includes the fade after the note, so the tone's arrays must reach that far;
        // otherwise AsSpan throws.
        int end = m_envelope.End;
        for (int start = 0; start < end; start += Signal.BlockLength)
        {
            int length = Math.Min(Signal.BlockLength, end - start);
            double time = (double)start / Signal.Rate;
            left.Clear();
            right.Clear();
            for (int i = 0; i < m_copies.Length; i++)
            {
                m_copies[i].Fill(copy[..length], time);
                Add(copy[..length], left, m_places[i].Left);
                if (m_layer.IsWide) Add(copy[..length], right, m_places[i].Right);
            }
            m_left.Run(left[..length], time);
            if (m_layer.IsWide) m_right.Run(right[..length], time);
            Shape(left[..length], right[..length], time);

            AddTo(tone.Left.AsSpan(start, length), left);
            // Both sides of a tone can be the same array, which would otherwise receive the layer
            // twice.
            if (tone.Right != tone.Left) AddTo(tone.Right.AsSpan(start, length), m_layer.IsWide ? right : left);
        }
    }

    void Shape(Span<double> left, Span<double> right, double time)
    {
        double tremble = Tremble(time);
        // Tremolo is computed at the block's two ends and runs in a straight line between them,
        // which avoids a cosine per sample and a jump between blocks.
        double change = (Tremble(time + (double)Signal.BlockLength / Signal.Rate) - tremble) / Signal.BlockLength;
        for (int i = 0; i < left.Length; i++, tremble += change)
        {
            // Next moves the envelope on by one sample, so one call has to serve both sides.
            double loudness = m_envelope.Next() * tremble;
            left[i] *= loudness;
            right[i] *= loudness;
        }
    }

    /// <summary>
    /// With a depth of 0.4 the loudness swings between the full gain and 0.6 of it, starting at the
    /// full gain.
    /// </summary>
    double Tremble(double time) =>
        m_gain * (1 - m_layer.Tremolo.Depth * (0.5 - 0.5 * Math.Cos(2 * Math.PI * m_layer.Tremolo.Time * time)));

    static void Add(Span<double> samples, Span<double> target, double share)
    {
        for (int i = 0; i < samples.Length; i++) target[i] += samples[i] * share;
    }

    static void AddTo(Span<float> target, Span<double> samples)
    {
        // The target sets the length because the last block can be shorter than the buffer.
        for (int i = 0; i < target.Length; i++) target[i] += (float)samples[i];
    }
}
