/*
 * Reads the description of a player: a name, a patch, and then keys with their values until the
 * line ends. PartReader uses From and Sing to find pitches and phrasing, while MusicMaker applies
 * volume, pan, gate, filter and sends. A key that is repeated keeps its last value.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>One player: instrument, place in the room and way of playing.</summary>
sealed class Part
{
    const string Keys = "vol, pan, room, echo, from, gate, hp or sing";

    public required ContentPlace Place { get; init; }
    public required string Name { get; init; }
    public required Patch Patch { get; init; }

    /// <summary>The place among the parts, from 0: everybody has habits of their own.</summary>
    public required int Index { get; init; }

    public double Volume { get; private set; }
    public double Pan { get; private set; }
    public double Room { get; private set; }
    public double Echo { get; private set; }
    /// <summary>
    /// The lowest pitch for words that follow the harmony: from 60, a root C is played as 60 and a
    /// B as 71.
    /// </summary>
    public int From { get; private set; } = 60;
    /// <summary>
    /// The share of its written time that a note is held. Above 1, it reaches into the next one.
    /// </summary>
    public double Gate { get; private set; } = 0.95;
    /// <summary>
    /// Without a value, MusicMaker leaves out the filter; 0 is not the same as none.
    /// </summary>
    public double? HighPass { get; private set; }
    /// <summary>
    /// The strength of the swell over four bars: 1 goes from -0.6 at the edges to 0.4 in the
    /// middle, and 0 turns it off.
    /// </summary>
    public double Sing { get; private set; }

    public static Part Parse(ContentPlace place, Words words, int index, IReadOnlyDictionary<string, Patch> patches)
    {
        var name = words.Next("the name of the part");
        var patch = words.Next("a patch");
        var part = new Part
        {
            Place = place,
            Name = name,
            Index = index,
            Patch = patches.TryGetValue(patch, out var found)
                ? found : throw Words.Unknown(patch, "the name of a patch"),
        };
        while (!words.IsAtEnd) part.ReadKey(words);
        return part;
    }

    void ReadKey(Words words)
    {
        var key = words.Next(Keys);
        switch (key)
        {
            case "vol": Volume = words.Number(key); break;
            case "pan": Pan = words.Number(key); break;
            case "room": Room = words.Number(key); break;
            case "echo": Echo = words.Number(key); break;
            case "from": From = Pitch.ToNumber(words.Next("a pitch")); break;
            // The lower limit keeps lengths from becoming negative.
            case "gate": Gate = words.Number(key, least: 0, largest: 10); break;
            case "hp": HighPass = words.Number(key); break;
            case "sing": Sing = words.Number(key); break;
            default: throw Words.Unknown(key, Keys);
        }
    }
}
