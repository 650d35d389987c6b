/*
 * Collects a piece of music line by line. Add gives a line with a "|" to the section opened last
 * and reads any other line by its key. The names of sections in intro and loop are stored as text
 * and looked up only when Intro or Loop is enumerated, so they may stand above the sections they
 * name. Check belongs after the last Add and before Intro or Loop is used, because it reports the
 * names for which that lookup would throw.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>A piece of music as it was written: an intro that plays once, and a loop.</summary>
sealed class Score
{
    /// <summary>
    /// Sections by name. A second section with the same name replaces the first.
    /// </summary>
    readonly Dictionary<string, Section> m_sections = [];
    readonly List<string> m_text = [];
    Order m_intro = new(default, []);
    Order m_loop = new(default, []);
    /// <summary>
    /// The section that receives the lines with notes. It is null until the first section line.
    /// </summary>
    Section? m_open;

    public string Name { get; private set; } = "";
    public double BeatsPerMinute { get; private set; } = 100;
    /// <summary>
    /// Open hands this value to each new section, so a beats line changes only the sections opened
    /// after it.
    /// </summary>
    public double Beats { get; private set; } = 4;
    public double Swing { get; private set; } = 0.5;
    public double Gain { get; private set; }
    public double Hall { get; private set; } = 2;
    public double EchoBeats { get; private set; } = 0.75;
    public double EchoBack { get; private set; }
    public List<Part> Parts { get; } = [];

    public IEnumerable<Section> Intro => m_intro.Sections.Select(name => m_sections[name]);
    public IEnumerable<Section> Loop => m_loop.Sections.Select(name => m_sections[name]);

    /// <summary>The text that the score was read from, with its instruments.</summary>
    public string Text => string.Join('\n', [.. m_text, .. Parts.Select(static part => part.Patch.Text).Distinct()]);

    /// <summary>
    /// At 120 bpm, 3 beats are 3 * 60 / 120 = 1.5 seconds, so the result is 1.5 times the sample
    /// rate, rounded.
    /// </summary>
    public int ToSamples(double beats) => Signal.Round(beats * 60 / BeatsPerMinute * Signal.Rate);

    /// <summary>Adds the next line of the file.</summary>
    public void Add(ContentPlace place, Words words, IReadOnlyDictionary<string, Patch> patches)
    {
        // The line is recorded before it is parsed, so Text contains it even if parsing throws.
        m_text.Add(words.Line);
        if (words.Line.Contains('|'))
        {
            (m_open ?? throw new FormatException("notes stand below a section")).Add(place, words.Line);
            return;
        }
        switch (words.Next("a key"))
        {
            case "score": Name = words.Next("a name"); break;
            case "bpm": BeatsPerMinute = words.Number("bpm", least: 20, largest: 400); break;
            case "beats": Beats = words.Number("beats", least: 1, largest: 16); break;
            case "swing": Swing = words.Number("swing", least: 0, largest: 1); break;
            case "gain": Gain = words.Number("gain"); break;
            case "hall": Hall = words.Seconds("hall"); break;
            case "echo":
                EchoBeats = words.Number("echo", least: 0, largest: 16);
                EchoBack = words.Number("the echo's share back", least: 0, largest: 1);
                break;
            // Parts.Count is read before the new part is added, so it is the part's index in the
            // list: 0 for the first.
            case "part": Parts.Add(Part.Parse(place, words, Parts.Count, patches)); break;
            case "intro": m_intro = new Order(place, Names(words)); break;
            case "loop": m_loop = new Order(place, Names(words)); break;
            case "section": Open(place, words); break;
            case var other:
                throw Words.Unknown(other,
                    "score, bpm, beats, swing, gain, hall, echo, part, intro, loop or section");
        }
    }

    /// <summary>Checks everything that can only be checked after all lines were read.</summary>
    /// <param name="start">The first line of the file.</param>
    public void Check(ContentPlace start, ContentErrors errors)
    {
        // Only the loop is required; an empty intro is accepted.
        if (m_loop.Sections.Length == 0) errors.Add(start, "there is no loop");
        bool isWhole = true;
        foreach (var order in (Order[])[m_intro, m_loop])
            foreach (string name in order.Sections.Where(name => !m_sections.ContainsKey(name)))
            {
                errors.Add(order.Place, $"there is no section {name}");
                isWhole = false;
            }
        // This waits until all lines are read because a part may be declared below the sections
        // that have notes for it.
        foreach (var line in m_sections.Values.SelectMany(static section => section.Lines)
            .Where(line => Parts.All(part => part.Name != line.Part)))
            errors.Add(line.Place, $"has notes for {line.Part}; expected the name of a part");
        // Enumerating Intro or Loop with an unknown name would throw a KeyNotFoundException, so
        // the parts are not read in that case.
        if (!isWhole) return;

        foreach (var part in Parts)
            errors.Try(part.Place, () => new PartReader(this, part).Read(Intro.Concat(Loop)));
    }

    /// <summary>
    /// For example, "section b 8 like a" opens b with 8 bars and starts it with the lines and
    /// chords of a.
    /// </summary>
    void Open(ContentPlace place, Words words)
    {
        var name = words.Next("a name");
        int bars = words.Whole("the number of bars", least: 1, largest: 200);
        Section? like = null;
        if (!words.IsAtEnd)
        {
            if (words.Next("like") is var word and not "like") throw Words.Unknown(word, "like");
            var other = words.Next("a section");
            // The lookup comes before the new section is stored, so only sections from lines above
            // can be found.
            like = m_sections.GetValueOrDefault(other) ?? throw Words.Unknown(other, "a section above");
        }
        m_sections[name] = m_open = new Section(place, bars, Beats, like);
    }

    /// <summary>
    /// Reads names up to the end of the line. Without names the array is empty, which Check reports
    /// for a loop.
    /// </summary>
    static string[] Names(Words words)
    {
        var names = new List<string>();
        while (!words.IsAtEnd) names.Add(words.Next("a section"));
        return [.. names];
    }

    /// <summary>The sections that are played one after the other, with their line.</summary>
    sealed record Order(ContentPlace Place, string[] Sections);
}
