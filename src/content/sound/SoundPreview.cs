using kvo.content.sound.calls;
using kvo.content.sound.effects;
using kvo.content.sound.music;
using kvo.engine.sound;

namespace kvo.content.sound;

/// <summary>
/// Writes a single sound to a file, for those who work on it, and compares it with its line in the table.
/// </summary>
public static class SoundPreview
{
    /// <summary>
    /// <paramref name="name"/> is a piece of music, an effect, or a speaker and call as in "haru/home-1". For music,
    /// the file contains the intro, the loop, and the beginning of the loop again, so that both transitions can be
    /// heard.
    /// </summary>
    public static string Write(string name, string file, string folder)
    {
        var book = new SoundBook(folder);
        var (samples, channels, loudness) = Make(book, name);
        File.WriteAllBytes(file, WaveFile.Write(samples, channels));

        double peak = 20 * Math.Log10(samples.Max(static sample => Math.Abs((int)sample)) / 32768.0);
        var row = book.Numbers.FirstOrDefault(number => number.Sound == name);
        var wanted = row is { Loudness: < 0 } ? $"; the table says {row.Loudness:F1}" : "";
        double seconds = samples.Length / channels / (double)Mixer.Rate;
        return $"{name}: {seconds:F2} s, {loudness:F1} LUFS{wanted}, peak {peak:F1} dB";
    }

    static (short[] Samples, int Channels, double Loudness) Make(SoundBook book, string name)
    {
        if (book.Scores.TryGetValue(name, out var score))
        {
            var music = MusicMaker.Make(score);
            var beginning = music.Loop.AsSpan(0, Math.Min(music.Loop.Length, 10 * 2 * Mixer.Rate));
            return ([.. music.Intro, .. music.Loop, .. beginning], 2, Loudness.OfWhole(music.Loop, 2));
        }
        if (book.Effects.TryGetValue(name, out var effect))
        {
            var samples = EffectMaker.Make(effect);
            return (samples, 2, effect.Loop > 0 ? Loudness.OfWhole(samples, 2) : Loudness.OfPeak(samples, 2));
        }
        if (name.Split('/') is [var who, var what] && book.Speakers.TryGetValue(who, out var speaker)
            && book.Calls.FirstOrDefault(call => call.Name == what) is { } call)
        {
            var samples = CallMaker.Make(speaker, call);
            return (samples, 1, Loudness.OfPeak(samples, 1));
        }
        throw new FormatException($"\"{name}\" is no sound; expected a piece, an effect or speaker/call");
    }
}
