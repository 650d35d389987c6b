/*
 * Turns one line of a patch into the settings that the sources, the filters and the envelope read.
 * Parse takes the kind with its numbers first, then keys in any order up to the end of the line. A
 * key that is absent leaves the defaults of its fields, and a repeated key replaces the earlier
 * values.
 */
namespace kvo.content.sound.synthesis;

/// <summary>One layer of a patch from its line: a kind with its numbers, followed by keys with theirs.</summary>
sealed class Layer
{
    /// <summary>
    /// Used for the prompt and the error message in ReadKey; it has to list the same keys as the
    /// switch there.
    /// </summary>
    const string Keys =
        "vol, env, bed, bend, vib, trem, lp, hp, bp, sweep, wob, vowel, uni, ring, shine, spot, soft or scrape";

    public LayerKind Kind;
    public double[] Harmonics = [];
    public Partial[] Partials = [];

    public double Volume = 1;
    public double Attack, Decay, Sustain = 1, Release = 0.1;
    /// <summary>
    /// Above 0, Envelope fades in and out over this many seconds and ignores attack, decay, sustain
    /// and release.
    /// </summary>
    public double Bed;
    /// <summary>
    /// The units differ: sweep and wobble move by octaves, while tremolo's depth is the share of
    /// loudness it takes away. Time is a duration for bend and sweep, but a rate per second for
    /// tremolo and wobble.
    /// </summary>
    public Move Bend, Tremolo, Sweep, Wobble;
    public double VibratoCents, VibratoRate, VibratoStart;
    public FilterPlace? Low, High, Band;
    public bool HasVowel;
    public int Copies = 1;
    public double CopyCents, CopyWidth;
    public bool IsWide;

    /// <summary>
    /// Settings of PluckSource. Spot is a share of the string's length, and Soft is a frequency in
    /// hertz.
    /// </summary>
    public double Ring = 2, Shine = 1, Spot = 0.1, Soft = 6000, Scrape;

    /// <summary>Finds the place of one of the copies between the others, from -1 to 1.</summary>
    public double PlaceOf(int copy) => Copies == 1 ? 0 : 2.0 * copy / (Copies - 1) - 1;

    public static Layer Parse(Words words)
    {
        var layer = new Layer();
        layer.ReadKind(words);
        while (!words.IsAtEnd) layer.ReadKey(words);
        return layer;
    }

    void ReadKind(Words words)
    {
        switch (words.Next("wave, noise, bank or pluck"))
        {
            case "wave":
                Kind = LayerKind.Wave;
                Harmonics = words.IsAtNumber ? [.. Numbers(words)] : Saw(words);
                break;
            case "noise":
                Kind = LayerKind.Noise;
                break;
            case "bank":
                Kind = LayerKind.Bank;
                // Six numbers make two tones, each with ratio, loudness and seconds. A count that
                // is no multiple of three leaves a short last chunk, which throws.
                Partials = [.. Numbers(words).Chunk(3).Select(static three => three.Length == 3
                    ? new Partial(three[0], three[1], three[2])
                    : throw new FormatException("a bank has three numbers for each tone"))];
                break;
            case "pluck":
                Kind = LayerKind.Pluck;
                break;
            case var other:
                throw Words.Unknown(other, "wave, noise, bank or pluck");
        }
    }

    /// <summary>
    /// Words are consumed only while the result is enumerated, so callers spread it into an array
    /// at once.
    /// </summary>
    static IEnumerable<double> Numbers(Words words)
    {
        while (words.IsAtNumber) yield return words.Number("a number");
    }

    static double[] Saw(Words words)
    {
        var kind = words.Next("loudness of the harmonics, or saw");
        if (kind != "saw") throw Words.Unknown(kind, "loudness of the harmonics, or saw");

        // Harmonic k has the loudness 0.6 / k: 0.6, 0.3, 0.2 and so on.
        return [.. Enumerable.Range(1, WaveTable.MostHarmonics).Select(static k => 0.6 / k)];
    }

    void ReadKey(Words words)
    {
        var key = words.Next(Keys);
        double Number() => words.Number(key);
        double Seconds() => words.Seconds(key);
        switch (key)
        {
            case "vol": Volume = Number(); break;
            // C# evaluates the calls from left to right, so the numbers are read in the order in
            // which the line has them.
            case "env": (Attack, Decay, Sustain, Release) = (Seconds(), Seconds(), Number(), Seconds()); break;
            case "bed": Bed = Seconds(); break;
            case "bend": Bend = new Move(Number(), Seconds()); break;
            case "vib": (VibratoCents, VibratoRate, VibratoStart) = (Number(), Number(), Number()); break;
            case "trem": Tremolo = new Move(Number(), Number()); break;
            case "lp": Low = ReadFilter(words); break;
            case "hp": High = ReadFilter(words); break;
            case "bp": Band = ReadFilter(words); break;
            case "sweep": Sweep = new Move(Number(), Seconds()); break;
            case "wob": Wobble = new Move(Number(), Number()); break;
            case "vowel": HasVowel = true; break;
            case "uni":
                // At least one copy is needed because LayerMaker divides by the count.
                Copies = words.Whole(key, least: 1, largest: 16);
                (CopyCents, CopyWidth, IsWide) = (Number(), Number(), true);
                break;
            // The lower limit keeps PluckSource from dividing by zero.
            case "ring": Ring = words.Number(key, least: 0.01, largest: 60); break;
            case "shine": Shine = words.Number(key, least: 0.01, largest: 60); break;
            case "spot": Spot = Number(); break;
            case "soft": Soft = Number(); break;
            case "scrape": Scrape = Number(); break;
            default: throw Words.Unknown(key, Keys);
        }
    }

    static FilterPlace ReadFilter(Words words)
    {
        // A place that is no plain number is a multiple of the pitch: "2x" gives 880 Hz for a note
        // of 440 Hz.
        bool isOfPitch = !words.IsAtNumber;
        double frequency = isOfPitch ? new Words(words.Next("a filter's place").TrimEnd('x')).Number("a filter's place")
            : words.Number("a filter's place");
        double quality = words.IsAtNumber ? words.Number("a filter's quality", least: 0.05, largest: 100) : 0.7;
        return new FilterPlace(frequency, isOfPitch, quality);
    }
}
