namespace kvo.content.sound.synthesis;

/// <summary>
/// Creates notes. Most are used several times in a piece, so they are kept until <see cref="Forget"/>.
/// </summary>
sealed class ToneMaker
{
    readonly Dictionary<Note, Tone> m_tones = [];

    public Tone Make(in Note note)
    {
        if (m_tones.TryGetValue(note, out var known)) return known;

        return m_tones[note] = Render(note);
    }

    public void Forget() => m_tones.Clear();

    static Tone Render(in Note note)
    {
        var layers = note.Patch.Layers;
        int length = 0;
        bool isWide = false;
        foreach (var layer in layers)
        {
            length = Math.Max(length, new Envelope(layer, note.Length).End);
            isWide |= layer.IsWide;
        }
        var left = new float[length];
        var tone = new Tone(left, isWide ? new float[length] : left);
        for (int i = 0; i < layers.Count; i++) new LayerMaker(layers[i], i + 1, note).AddTo(tone);
        return tone;
    }
}
