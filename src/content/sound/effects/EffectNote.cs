/*
 * Reads one line of an effect: patch, pitch and length in this order, then keys with their values
 * until the line ends. Parse sets the required values first, and ReadKey then changes the optional
 * ones, the last winning if a key is repeated. EffectMaker turns the result into tones.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound.effects;

/// <summary>One line of an effect: a note, or several of them scattered over some time.</summary>
sealed class EffectNote
{
    const string Keys = "to, at, vol, pan, times, over or spread";

    public required Patch Patch { get; init; }
    public required double Pitch { get; init; }
    public required double Length { get; init; }

    /// <summary>How far the note slides during its length, in half tones.</summary>
    public double SlideTo { get; private set; }

    public double At { get; private set; }
    public double Volume { get; private set; }
    public double Pan { get; private set; }
    /// <summary>
    /// With a single note, EffectMaker ignores Over and Spread.
    /// </summary>
    public int Times { get; private set; } = 1;
    public double Over { get; private set; }
    public double Spread { get; private set; }

    public static EffectNote Parse(Words words, IReadOnlyDictionary<string, Patch> patches)
    {
        var patch = words.Next("a patch");
        var note = new EffectNote
        {
            Patch = patches.TryGetValue(patch, out var found)
                ? found : throw Words.Unknown(patch, "the name of a patch"),
            Pitch = synthesis.Pitch.Parse(words.Next("a pitch")),
            Length = words.Seconds("the length"),
        };
        while (!words.IsAtEnd) note.ReadKey(words);
        return note;
    }

    void ReadKey(Words words)
    {
        var key = words.Next(Keys);
        switch (key)
        {
            // The line names the target pitch, but the distance is stored: from 60 to 67 gives 7.
            // Pitch must already be set. The namespace is needed because the property hides the
            // type of the same name.
            case "to": SlideTo = synthesis.Pitch.Parse(words.Next("a pitch")) - Pitch; break;
            case "at": At = words.Seconds(key); break;
            case "vol": Volume = words.Number(key); break;
            case "pan": Pan = words.Number(key); break;
            // At least 1, because EffectMaker divides by it.
            case "times": Times = words.Whole(key, least: 1, largest: 1000); break;
            case "over": Over = words.Seconds(key); break;
            case "spread": Spread = words.Number(key); break;
            default: throw Words.Unknown(key, Keys);
        }
    }
}
