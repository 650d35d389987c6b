/*
 * Renders sounds from the real sources and measures them: length, loudness, peaks, clicks and
 * pitch. A SoundBook reads a folder of texts and hands out jobs, each with a path, a key and a
 * Render method whose result WaveFile turns into samples. Other tests compare the numbers of
 * sounds with those that templates and moves name, or change a copy of the sources to see which
 * keys change and which faults are reported.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using kvo.content.sound;
using kvo.engine.sound;

namespace kvo.content.tests.sound;

public sealed partial class SoundBookTests
{
    /// <summary>
    /// 32768 times 10^(-1/20) is about 29204.5.
    /// </summary>
    const int Highest = 29205;    // -1 dB

    /// <summary>
    /// Starts from the place of this source file, not from the folder in which the tests run, so
    /// the sources must still lie where they were compiled.
    /// </summary>
    static readonly string Folder =
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../../src/content/sound"));

    /// <summary>
    /// The compiler fills in the path of the calling file, so this has to be called without an
    /// argument.
    /// </summary>
    static string ThisFile([CallerFilePath] string path = "") => path;

    static AudioClip Render(SoundJob job) => WaveFile.Read(job.Path, job.Render());

    [Fact]
    public void Every_sound_effect_has_its_length_and_loudness_and_ends_without_a_click()
    {
        var book = new SoundBook(Folder);
        var jobs = book.Jobs([]).ToDictionary(static job => job.Path);
        // Sounds are rendered on several threads at once, which a plain list wouldn't bear.
        // Gathering the faults also shows them together instead of just the first.
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(
            book.Numbers.Where(static number => number.Kind is SoundNumber.Effect or SoundNumber.Air), number =>
        {
            var clip = Render(jobs[$"SE/se_{number.Number}/se_{number.Number}.wav"]);
            var samples = clip.Samples.ToArray();
            // A sound that goes round is measured as a whole, and its click would be the jump from
            // its end to its beginning. The two channels alternate, so the last sample is compared
            // with samples[1], the first of the same channel. Other sounds have to end near zero.
            bool goesRound = number.Kind == SoundNumber.Air;
            double loudness = goesRound ? Loudness.OfWhole(samples, 2) : Loudness.OfPeak(samples, 2);
            int end = goesRound ? Math.Abs(samples[^1] - samples[1]) : Math.Abs((int)samples[^1]);
            if (Math.Abs(clip.Length - number.Seconds) > 0.02 || Math.Abs(loudness - number.Loudness) > 0.3
                || samples.Max() > Highest || end > 1000)
                faults.Add(
                    $"{number.Sound}: {clip.Length:F2} s, {loudness:F1} LUFS, highest {samples.Max()}, end {end}; "
                        + $"expected {number.Seconds} s, {number.Loudness} LUFS");
        });
        Assert.Empty(faults);
    }

    [Fact]
    public void Music_continues_without_a_click_from_its_intro_and_at_each_repetition()
    {
        var book = new SoundBook(Folder);
        var jobs = book.Jobs([]).ToDictionary(static job => job.Path);
        var number = book.Numbers.Single(static number => number.Sound == "story-hurry");
        var intro = Render(jobs["BGM/bgm_2020/bgm_2020.wav"]).Samples.ToArray();
        var clip = Render(jobs["BGM/bgm_1020/bgm_1020.wav"]);
        var loop = clip.Samples.ToArray();

        Assert.Equal(number.Loudness, Loudness.OfWhole(loop, 2), 0.3);
        // Two channels with 44100 samples each make 88200 a second.
        Assert.Equal(number.Seconds, loop.Length / 88200.0, 0.01);
        Assert.InRange(intro.Concat(loop).Max(), 0, Highest);
        // Both files continue with the beginning of the loop, so their last tenth of a second must be equal.
        for (int i = 1; i <= 8820; i++) Assert.InRange(Math.Abs(intro[^i] - loop[^i]), 0, 2);

        // In the intro, two bars at 152 beats a minute come before the loop's first bar, with which stories begin.
        int bar = (int)Math.Round(8 * 60 / 152.0 * 44100) * 2;
        // Rounding to a whole moment before doubling keeps the index on the first channel.
        int first = (int)Math.Round(clip.Start * 44100.0) * 2;
        // Two bars are 8 * 60 / 152 = 3.158 seconds, or 278526 samples. What follows them in the
        // intro must be as long as the loop from its first bar on, or else the two files wouldn't
        // end at the same point of the music.
        Assert.Equal(loop.Length - first, intro.Length - bar);
        Assert.InRange(first, 1, loop.Length - 1);
    }

    /// <summary>
    /// Buttons, motions and effects contain the numbers of sounds, in texts that aren't checked elsewhere.
    /// </summary>
    [Fact]
    public void Every_sound_that_templates_and_weapons_name_exists()
    {
        var numbers = new SoundBook(Folder).Numbers.Select(static number => number.Number).ToHashSet();
        var content = Path.GetDirectoryName(Folder)!;
        var named = Directory.GetFiles(Path.Combine(content, "templates"), "*.txt", SearchOption.AllDirectories)
            .SelectMany(file => NamesOfSounds().Matches(File.ReadAllText(file)))
            .Concat(NamesOfSwings().Matches(File.ReadAllText(Path.Combine(content, "look", "moves.txt"))))
            .Select(static match => int.Parse(match.Groups[1].Value)).ToHashSet();
        // If the patterns stopped matching, hardly any name would be left and the next check would
        // pass without having compared much.
        Assert.True(named.Count > 30);
        Assert.Empty(named.Except(numbers));
    }

    /// <summary>
    /// The number follows one of four spellings. As \s+ also covers line breaks, m_number can stand
    /// on the line below cPlaySe.
    /// </summary>
    [GeneratedRegex(@"(?:m_seName = |\+ cPlaySe\s+m_number = |PlaySe\(|SePlay\()(\d+)")]
    private static partial Regex NamesOfSounds();

    /// <summary>
    /// Takes the fourth word of a line that begins with "shot", provided it starts with a digit.
    /// Multiline lets ^ match at each line.
    /// </summary>
    [GeneratedRegex(@"^shot \S+ \S+ (\d+)", RegexOptions.Multiline)]
    private static partial Regex NamesOfSwings();

    [Fact]
    public void Every_unit_has_all_voices_at_its_own_pitch()
    {
        var jobs = new SoundBook(Folder).Jobs([("tetsu", 30021), ("rin", 30022)])
            .Where(static job => job.Path.StartsWith("Voice/")).ToList();
        Assert.Equal(60, jobs.Count);

        // "Alone" is a tone that falls from two half tones above the speaker's pitch, less for speakers with a small
        // range.
        Assert.InRange(PitchOf(jobs, 30021), 104, 115);
        Assert.InRange(PitchOf(jobs, 30022), 410, 460);
        // An unknown speaker is refused as soon as the jobs are asked for, before anything is
        // rendered.
        Assert.Throws<FormatException>(() => new SoundBook(Folder).Jobs([("nobody", 1)]));
    }

    /// <summary>The pitch of a call: the shift at which a tenth of a second is most similar to itself.</summary>
    static double PitchOf(List<SoundJob> jobs, int resource)
    {
        var clip = Render(
            jobs.Single(job => job.Path == $"Voice/ch_{resource}_General_Basic_{resource}_008/{resource}_008.wav"));
        // Leaves out the first 4410 samples, a tenth of a second, so the beginning of the call
        // doesn't count.
        var part = clip.Samples[4410..].ToArray();
        // In silence each shift would be equally likely, and the first one, 70, would pass for a
        // pitch of 630 Hz.
        Assert.InRange(part.Max(), 500, Highest);
        double Likeness(int shift) => Enumerable.Range(0, 4410).Sum(i => (double)part[i] * part[i + shift]);
        // The shifts from 70 to 519 stand for pitches from 630 down to 85 Hz. A tone of 441 Hz
        // repeats after 100 samples, so 100 would win.
        return 44100.0 / Enumerable.Range(70, 450).MaxBy(Likeness);
    }

    [Fact]
    public void A_change_rebuilds_only_the_sounds_that_it_affects()
    {
        // The changes are made in a copy, since other tests read the real sources.
        var copy = Directory.CreateTempSubdirectory("kvo-sound");
        try
        {
            foreach (var file in Directory.GetFiles(Folder, "*.t*", SearchOption.AllDirectories))
            {
                var target = Path.Combine(copy.FullName, Path.GetRelativePath(Folder, file));
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.Copy(file, target);
            }
            void Replace(string file, string old, string text)
            {
                var path = Path.Combine(copy.FullName, file);
                var all = File.ReadAllText(path);
                // Replace leaves a text alone when it doesn't find the old part, so a change that
                // no longer fits has to fail here.
                Assert.Contains(old, all);
                File.WriteAllText(path, all.Replace(old, text));
            }

            var before = new SoundBook(copy.FullName).Jobs([("haru", 1)]);
            Replace("effects.txt", "patch boing\nwave 1 .5", "patch boing\nwave 1 .6");
            Replace("voices.txt", "call join       1  1 ", "call join       1  .9 ");
            Replace("scores/home.txt", "bpm 98", "bpm 99");
            var after = new SoundBook(copy.FullName).Jobs([("haru", 1)]);
            // Jobs of both books are paired by position, which works as long as the changes keep
            // their number and order. The new tempo affects two files of music, the other two
            // changes one file each.
            Assert.Equal(
                ["BGM/bgm_1001/bgm_1001.wav", "BGM/bgm_2001/bgm_2001.wav", "SE/se_70021/se_70021.wav",
                    "Voice/ch_1_General_Basic_1_001/1_001.wav"],
                after.Zip(before).Where(static pair => pair.First.Key != pair.Second.Key)
                    .Select(static pair => pair.First.Path).Order(StringComparer.Ordinal));

            // These replacements build on the ones above: ".9" in the line of join and "bpm 99"
            // only exist since then.
            Replace("patches.txt", "patch sanshin gain 0\npluck vol .9", "patch sanshin gain 0\npluck volume .9");
            Replace("scores/shop.txt", "C5 . G4 . E4 . G4 . |", "C5 . H4 . E4 . G4 . |");
            Replace("numbers.tsv", "200002\t", "200992\t");
            Replace("effects.txt", "cricket 4150 .14 at 1 vol", "cricket 4150 .14 at -1 vol");
            Replace("voices.txt", "call join       1  .9 ", "call join       1  loud ");
            Replace("scores/home.txt", "bpm 99", "bpm 99000000");
            // The constructor reads the whole folder and reports the faults of several files in
            // one exception, so no job has to be asked for.
            var faults = Assert.Throws<ContentException>(() => new SoundBook(copy.FullName)).Message;
            Assert.Contains("sound/patches.txt:8: \"volume\" is unknown; expected vol, ", faults);
            Assert.Contains("sound/scores/shop.txt:25: \"H4\" is no pitch", faults);
            Assert.Contains("numbers.tsv has no line 200002 for the effect back", faults);
            Assert.Contains("at is \"-1\"; expected a number from 0 to 60", faults);
            Assert.Contains("how loud is \"loud\"; expected a number", faults);
            Assert.Contains("sound/scores/home.txt:3: bpm is \"99000000\"; expected a number from 20 to 400", faults);
        }
        finally { copy.Delete(recursive: true); }
    }
}
