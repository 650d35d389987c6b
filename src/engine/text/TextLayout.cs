namespace kvo.engine.text;

/// <summary>
/// A text in lines, measured from the upper left corner of the block to the right and down. It keeps its memory from
/// text to text.
/// </summary>
sealed class TextLayout
{
    /// <summary>Where a line may end: before which letter, and how wide it is then.</summary>
    readonly record struct Chance(int Next, float Width, bool EndsPhrase);

    // An object may have exactly the size of its text. A rounding error must not add a line break then.
    const float Tolerance = 0.05f;

    /// <summary>How much of its width a line fills at least when it ends with a phrase.</summary>
    const float ShortestLine = 0.5f;

    readonly List<Letter> m_letters = [];
    readonly List<TextFormat> m_formats = [];
    readonly List<TextLine> m_lines = [];
    float m_brokenAt;
    float m_box;
    bool m_hasRates;
    bool m_isWhole;

    public List<Letter> Letters => m_letters;
    public List<TextFormat> Formats => m_formats;
    public List<TextLine> Lines => m_lines;
    public float Width { get; private set; }

    public void Read(string text, bool isPlain, bool hasCommas, bool isEven)
    {
        TextMarks.Read(text, isPlain, m_letters, m_formats);
        if (isEven)
            foreach (ref var format in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_formats))
                format = format with { Spacing = null, Indent = 0f };
        if (hasCommas) AddCommas();
        m_hasRates = m_formats.Exists(static format => format.IsIndentRate);
    }

    /// <summary>Whether breaking at another width would give the same lines.</summary>
    public bool Holds(float width, float box) =>
        (!m_hasRates || box == m_box) && (width == m_brokenAt || m_isWhole && width + Tolerance >= Width);

    /// <summary>Breaks lines at <paramref name="width"/>; percentages count from <paramref name="box"/>.</summary>
    public void Break(ITextShaper shaper, in TextStyle style, float width, float box)
    {
        var letters = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_letters);
        Measure(letters, shaper, style);
        m_brokenAt = width;
        m_box = box;
        FillLines(letters, width, box, inPhrases: false);
        if (m_isWhole) return;

        // Lines that end with a phrase are easier to read, as long as the text doesn't need more lines for that.
        int fewest = m_lines.Count;
        FillLines(letters, width, box, inPhrases: true);
        if (m_lines.Count > fewest) FillLines(letters, width, box, inPhrases: false);
    }

    void FillLines(Span<Letter> letters, float width, float box, bool inPhrases)
    {
        m_lines.Clear();
        m_isWhole = true;
        Width = 0f;
        int first = 0;
        do
        {
            int end = FindEnd(letters, first, width, box, inPhrases, out float lineWidth);
            bool isBroken = end < letters.Length && letters[end].IsBreak;
            m_lines.Add(new TextLine(first, end - first, lineWidth));
            Width = Math.Max(Width, lineWidth);
            m_isWhole &= isBroken || end == letters.Length;
            first = isBroken ? end + 1 : end;
            // An empty last line counts, because the caret can stand there.
            if (isBroken && first == letters.Length) m_lines.Add(new TextLine(first, 0, 0f));
        }
        while (first < letters.Length);
    }

    /// <summary>Adds commas between digits, three by three from the end of each number.</summary>
    void AddCommas()
    {
        int digits = 0;
        for (int i = m_letters.Count - 1; i > 0; i--)
        {
            digits = IsDigit(i) ? digits + 1 : 0;
            if (digits > 0 && digits % 3 == 0 && IsDigit(i - 1))
                m_letters.Insert(i, m_letters[i] with { Character = ',' });
        }

        bool IsDigit(int at) => m_letters[at].Character is >= '0' and <= '9';
    }

    void Measure(Span<Letter> letters, ITextShaper shaper, in TextStyle style)
    {
        foreach (ref var letter in letters)
        {
            if (letter.IsBreak) continue;

            letter.Advance = m_formats[letter.Format].Spacing is { } spacing
                ? shaper.Advance(letter.Character, style with { Spacing = spacing })
                : shaper.Advance(letter.Character, style);
        }
    }

    /// <summary>Places the letters of one line and returns where the next one begins, or its line break.</summary>
    /// <param name="inPhrases">Whether a line may end early, with a phrase, instead of as late as it can.</param>
    int FindEnd(Span<Letter> letters, int first, float width, float box, bool inPhrases, out float lineWidth)
    {
        float x = first < letters.Length ? IndentOf(letters[first], box) : 0f;
        lineWidth = x;
        var chance = new Chance(first, x, EndsPhrase: false);
        for (int i = first; i < letters.Length; i++)
        {
            ref var letter = ref letters[i];
            if (letter.IsBreak) return i;
            if (i > first && LineBreaks.IsAllowed(letters[i - 1].Character, letter.Character))
            {
                bool endsPhrase = inPhrases && lineWidth >= width * ShortestLine
                    && LineBreaks.IsPhrase(letters[i - 1].Character, letter.Character);
                // The last possible end of the line is the best, except that the end of a phrase is preferred to later
                // ones inside of a phrase.
                if (endsPhrase || !chance.EndsPhrase) chance = new Chance(i, lineWidth, endsPhrase);
            }
            letter.X = x;
            x += letter.Advance;
            if (LineBreaks.IsBlank(letter.Character)) continue;

            if (x > width + Tolerance && i > first)
            {
                // A word that is wider than the line is broken anywhere.
                if (chance.Next == first) return i;

                lineWidth = chance.Width;
                return chance.Next;
            }
            lineWidth = x;
        }
        return letters.Length;
    }

    float IndentOf(in Letter letter, float box)
    {
        var format = m_formats[letter.Format];
        return format.IsIndentRate ? format.Indent * box : format.Indent;
    }
}
