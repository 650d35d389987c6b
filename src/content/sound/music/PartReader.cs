/*
 * Turns the words of a part into strokes, in beats from the start of the sections read. Read lets
 * Held join and split the words first; ToStroke then takes off the marks, asks the section's chord
 * for pitches and applies the swing. Swing comes last because chords and their changes are looked
 * up by unswung beats. Check and PitchesOf have to accept the same names.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>Turns the words of a part into notes with their pitches.</summary>
sealed class PartReader(Score score, Part part)
{
    /// <summary>Reports words that can't be played, whatever the harmony is.</summary>
    public static void Check(string word)
    {
        var marks = Marks.None;
        // Pitch.ToNumber is called only for its exception, and the marks are dropped. Whether a
        // patch can play x shows only in PitchesOf.
        foreach (var note in word.Split('+'))
            if (TakeMarks(note, ref marks) is not (
                "*" or "r" or "o" or "f" or "x" or Line.Hold or Line.Rest or [>= '1' and <= '9']) and var name)
                Pitch.ToNumber(name);
    }

    /// <summary>Reads all notes of some sections, in order.</summary>
    public List<Stroke> Read(IEnumerable<Section> pass)
    {
        var strokes = new List<Stroke>();
        double offset = 0;
        foreach (var section in pass)
        {
            if (section.LineOf(part) is { } line)
                foreach (var held in Held(section, line.Words))
                    strokes.Add(ToStroke(section, held, offset, line.Volume));
            // Sections in which the part has no line still take their time.
            offset += section.Beats;
        }
        return strokes;
    }

    /// <summary>
    /// Joins words with all the places over which they are held. Notes that follow the harmony begin again when it
    /// changes.
    /// </summary>
    static List<Placed> Held(Section section, List<Placed> words)
    {
        var held = new List<Placed>();
        bool sounds = false;
        foreach (var word in words)
        {
            // In "C5 - . -" the first hold lengthens C5, but the last stays silent because the
            // rest ended the note. Holds don't reach across sections, since each begins without a
            // sound.
            if (word.Word == Line.Hold && sounds) held[^1] = held[^1] with { End = word.End };
            else if (word.Word is Line.Rest or Line.Hold) sounds = false;
            else
            {
                held.Add(word);
                sounds = true;
            }
        }
        // Only words that begin with * are split; r, o, f and numbers keep the chord of their
        // start.
        return [.. held.SelectMany(word => word.Word.StartsWith('*') ? Split(section, word) : [word])];
    }

    /// <summary>
    /// A word from 0 to 8 with a change at 4 becomes 0 to 4 and 4 to 8. The changes have to come in
    /// ascending order.
    /// </summary>
    static IEnumerable<Placed> Split(Section section, Placed word)
    {
        double start = word.Start;
        foreach (double change in section.ChangesBetween(word.Start, word.End))
        {
            yield return word with { Start = start, End = change };
            start = change;
        }
        yield return word with { Start = start };
    }

    /// <summary>
    /// Marks are collected from all notes of the word and apply to the whole stroke: "C4!+E4" makes
    /// both loud.
    /// </summary>
    Stroke ToStroke(Section section, Placed held, double offset, double volume)
    {
        var marks = Marks.None;
        var pitches = new List<int>();
        foreach (var note in held.Word.Split('+'))
            pitches.AddRange(PitchesOf(TakeMarks(note, ref marks), section, held.Start));
        // A melody becomes louder and softer over four bars.
        double phrase = held.Start / (4 * score.Beats) % 1;
        double song = part.Sing * (Math.Sin(Math.PI * phrase) - 0.6);
        // Start and end are swung alike, so notes that touched before still touch.
        return new Stroke(offset + Swung(held.Start), offset + Swung(held.End), [.. pitches], volume + song, marks);
    }

    static string TakeMarks(string note, ref Marks marks)
    {
        // One letter always remains, so a mark standing alone is taken for a name.
        while (note.Length > 1 && MarkOf(note[^1]) is var mark and not Marks.None)
        {
            marks |= mark;
            note = note[..^1];
        }
        return note;
    }

    static Marks MarkOf(char letter) => letter switch
    {
        '!' => Marks.Loud,
        '?' => Marks.Soft,
        '\'' => Marks.Short,
        '~' => Marks.SlideUp,
        _ => Marks.None,
    };

    /// <summary>
    /// Numbers beyond the chord go on in the next octave: 4 in a C major chord from 60 is 72.
    /// </summary>
    int[] PitchesOf(string name, Section section, double beat) => name switch
    {
        "*" => section.ChordAt(beat).Within(part.From),
        "r" => [section.ChordAt(beat).BassFrom(part.From)],
        "o" => [section.ChordAt(beat).BassFrom(part.From) + 12],
        "f" => [section.ChordAt(beat).FifthFrom(part.From)],
        "x" => [
            (int)(part.Patch.OwnPitch ?? throw new FormatException($"{part.Name} plays x, but its patch has no note"))],
        [>= '1' and <= '9'] => [section.ChordAt(beat).Nth(name[0] - '0', part.From)],
        _ => [Pitch.ToNumber(name)],
    };

    /// <summary>Moves a place within its beat, whose first half is longer than the second.</summary>
    double Swung(double beat)
    {
        // The small addition keeps a beat like 2.9999999999 from counting as the end of beat 2.
        // With a swing of 0.6, 2.25 moves to 2.3, 2.5 to 2.6 and 2.75 to 2.8; 0.5 changes nothing.
        double whole = Math.Floor(beat + 1e-9), x = beat - whole;
        return whole + (x < 0.5 ? 2 * x * score.Swing : score.Swing + (2 * x - 1) * (1 - score.Swing));
    }
}
