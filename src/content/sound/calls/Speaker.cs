namespace kvo.content.sound.calls;

/// <summary>A voice: its size, its character, and its own syllables.</summary>
sealed class Speaker
{
    static readonly string[] Own = ["greeting", "effort", "laugh"];

    readonly Dictionary<string, string> m_syllables = [];

    public required string Name { get; init; }
    public required double Hertz { get; init; }

    /// <summary>The factor of all formants: 1 for a woman, less for a larger body.</summary>
    public required double Size { get; init; }

    /// <summary>How much breath is in the voice.</summary>
    public required double Air { get; init; }

    /// <summary>The edge of the voice: 1 is bright, 1.5 soft.</summary>
    public required double Edge { get; init; }

    public required double Pace { get; init; }

    /// <summary>How far the pitch moves.</summary>
    public required double Swing { get; init; }

    /// <summary>How far the voice shakes, in half tones.</summary>
    public required double Shake { get; init; }

    public required string Text { get; init; }

    /// <summary>
    /// The text of a syllable. "G1" is the first one of this speaker's greeting; others are used as they are written.
    /// </summary>
    public string Say(string syllable) => m_syllables.GetValueOrDefault(syllable, syllable);

    public static Speaker Parse(Words words)
    {
        var speaker = new Speaker
        {
            Name = words.Next("a name"),
            Hertz = words.Number("pitch", least: 20, largest: 2000),
            Size = words.Number("size", least: 0.1, largest: 10),
            Air = words.Number("air", least: 0, largest: 10),
            Edge = words.Number("edge", least: 0, largest: 10),
            Pace = words.Number("pace", least: 0.1, largest: 10),
            Swing = words.Number("swing", least: 0, largest: 10),
            Shake = words.Number("shake", least: 0, largest: 10),
            Text = words.Line,
        };
        foreach (var kind in Own)
        {
            if (words.Next("|") is var bar and not "|") throw Words.Unknown(bar, "|");
            for (int i = 1; i <= 2; i++)
            {
                var syllable = words.Next($"two syllables for the {kind}");
                Speech.Check(syllable);
                speaker.m_syllables[$"{char.ToUpperInvariant(kind[0])}{i}"] = syllable;
            }
        }
        return speaker;
    }
}
