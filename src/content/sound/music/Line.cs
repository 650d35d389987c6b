/*
 * Reads a line of a section into words with their start and end, in beats from the section's
 * beginning. Parse separates the bars and fills in repeats; Share divides the time of each bar
 * among the words that Places finds, and calls itself for brackets. Words are added from left to
 * right, and PartReader needs that order to join held notes.
 */
namespace kvo.content.sound.music;

/// <summary>The notes of a part in one section: "flute -3 | D5 - E5 . | % |".</summary>
sealed record Line(ContentPlace Place, string Part, double Volume, List<Placed> Words)
{
    public const string Hold = "-";
    public const string Rest = ".";

    public static Line Parse(ContentPlace place, string text, int bars, double beats)
    {
        var pieces = text.Split('|', StringSplitOptions.TrimEntries);
        // The closing | leaves an empty last piece, so the shortest line has three: head, one bar
        // and nothing.
        if (pieces.Length < 3 || pieces[^1].Length > 0) throw new FormatException("a line has bars between | and |");

        var head = new Words(pieces[0]);
        var part = head.Next("the name of a part");
        double volume = head.IsAtEnd ? 0 : head.Number("the loudness of the line");

        var written = pieces[1..^1];
        if (written.Length > bars)
            throw new FormatException($"{part} has {written.Length} bars in a section of {bars}");
        // Going forwards lets several % in a row all copy the same bar, since each finds its
        // predecessor already replaced.
        for (int i = 1; i < written.Length; i++)
            if (written[i] == "%") written[i] = written[i - 1];

        var words = new List<Placed>();
        // A shorter line starts over: 2 written bars fill a section of 8 four times.
        for (int bar = 0; bar < bars; bar++) Share(written[bar % written.Length], bar * beats, beats, words);
        return new Line(place, part, volume, words);
    }

    /// <summary>
    /// Places the words of a bar, which share its time equally. Those in brackets share the time of a single word.
    /// </summary>
    static void Share(string text, double start, double length, List<Placed> words)
    {
        var places = Places(text);
        if (places.Count == 0) throw new FormatException("a bar is empty; expected . for silence");

        // "D5 [E5 F5]" in 4 beats gives D5 from 0 to 2, E5 from 2 to 3 and F5 from 3 to 4.
        double each = length / places.Count;
        for (int i = 0; i < places.Count; i++)
        {
            var place = places[i];
            double at = start + i * each;
            if (place[0] == '[') Share(place[1..^1], at, each, words);
            else words.Add(new Placed(at, start + (i + 1) * each, place));
        }
    }

    static List<string> Places(string text)
    {
        var places = new List<string>();
        int depth = 0, start = 0;
        for (int i = 0; i <= text.Length; i++)
        {
            // An imagined space behind the text ends the last word.
            char letter = i == text.Length ? ' ' : text[i];
            if (letter == '[') depth++;
            if (letter == ']') depth--;
            if (depth < 0 || i == text.Length && depth > 0)
                throw new FormatException($"the brackets of \"{text}\" don't match");
            // Spaces within brackets don't separate, so a group remains one place for Share to
            // open.
            if (letter != ' ' || depth > 0) continue;

            if (i > start) places.Add(text[start..i]);
            start = i + 1;
        }
        return places;
    }
}
