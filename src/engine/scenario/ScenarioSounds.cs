using kvo.engine.sound;

namespace kvo.engine.scenario;

/// <summary>
/// The sounds of a scene: music, background noise, voices and effects. The game's own sounds aren't affected.
/// </summary>
public sealed class ScenarioSounds : Component
{
    const float FadeSeconds = 1f;

    /// <summary>A sound that repeats until another one replaces it. Both are faded.</summary>
    sealed class Loop
    {
        /// <summary>The sound that should be heard now. Sources with other paths are fading out.</summary>
        public string Path = "";
        public readonly List<(AudioSource Source, string Path)> Sources = [];
    }

    readonly Loop m_music = new();
    readonly Loop m_air = new();
    readonly List<AudioSource> m_effects = [];
    AudioSource? m_voice;

    internal ScenarioConfig Config { get; set; } = new();

    public bool IsSpeaking => m_voice is { IsPlaying: true };

    /// <summary>Changes the music. If it is the same, it continues; null ends it.</summary>
    public void PlayMusic(string path, AudioClip? clip) => Change(m_music, path, clip);

    /// <summary>Changes the background noise of a place, such as rain.</summary>
    public void PlayAir(string path, AudioClip? clip) => Change(m_air, path, clip);

    public void PlaySound(AudioClip? clip)
    {
        var source = m_effects.Find(static effect => !effect.IsPlaying);
        if (source == null) m_effects.Add(source = NewSource());
        Play(source, clip, Config.SoundVolume);
    }

    public void PlayVoice(AudioClip? clip) => Play(m_voice ??= NewSource(SoundRole.Speech), clip, Config.VoiceVolume);

    /// <summary>Ends music and background noise.</summary>
    public void EndScene()
    {
        PlayMusic("", null);
        PlayAir("", null);
    }

    protected override void OnFrame()
    {
        Fade(m_music, Config.MusicVolume);
        Fade(m_air, Config.AirVolume);
    }

    AudioSource NewSource(SoundRole role = SoundRole.Usual)
    {
        var source = new SceneObject("Sound", Object).Add<AudioSource>();
        source.Role = role;
        return source;
    }

    static void Play(AudioSource source, AudioClip? clip, float volume)
    {
        source.Stop();
        if (clip == null) return;

        source.Clip = clip;
        source.Volume = volume;
        source.Time = clip.Start;
        source.Play();
    }

    void Change(Loop loop, string path, AudioClip? clip)
    {
        if (loop.Path == path) return;

        loop.Path = path;
        if (clip == null || loop.Sources.Exists(playing => playing.Path == path)) return;

        var source = NewSource(SoundRole.Backdrop);
        source.Loop = true;
        Play(source, clip, volume: 0f);
        loop.Sources.Add((source, path));
    }

    static void Fade(Loop loop, float volume)
    {
        float step = Clock.UnscaledFrameTime / FadeSeconds * volume;
        for (int i = loop.Sources.Count - 1; i >= 0; i--)
        {
            var (source, path) = loop.Sources[i];
            bool isEnding = path != loop.Path;
            source.Volume = Math.Clamp(source.Volume + (isEnding ? -step : step), 0f, volume);
            if (!isEnding || source.Volume > 0f) continue;

            source.Object.Destroy();
            loop.Sources.RemoveAt(i);
        }
    }
}
