namespace kvo.content.sound.synthesis;

/// <summary>The source of a layer's sound, before filters and envelope.</summary>
abstract class Source
{
    /// <summary>Fills the next samples; <paramref name="time"/> is that of the first one.</summary>
    public abstract void Fill(Span<double> samples, double time);

    /// <summary>
    /// <paramref name="place"/> is the number of the layer in its patch, from 1; <paramref name="copy"/> counts from
    /// 0.
    /// </summary>
    public static Source Of(Layer layer, int place, in Note note, int copy) => layer.Kind switch
    {
        LayerKind.Wave => new WaveSource(layer, note, copy),
        LayerKind.Noise =>
            new NoiseSource(9973 * place + 31 * (note.Patch.OwnPitch == null ? 0 : note.Variant) + 7 * copy + 1),
        LayerKind.Bank => new BankSource(layer.Partials, note.Hertz),
        _ => new PluckSource(layer, note.Hertz, note.Bright),
    };
}
