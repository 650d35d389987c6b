/*
 * Exercises the SoundManager by storing short wave files in bundles, asking for a sound, letting
 * frames pass and looking at the audio sources below the manager's object. Loading takes some
 * frames, so an assertion right after a request sees only the request, and one after Frames or
 * Until sees its result. The counts fit thirty frames per second: a sound of 1 second is over 30
 * frames after it starts. Sounds are asked for by number, which must match the stored path, as 9
 * does with BGM/bgm_9/bgm_9.wav.
 */
using kvo.engine.sound;

namespace kvo.client.tests.ui;

public sealed class SoundManagerTests : UiTest
{
    /// <summary>
    /// The template of the button test gives cSePlayerButton no number, so that test relies on the
    /// component asking for 200001 by itself.
    /// </summary>
    const string Click = "SE/se_200001/se_200001.wav";

    static SoundManager Sounds => SoundManager.Instance;
    static List<AudioSource> Sources => Sounds.Object.GetAllBelow<AudioSource>();

    [Theory]
    [InlineData(eSoundPlayerType.Se, "SE/se_200001/se_200001.wav", 0.25f, false)]
    [InlineData(eSoundPlayerType.Bgm, "BGM/bgm_200001/bgm_200001.wav", 0.25f, true)]
    [InlineData(eSoundPlayerType.Environment, "SE/se_200001/se_200001.wav", 0.75f, true)]
    [InlineData(eSoundPlayerType.IntroBgm, "BGM/bgm_200001/bgm_200001.wav", 0.25f, false)]
    [InlineData(eSoundPlayerType.Voice, "", 0.75f, false)]
    [InlineData(eSoundPlayerType.Movie, "", 0f, false)]
    [InlineData(eSoundPlayerType.None, "", 0f, false)]
    public void Each_kind_of_sound_has_its_folder_and_volume(
        eSoundPlayerType type, string path, float volume, bool isLoop) =>
        Assert.Equal((path, volume, isLoop), (type.GetSoundPath(200001), type.GetDefaultVolume(), type.IsLoop()));

    /// <summary>
    /// The repeated request rewinds the same player and keeps the first callback. At 35 frames the
    /// original second would be over, yet nothing has ended, because the restart came at frame 15.
    /// At 55 frames the first callback has run once and the second was dropped.
    /// </summary>
    [Fact]
    public void A_sound_effect_that_is_still_playing_starts_again()
    {
        StoreSounds(1f, Click);
        int firstEnds = 0;
        int secondEnds = 0;
        var player = Sounds.PlaySe(200001, () => firstEnds++);
        Frames(15);
        Assert.Same(player, Sounds.PlaySe(200001, () => secondEnds++));
        Assert.Single(Sources);
        Assert.Equal(0f, Sources[0].Time);
        Frames(20);
        Assert.Equal(0, firstEnds);
        Frames(20);
        Assert.Equal((1, 0, -1, false), (firstEnds, secondEnds, player.SoundDataId, player.IsUsing));
    }

    /// <summary>
    /// A tap takes three frames and the sound about 15, so it is heard 5 frames later and over
    /// after another 20.
    /// </summary>
    [Theory]
    [InlineData("Button")]
    [InlineData("Toggle")]
    public void Buttons_and_toggles_are_heard_each_time_they_are_pressed(string control)
    {
        StoreSounds(0.5f, Click);
        var pressed = Show($"""
            Pressed 100x40
              + ImageView
              + {control}
              + cSePlayerButton
            """);
        Host.Frame();
        for (int i = 0; i < 2; i++)
        {
            Tap(PlaceOf(pressed));
            Frames(5);
            Assert.True(Assert.Single(Sources).IsPlaying);
            Frames(20);
            Assert.False(Assert.Single(Sources).IsPlaying);
        }
    }

    [Fact]
    public void Preloaded_music_does_not_count_as_playing()
    {
        StoreSounds(1f, "BGM/bgm_9/bgm_9.wav");
        for (int i = 0; i < 3; i++)
        {
            Sounds.UpdateBgm(9, 0f, null, isLoadOnly: true);
            Frames(5);
            Assert.False(Sounds.IsPlayBgm(9));
        }
        Assert.Single(Sources);
    }

    [Fact]
    public void Preloaded_music_is_not_loaded_again_when_it_plays()
    {
        StoreSounds(1f, "BGM/bgm_9/bgm_9.wav");
        Sounds.UpdateBgm(9, 0f, null, isLoadOnly: true);
        Frames(5);
        // The path now holds 2 seconds instead of 1, so the length of the clip tells which load it
        // came from. The first play must still use the preloaded clip; the next one loads the new
        // file.
        StoreSounds(2f, "BGM/bgm_9/bgm_9.wav");
        foreach (float seconds in (float[])[1f, 2f])
        {
            Sounds.UpdateBgm(9, 0f, null, isLoadOnly: false);
            Frames(5);
            Assert.Equal(seconds, Sources.Find(static source => source.IsPlaying)!.Clip!.Length);
        }
    }

    [Theory]
    [InlineData("effect")]
    [InlineData("surroundings")]
    [InlineData("music")]
    [InlineData("music with an intro")]
    [InlineData("line")]
    [InlineData("greeting")]
    public void The_callback_of_a_missing_sound_is_still_called(string kind)
    {
        // Piece 3 is stored but its intro 2 is not, so this case misses only the beginning of the
        // music.
        StoreTables(("sound_bgm_data.asset",
            JsonMapper.Read<cSoundBgmDataTable>("""{"table":[{"id":3,"intro":2}]}""")));
        StoreSounds(1f, "BGM/bgm_3/bgm_3.wav");
        Run(Sounds.SetupBase());
        // Both rounds share ends, which must be 1 and then 2: a player that found no file is
        // released, and calls back exactly once for each request.
        for (int ends = 0, i = 1; i <= 2; i++)
        {
            var player = kind switch
            {
                "effect" => Sounds.PlaySe(7, () => ends++),
                "surroundings" => Sounds.PlayEnv(7, 1f, () => ends++),
                "music" => Sounds.UpdateBgm(7, 1f, () => ends++, isLoadOnly: false),
                "music with an intro" => Sounds.UpdateBgm(3, 1f, () => ends++, isLoadOnly: false),
                "line" => Sounds.PlayVoice(30, 0, 999, () => ends++)!,
                _ => Sounds.PlayVoice(30, 0, eVoiceType.Home_1, () => ends++),
            };
            Until(() => !player.IsUsing);
            Assert.Equal(i, ends);
        }
        // The second piece used the audio sources of the first.
        Assert.Equal(kind == "music with an intro" ? 2 : 1, Sources.Count);
    }

    [Fact]
    public void A_sound_can_be_stopped_before_it_has_loaded()
    {
        StoreSounds(1f, Click);
        // Stop comes before any frame, so there is no playback to end yet. The request itself must
        // be withdrawn, or the sound would start once loaded.
        Sounds.PlaySe(200001).Stop(0f);
        Frames(4);
        Assert.False(Sources[0].IsPlaying);

        // This stop belongs to the request before it and may not silence the one that follows.
        var player = Sounds.PlaySe(200001);
        player.Stop(0f);
        Sounds.PlaySe(200001);
        Frames(4);
        Assert.True(Sources[0].IsPlaying);
    }

    [Fact]
    public void Fades_of_music_follow_the_players_volume()
    {
        StoreSounds(5f, "BGM/bgm_9/bgm_9.wav");
        // Full volume is the default 0.25 times this rate, 0.125, so the source stands at 0.0625
        // halfway through the fade.
        Assert.Equal(0.5f, Sounds.GetVolumeRate(eSoundPlayerType.Bgm));
        var player = Sounds.UpdateBgm(9, 1f, null, isLoadOnly: false);
        Until(() => player.IsPlaying);
        Frames(14);
        Assert.Equal(0.0625f, Sources[0].Volume, 0.0001f);
        Frames(20);
        Assert.Equal(0.125f, Sources[0].Volume, 0.0001f);

        // Muting wins over the rate that is passed. Unmuting applies it at once, 0.25 * 0.8 = 0.2,
        // and the fade out starts from there, which gives 0.1 halfway.
        Sounds.SetVolumeRate(eSoundPlayerType.Bgm, isMute: true, 0.8f);
        Assert.Equal((0f, 0f), (Sources[0].Volume, Sounds.GetVolumeRate(eSoundPlayerType.Bgm)));
        Sounds.SetVolumeRate(eSoundPlayerType.Bgm, isMute: false, 0.8f);
        Assert.Equal(0.2f, Sources[0].Volume, 0.0001f);

        Sounds.StopAll(eSoundPlayerType.Bgm, 1f);
        Frames(14);
        Assert.Equal(0.1f, Sources[0].Volume, 0.0001f);
        Frames(17);
        Assert.Equal((false, -1), (Sources[0].IsPlaying, Sounds.GetCurrentBgm()));
    }

    /// <summary>
    /// Neither length is a multiple of the 1470 frames read at a time, so both joints fall inside a
    /// read: the main piece begins 1121 frames into the fifth and repeats 1304 frames into the
    /// eleventh. Switching only between reads would fail here.
    /// </summary>
    [Fact]
    public void The_loop_of_music_follows_its_intro_without_a_gap()
    {
        short[] intro = Wave(7001, 3);
        short[] main = Wave(9003, 5);
        Store((path, writer) => writer.AddSound(path, WaveFile.Write(path.Contains("_2") ? intro : main)),
            "BGM/bgm_2/bgm_2.wav", "BGM/bgm_3/bgm_3.wav");
        StoreTables(("sound_bgm_data.asset",
            JsonMapper.Read<cSoundBgmDataTable>("""{"table":[{"id":3,"intro":2}]}""")));
        Run(Sounds.SetupBase());
        Sounds.SetVolumeRate(eSoundPlayerType.Bgm, isMute: false, 1f);

        // Only the test advances the audio clock.
        Host.Sound.HasDevice = true;
        var player = Sounds.UpdateBgm(3, 0f, null, isLoadOnly: false);
        Until(() => player.IsPlaying);
        Clock.Scale = 0f;
        // Two interleaved values per frame, for the intro and two rounds of the main piece. The
        // last read is cut to the remaining 17 frames.
        var mixed = new short[(7001 + 9003 * 2) * 2];
        for (int i = 0; i < mixed.Length; i += 1470 * 2)
        {
            Host.Sound.Read(mixed.AsSpan(i, Math.Min(1470 * 2, mixed.Length - i)));
            Host.Frame();
        }
        short[] joined = [.. intro, .. main, .. main];
        // The first hundredth of a second fades in from silence.
        for (int i = 1000; i < joined.Length; i++) Assert.InRange(mixed[i] - joined[i], -1, 1);
    }

    /// <summary>
    /// The replaced music counts as ended, so its callback runs once.
    /// </summary>
    [Fact]
    public void Of_two_requests_for_music_the_last_one_counts()
    {
        StoreSounds(1f, "BGM/bgm_5/bgm_5.wav", "BGM/bgm_6/bgm_6.wav");
        int ends = 0;
        Sounds.UpdateBgm(5, 0f, () => ends++, isLoadOnly: false);
        Sounds.UpdateBgm(6, 0f, null, isLoadOnly: false);
        Frames(10);
        Assert.Equal((1, 6, true, false), (ends, Sounds.GetCurrentBgm(), Sounds.IsPlayBgm(6), Sounds.IsPlayBgm(5)));
        Assert.Single(Sources, static source => source.IsPlaying);
    }

    /// <summary>Draws and stories begin the present music again at their end.</summary>
    [Fact]
    public void Music_is_the_present_one_as_soon_as_it_is_asked_for()
    {
        StoreSounds(1f, "BGM/bgm_5/bgm_5.wav", "BGM/bgm_6/bgm_6.wav");
        Sounds.ChangeBgm(5);
        Frames(10);
        Sounds.ChangeBgm(6);
        Assert.Equal(6, Sounds.GetCurrentBgm());
    }

    /// <summary>A player who goes from tab to tab faster than their music loads.</summary>
    [Theory]
    [InlineData(5, 5, 6, 5)]
    [InlineData(6, 5, 6, 7, 6)]
    [InlineData(-1, 5, 6, 0)]
    public void Music_that_loads_too_late_does_not_replace_that_of_another_tab(
        int heard, int first, params int[] quickly)
    {
        StoreSounds(5f, "BGM/bgm_5/bgm_5.wav", "BGM/bgm_6/bgm_6.wav", "BGM/bgm_7/bgm_7.wav");
        Sounds.ChangeBgm(first);
        Frames(10);
        // No frame passes between these requests, so their loads overlap. In the first row 5
        // plays, 6 and 5 are asked for, and 5 must remain. In the last row 0 asks for silence: the
        // current music is then -1 and nothing plays.
        foreach (int music in quickly) Sounds.ChangeBgm(music);
        Frames(10);
        Assert.Equal(heard, Sounds.GetCurrentBgm());
        Assert.Equal(heard < 0 ? 0 : 1, Sources.Count(static source => source.IsPlaying));
    }

    [Fact]
    public void A_unit_speaks_one_line_at_a_time()
    {
        StoreTables(("sound_voice_data.asset",
            JsonMapper.Read<cSoundVoiceDataTable>("""{"table":[{"id":4,"file_id":1},{"id":5,"file_id":2}]}""")));
        StoreSounds(2f, "Voice/ch_30_General_Basic_30_001/30_001.wav", "Voice/ch_30_General_Basic_30_002/30_002.wav");
        Sounds.AddVoiceChangeResource(31, 30);

        var first = Sounds.PlayVoice(31, 0, 4)!;
        Assert.Equal(30, first.SoundDataId);
        // While the first line is still loading, another one is refused with null; once it plays,
        // a new line cuts it off.
        Assert.Null(Sounds.PlayVoice(30, 0, 5));
        Frames(5);
        Assert.True(first.IsPlaying);
        var second = Sounds.PlayVoice(30, 0, 5)!;
        Frames(5);
        Assert.Equal((false, true), (first.IsPlaying, second.IsPlaying));
    }

    /// <summary>
    /// Neighbouring values differ by step, 3 or 5, so a shift by a single value exceeds the
    /// tolerance of 1. They run from -2000 to 1999 and then start over.
    /// </summary>
    static short[] Wave(int frames, int step) =>
        [.. Enumerable.Range(0, frames * 2).Select(i => (short)(i * step % 4000 - 2000))];
}
