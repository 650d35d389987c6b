/*
 * Checks the mixer by comparing the samples it delivers with ones calculated here. Voices are
 * started on the mixer's own clock, which moves on when Read() fetches samples or Advance() lets
 * time pass without a device; therefore the order and the length of the reads decide when
 * something happens. Output is interleaved stereo, so a frame is two values and neighbours of one
 * channel are two apart. A volume of 0.25 passes samples on unchanged, which lets tests compare
 * them exactly.
 */
using kvo.engine.sound;

namespace kvo.engine.tests.sound;

public sealed class MixerTests
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so each one starts with an unused mixer.
    /// </summary>
    readonly Mixer m_mixer = new();

    /// <summary>Reads in parts of different lengths, like a device.</summary>
    static short[] Read(Mixer mixer, int frames)
    {
        var all = new short[frames * 2];
        // The sizes run 2, 8, 26, 80, 242 and so on, up to 1402. They are always even, so no frame
        // is split, and never 0, so the loop ends.
        for (int at = 0, size = 2; at < all.Length; at += size, size = size * 3 % 1402 + 2)
        {
            size = Math.Min(size, all.Length - at);
            mixer.Read(all.AsSpan(at, size));
        }
        return all;
    }

    /// <summary>
    /// Noise hardly ever repeats, so a single lost or doubled sample shows up in a comparison. The
    /// same seed gives the same clip.
    /// </summary>
    static AudioClip Noise(int frames, int seed, int channels = 2)
    {
        var random = new Random(seed);
        var samples = new short[frames * channels];
        for (int i = 0; i < samples.Length; i++) samples[i] = (short)random.Next(-30000, 30000);
        return new AudioClip($"noise {seed}", samples, channels);
    }

    static AudioClip Wave(double frequency, int frames, int rate = Mixer.Rate, double loudness = 8000)
    {
        var samples = new short[frames];
        for (int i = 0; i < frames; i++)
            samples[i] = (short)Math.Round(loudness * Math.Sin(2 * Math.PI * frequency * i / rate));
        return new AudioClip("wave", samples, 1, rate);
    }

    [Fact]
    public void A_loop_follows_its_intro_without_a_gap()
    {
        var intro = Noise(5003, 1);
        var loop = Noise(3001, 2);
        // Moves the clock away from 0, so that the start lies at an odd place.
        Read(m_mixer, 777);
        var first = new Voice(m_mixer) { Clip = intro, Volume = 0.25f };
        var second = new Voice(m_mixer) { Clip = loop, Volume = 0.25f, Loop = true };
        first.PlayAt(m_mixer.Now);
        second.PlayAt(first.EndTime);

        // The loop is expected three times, to cover both the change from the intro and its own
        // seams.
        short[] expected = [.. intro.Samples, .. loop.Samples, .. loop.Samples, .. loop.Samples];
        Assert.Equal(expected, Read(m_mixer, expected.Length / 2));
        Assert.False(first.IsPlaying);
        Assert.True(second.IsPlaying);
    }

    [Theory]
    [InlineData(22050, 440)]
    [InlineData(48000, 1000)]
    public void A_clip_with_another_sample_rate_keeps_its_pitch_and_length(int rate, double frequency)
    {
        var voice = new Voice(m_mixer) { Clip = Wave(frequency, rate, rate), Volume = 0.25f };
        voice.Play();
        Assert.Equal(m_mixer.Now + 1, voice.EndTime, 4);

        // Stops 10 frames before the end of the clip, which lasts one second at either rate.
        var heard = Read(m_mixer, Mixer.Rate - 10);
        // Looks at the left channel from the third frame on. The product is a double, so i / 2 is
        // no integer division. Converting the rate may cost up to 30 of 8,000.
        for (int i = 4; i < heard.Length; i += 2)
            Assert.Equal(8000 * Math.Sin(2 * Math.PI * frequency * i / 2 / Mixer.Rate), heard[i], 30.0);
    }

    [Fact]
    public void Changing_or_stopping_a_sound_makes_no_click()
    {
        // At full volume, the wave itself changes by at most 466 with each sample.
        var voice =
            new Voice(m_mixer) { Clip = Wave(100, Mixer.Rate, loudness: 32000), Volume = 0.25f, Loop = true };
        // 30.25 periods of the wave, hence its peak: without a fade the sound would jump from 0 to
        // 32,000 at once.
        voice.Time = 0.3025;
        voice.Play();
        // One silent frame in front, so that the very first sample is compared with silence too.
        var heard = new List<short> { 0, 0 };
        // 1,110 frames are about two and a half periods of 441, so the volume changes close to the
        // opposite peak, where a sudden step would be largest.
        heard.AddRange(Read(m_mixer, 1000 + 110));
        voice.Volume = 0.05f;
        heard.AddRange(Read(m_mixer, 1000));
        voice.Volume = 0.25f;
        heard.AddRange(Read(m_mixer, 1000 + 100));
        voice.Time = 0.5;
        heard.AddRange(Read(m_mixer, 1000 + 110));
        voice.Stop();
        // The voice counts as stopped at once, while the next read still holds its fading end.
        Assert.False(voice.IsPlaying);
        heard.AddRange(Read(m_mixer, 2000));

        for (int i = 2; i < heard.Count; i++) Assert.InRange(Math.Abs(heard[i] - heard[i - 2]), 0, 1000);
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Too_many_loud_sounds_are_turned_down_for_a_while_instead_of_being_clipped()
    {
        var quiet = new Voice(m_mixer) { Clip = Wave(441, 44100, loudness: 8000), Volume = 0.25f, Loop = true };
        // Without a volume of its own it is four times as loud as its samples, and it ends after
        // 0.1 s.
        var loud = new Voice(m_mixer) { Clip = Wave(441, 4410, loudness: 32000) };
        quiet.Play();
        loud.Play();
        var during = Read(m_mixer, 4410);
        // 8,000 + 4 x 32,000 would be 136,000. The shape of the wave is kept: after 8 of its 100 samples it is at
        // 0.48.
        Assert.Equal(short.MaxValue, during.Max());
        // Frame 4,308 is 43 periods and 8 samples: 0.48 x 32,767 is about 15,800. Cut-off peaks
        // would give 32,767 here as well.
        Assert.InRange(during[2 * 4308], 15500, 16300);

        // The mixer gets 0.2 s after the loud sound to come back to full level.
        Read(m_mixer, 44100 / 5);
        Assert.Equal(8000, Read(m_mixer, 1000).Max());
    }

    [Fact]
    public void Music_is_softer_while_a_voice_speaks()
    {
        var music = new Voice(m_mixer)
        {
            Clip = Wave(441, 44100), Volume = 0.25f, Loop = true, Role = SoundRole.Backdrop,
        };
        // The speech itself is silent, so what is heard is the music alone; the role lowers it,
        // not the loudness.
        var speech = new Voice(m_mixer) { Clip = Wave(441, 22050, loudness: 0), Role = SoundRole.Speech };
        music.Play();
        Assert.Equal(8000, Read(m_mixer, 4410).Max());
        speech.Play();
        Read(m_mixer, 11025);
        // 70 % of 8,000. This read ends after 0.35 s, within the half second of speech.
        Assert.Equal(5600, Read(m_mixer, 4410).Max());
        Read(m_mixer, 5 * 22050);
        Assert.Equal(8000, Read(m_mixer, 4410).Max());
    }

    [Fact]
    public void While_another_window_is_in_front_the_game_is_silent_and_the_music_pauses()
    {
        // Looping music pauses and keeps its place, while the effect, which does not loop, runs
        // out unheard during the two seconds below.
        var music = new Voice(m_mixer) { Clip = Wave(100, 441000), Volume = 0.25f, Loop = true };
        var effect = new Voice(m_mixer) { Clip = Noise(44100, 7) };
        music.Play();
        Read(m_mixer, 10000);
        m_mixer.IsHushed = true;
        var heard = Read(m_mixer, 10000);
        // The wave alone changes by about 114 at most with each sample, so 200 leaves room only
        // for a soft fade.
        for (int i = 2; i < heard.Length; i++) Assert.InRange(Math.Abs(heard[i] - heard[i - 2]), 0, 200);
        double place = music.Time;
        effect.Play();
        Assert.All(Read(m_mixer, 88200), static sample => Assert.Equal(0, sample));
        Assert.Equal((place, false), (music.Time, effect.IsPlaying));

        m_mixer.IsHushed = false;
        Read(m_mixer, 4410);
        Assert.Equal(8000, Read(m_mixer, 4410).Max());
    }

    [Fact]
    public void Music_that_pauses_in_its_intro_goes_on_there()
    {
        var intro = Noise(40000, 1);
        var loop = Noise(3001, 2);
        var first = new Voice(m_mixer) { Clip = intro, Volume = 0.25f, Role = SoundRole.Backdrop };
        var second = new Voice(m_mixer) { Clip = loop, Volume = 0.25f, Loop = true, Role = SoundRole.Backdrop };
        first.PlayAt(m_mixer.Now);
        second.PlayAt(first.EndTime);
        // The intro does not loop; here it is its role as backdrop that makes it pause.
        m_mixer.IsHushed = true;
        Read(m_mixer, 10000);
        int place = (int)Math.Round(first.Time * Mixer.Rate);
        // Longer than the whole intro, which would be over by now if it had not paused.
        Read(m_mixer, 88200);

        m_mixer.IsHushed = false;
        // Skips the part where the sound fades in again; after it the samples must match exactly.
        // The loop was planned for the old end of the intro, so its start must have moved by the
        // length of the pause.
        Read(m_mixer, 5000);
        short[] expected = [.. intro.Samples[((place + 5000) * 2)..], .. loop.Samples];
        Assert.Equal(expected, Read(m_mixer, expected.Length / 2));
    }

    [Fact]
    public void Sounds_end_in_time_without_a_device_and_at_once_without_a_clip()
    {
        var voice = new Voice(m_mixer) { Clip = Noise(44100, 3) };
        var later = new Voice(m_mixer) { Clip = Noise(44100, 4) };
        var missing = new Voice(m_mixer) { Time = 3 };
        voice.Play();
        later.PlayAt(1.5);
        missing.Play();
        Assert.False(missing.IsPlaying);

        // Time passes here without any samples being fetched. After 29 of 30 steps the one-second
        // clip still plays, and the next step ends it exactly.
        for (int i = 0; i < 29; i++) m_mixer.Advance(1 / 30.0);
        Assert.True(voice.IsPlaying);
        Assert.Equal(29 / 30.0, voice.Time, 9);
        m_mixer.Advance(1 / 30.0);
        Assert.False(voice.IsPlaying);
        Assert.Equal(1, m_mixer.Now);

        m_mixer.Advance(1);
        // Started at 1.5 with the clock now at 2; it ends at 2.5.
        Assert.Equal(0.5, later.Time);
        m_mixer.Advance(0.5);
        Assert.False(later.IsPlaying);
    }

    [Fact]
    public void Unloading_a_clip_ends_its_sound()
    {
        var clip = Noise(44100, 5);
        var voice = new Voice(m_mixer) { Clip = clip };
        voice.Play();
        Read(m_mixer, 100);
        clip.Unload();
        // The sound is only required to be over after the next read, not directly after Unload().
        Read(m_mixer, 100);
        Assert.False(voice.IsPlaying);

        voice.Clip = Noise(50, 6);
        voice.Play();
        Assert.True(voice.IsPlaying);
    }

    [Fact]
    public void Mixing_allocates_nothing()
    {
        var voices = Enumerable.Range(0, 12)
            .Select(i => new Voice(m_mixer) { Clip = Noise(2000 + i, i, 1 + i % 2), Loop = true }).ToList();
        // The third argument is the sample rate, not the loudness, so this voice also takes the
        // way through rate conversion. The others alternate between mono and stereo.
        voices.Add(new Voice(m_mixer) { Clip = Wave(300, 5000, 32000), Loop = true });
        var buffer = new short[2048];
        void Round()
        {
            foreach (var voice in voices)
            {
                voice.Play();
                // A new volume before and after each read keeps the fades at work while
                // allocations are counted.
                voice.Volume = 0.1f;
                m_mixer.Read(buffer);
                voice.Volume = 0.2f;
            }
        }
        // Lets one-time costs occur before the count begins.
        Round();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Round();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
