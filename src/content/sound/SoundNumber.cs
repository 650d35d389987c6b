namespace kvo.content.sound;

/// <summary>
/// One line of <c>numbers.tsv</c>: the number with which the game or the content asks for a sound, and the sound
/// itself. Music also has the number of its intro, which the music table names too.
/// </summary>
public sealed record SoundNumber(ContentPlace Place, int Number, string Kind, string Sound, int Intro,
    string StoryName, double Seconds, double Loudness)
{
    public const string Music = "music";
    public const string Effect = "effect";
    public const string Air = "air";
    public const string Voice = "voice";

    const string File = "numbers.tsv";

    public static List<SoundNumber> Read(string folder, ContentErrors errors)
    {
        var numbers = new List<SoundNumber>();
        int line = 1;
        foreach (var row in System.IO.File.ReadLines(Path.Combine(folder, File)).Skip(1))
        {
            var place = new ContentPlace($"sound/{File}", ++line);
            var cells = row.Split('\t');
            if (cells.Length < 8 || !int.TryParse(cells[0], out int number))
                errors.Add(place, "expected a number, then its kind, who asks, sound, intro, story name, seconds and "
                    + "loudness");
            else if (cells[5].Length > 0 && cells[5].IndexOf('_') < 1)
                errors.Add(place, $"the story name is \"{cells[5]}\"; expected one like se_bell, or nothing");
            else
                numbers.Add(new SoundNumber(place, number, cells[1], cells[3], (int)ToNumber(cells[4]), cells[5],
                    ToNumber(cells[6]), ToNumber(cells[7])));
        }
        return numbers;
    }

    static double ToNumber(string cell) => double.TryParse(cell, out double number) ? number : 0;
}
