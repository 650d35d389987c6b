using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>A piece of music as it was written: an intro that plays once, and a loop.</summary>
sealed class Score
{
    readonly Dictionary<string, Section> m_sections = [];
    readonly List<string> m_text = [];
    string[] m_intro = [];
    string[] m_loop = [];
    Section? m_open;

    public string Name { get; private set; } = "";
    public double BeatsPerMinute { get; private set; } = 100;
    public double Beats { get; private set; } = 4;
    public double Swing { get; private set; } = 0.5;
    public double Gain { get; private set; }
    public double Hall { get; private set; } = 2;
    public double EchoBeats { get; private set; } = 0.75;
    public double EchoBack { get; private set; }
    public List<Part> Parts { get; } = [];

    public IEnumerable<Section> Intro => m_intro.Select(name => m_sections[name]);
    public IEnumerable<Section> Loop => m_loop.Select(name => m_sections[name]);

    /// <summary>The text that the score was read from, with its instruments.</summary>
    public string Text => string.Join('\n', [.. m_text, .. Parts.Select(static part => part.Patch.Text).Distinct()]);

    public int ToSamples(double beats) => Signal.Round(beats * 60 / BeatsPerMinute * Signal.Rate);

    /// <summary>Adds the next line of the file.</summary>
    public void Add(Words words, IReadOnlyDictionary<string, Patch> patches)
    {
        m_text.Add(words.Line);
        if (words.Line.Contains('|'))
        {
            (m_open ?? throw new FormatException("notes stand below a section")).Add(words.Line);
            return;
        }
        switch (words.Next("a key"))
        {
            case "score": Name = words.Next("a name"); break;
            case "bpm": BeatsPerMinute = words.Number("bpm"); break;
            case "beats": Beats = words.Number("beats"); break;
            case "swing": Swing = words.Number("swing"); break;
            case "gain": Gain = words.Number("gain"); break;
            case "hall": Hall = words.Number("hall"); break;
            case "echo": (EchoBeats, EchoBack) = (words.Number("echo"), words.Number("the echo's share back")); break;
            case "part": Parts.Add(Part.Parse(words, Parts.Count, patches)); break;
            case "intro": m_intro = Names(words); break;
            case "loop": m_loop = Names(words); break;
            case "section": Open(words); break;
            case var other:
                throw Words.Unknown(other,
                    "score, bpm, beats, swing, gain, hall, echo, part, intro, loop or section");
        }
    }

    /// <summary>Checks everything that can only be checked after all lines were read.</summary>
    public void Check()
    {
        if (m_loop.Length == 0) throw new FormatException("there is no loop");
        foreach (var name in m_intro.Concat(m_loop))
        {
            if (!m_sections.TryGetValue(name, out var section))
                throw new FormatException($"there is no section {name}");
            if (section.PartNames.FirstOrDefault(part => Parts.All(known => known.Name != part)) is { } stranger)
                throw new FormatException($"section {name} has notes for {stranger}; expected the name of a part");
        }
        foreach (var part in Parts) new PartReader(this, part).Read(Intro.Concat(Loop));
    }

    void Open(Words words)
    {
        var name = words.Next("a name");
        int bars = words.Whole("the number of bars");
        Section? like = null;
        if (!words.IsAtEnd)
        {
            if (words.Next("like") is var word and not "like") throw Words.Unknown(word, "like");
            var other = words.Next("a section");
            like = m_sections.GetValueOrDefault(other) ?? throw Words.Unknown(other, "a section above");
        }
        m_sections[name] = m_open = new Section(name, bars, Beats, like);
    }

    static string[] Names(Words words)
    {
        var names = new List<string>();
        while (!words.IsAtEnd) names.Add(words.Next("a section"));
        return [.. names];
    }
}
