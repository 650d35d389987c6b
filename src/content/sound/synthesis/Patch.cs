namespace kvo.content.sound.synthesis;

/// <summary>An instrument: layers that sound together.</summary>
sealed class Patch(string name, double gain, double? ownPitch)
{
    readonly List<string> m_text = [$"{name} {gain} {ownPitch}"];

    public string Name => name;
    public double Gain { get; } = Signal.Amp(gain);

    /// <summary>The pitch of a drum. Such a patch varies its noise with each note.</summary>
    public double? OwnPitch => ownPitch;

    public List<Layer> Layers { get; } = [];

    /// <summary>The text of the patch. When it changes, its sounds are made again.</summary>
    public string Text => string.Join('\n', m_text);

    public void Add(Words words)
    {
        Layers.Add(Layer.Parse(words));
        m_text.Add(words.Line);
    }

    public static Patch Parse(Words words)
    {
        var name = words.Next("the name of the patch");
        double gain = 0;
        double? pitch = null;
        while (!words.IsAtEnd)
            switch (words.Next("gain or note"))
            {
                case "gain": gain = words.Number("gain"); break;
                case "note": pitch = Pitch.Parse(words.Next("a pitch")); break;
                case var other: throw Words.Unknown(other, "gain or note");
            }
        return new Patch(name, gain, pitch);
    }
}
