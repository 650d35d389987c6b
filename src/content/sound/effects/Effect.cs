using kvo.content.sound.synthesis;

namespace kvo.content.sound.effects;

/// <summary>A short sound, or a background noise that repeats, as it was written.</summary>
sealed class Effect
{
    const string Keys = "gain, room, hall or loop";

    readonly List<string> m_text = [];

    public required ContentPlace Place { get; init; }
    public required string Name { get; init; }
    public required int Number { get; init; }
    public double Gain { get; private set; }
    public double Room { get; private set; }
    public double Hall { get; private set; } = 1.2;

    /// <summary>The length of the loop in seconds; 0 for a sound that ends.</summary>
    public double Loop { get; private set; }

    public List<EffectNote> Notes { get; } = [];

    /// <summary>The text that the effect was read from, with its instruments.</summary>
    public string Text => string.Join('\n', [.. m_text, .. Notes.Select(static note => note.Patch.Text).Distinct()]);

    public static Effect Parse(ContentPlace place, Words words)
    {
        var effect = new Effect
        {
            Place = place, Name = words.Next("a name"), Number = words.Whole("the number behind the name"),
        };
        effect.m_text.Add(words.Line);
        while (!words.IsAtEnd) effect.ReadKey(words);
        return effect;
    }

    public void Add(Words words, IReadOnlyDictionary<string, Patch> patches)
    {
        Notes.Add(EffectNote.Parse(words, patches));
        m_text.Add(words.Line);
    }

    void ReadKey(Words words)
    {
        var key = words.Next(Keys);
        switch (key)
        {
            case "gain": Gain = words.Number(key); break;
            case "room": Room = words.Number(key); break;
            case "hall": Hall = words.Seconds(key); break;
            case "loop": Loop = words.Number(key, least: 0.1, largest: 60); break;
            default: throw Words.Unknown(key, Keys);
        }
    }
}
