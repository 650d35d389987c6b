/*
 * Keeps the lines of some bars by part name, and the chords by the beat on which they start. Add
 * fills both, and a later line for the same part or for the harmony replaces the earlier one.
 * ChordAt and ChangesBetween rely on the chords being in order of time.
 */
namespace kvo.content.sound.music;

/// <summary>Some bars with a line for each part, and their harmony.</summary>
sealed class Section(ContentPlace place, int bars, double beats, Section? like)
{
    const string Harmony = "chord";

    readonly Dictionary<string, Line> m_lines = like == null ? [] : new(like.m_lines);
    /// <summary>
    /// The lines are copied, but the chord list can be shared, because Add replaces it and never
    /// changes it.
    /// </summary>
    List<(double Start, Chord Chord)> m_chords = like?.m_chords ?? [];

    public double Beats => bars * beats;

    public void Add(ContentPlace written, string text)
    {
        var line = Line.Parse(written, text, bars, beats);
        if (line.Part == Harmony)
        {
            // Holds are left out because ChordAt lets a chord last until the next one starts.
            m_chords = [.. line.Words.Where(static word => word.Word != Line.Hold)
                .Select(static word => (word.Start, Chord.Parse(word.Word)))];
            return;
        }
        foreach (var word in line.Words) PartReader.Check(word.Word);
        m_lines[line.Part] = line;
    }

    public Line? LineOf(Part part) => m_lines.GetValueOrDefault(part.Name);

    public IEnumerable<Line> Lines => m_lines.Values;

    /// <summary>
    /// The tolerance lets beat 2.9999999999 find a chord at 3. Before the first chord, FindLast
    /// gives a default pair with a null chord, which leads to the exception.
    /// </summary>
    public Chord ChordAt(double beat) =>
        m_chords.FindLast(chord => chord.Start <= beat + 1e-9).Chord
            ?? throw new ContentException(place, "the section has no chord line");

    /// <summary>The places where the harmony changes within a range, without its ends.</summary>
    public IEnumerable<double> ChangesBetween(double start, double end)
    {
        for (int i = 1; i < m_chords.Count; i++)
            if (m_chords[i].Start > start + 1e-9 && m_chords[i].Start < end - 1e-9
                && m_chords[i].Chord != m_chords[i - 1].Chord)
                yield return m_chords[i].Start;
    }
}
