using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>The notes of the harmony at a place in the score, in half tones above C.</summary>
sealed record Chord(int Root, int[] Steps, int Bass)
{
    const int Octave = 12;

    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["add9"] = [0, 2, 4, 7],
    };

    /// <summary>Reads a chord such as "A7sus4" or "D/F#".</summary>
    public static Chord Parse(string text)
    {
        var parts = text.Split('/');
        int length = Pitch.NameLength(parts[0]);
        if (length == 0 || parts.Length > 2 || !Kinds.TryGetValue(parts[0][length..], out var steps))
            throw new FormatException($"\"{text}\" is no chord; expected a root, "
                + $"then nothing or {string.Join(", ", Kinds.Keys.Skip(1))}, then perhaps /bass");

        int root = Pitch.Step(parts[0][..length]);
        if (parts.Length == 1) return new Chord(root, steps, root);
        if (Pitch.NameLength(parts[1]) != parts[1].Length || parts[1].Length == 0)
            throw new FormatException($"\"{parts[1]}\" is no bass note; expected one like F#");

        return new Chord(root, steps, Pitch.Step(parts[1]));
    }

    /// <summary>
    /// The note with this number, counted upwards from a pitch and beginning with 1. After the last one, the next
    /// octave begins.
    /// </summary>
    public int Nth(int number, int from)
    {
        var notes = Within(from);
        return notes[(number - 1) % notes.Length] + Octave * ((number - 1) / notes.Length);
    }

    /// <summary>All notes within an octave from a pitch on, from the lowest.</summary>
    public int[] Within(int from) => [.. Steps.Select(step => AtOrAbove(Root + step, from)).Order()];

    public int BassFrom(int from) => AtOrAbove(Bass, from);

    public int FifthFrom(int from) => AtOrAbove(Root + 7, BassFrom(from));

    static int AtOrAbove(int step, int from) => from + ((step - from) % Octave + Octave) % Octave;
}
