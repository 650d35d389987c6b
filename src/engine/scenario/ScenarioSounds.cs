using kvo.engine.sound;

namespace kvo.engine.scenario;

/// <summary>
/// What is heard in a scene: music, the air of a place, voices and effects. Only here: the game's own sounds go on.
/// </summary>
public sealed class ScenarioSounds : Component
{
    const float FadeSeconds = 1f;

    /// <summary>A sound that goes round until another one takes its place; both fade meanwhile.</summary>
    sealed class Loop
    {
        /// <summary>What shall be heard now: sources of other paths are fading out.</summary>
        public string Path = "";
        public readonly List<(AudioSource Source, string Path)> Sources = [];
    }

    readonly Loop m_music = new();
    readonly Loop m_air = new();
    readonly List<AudioSource> m_effects = [];
    AudioSource? m_voice;

    internal ScenarioConfig Config { get; set; } = new();

    public bool IsSpeaking => m_voice is { IsPlaying: true };

    /// <summary>Changes the music. The same one goes on; no clip ends it.</summary>
    public void PlayMusic(string path, AudioClip? clip) => Change(m_music, path, clip);

    /// <summary>Changes what is heard all the time at a place, such as rain.</summary>
    public void PlayAir(string path, AudioClip? clip) => Change(m_air, path, clip);

    public void PlaySound(AudioClip? clip)
    {
        var source = m_effects.Find(static effect => !effect.IsPlaying);
        if (source == null) m_effects.Add(source = NewSource());
        Play(source, clip, Config.SoundVolume);
    }

    public void PlayVoice(AudioClip? clip) => Play(m_voice ??= NewSource(SoundRole.Speech), clip, Config.VoiceVolume);

    /// <summary>Lets music and air go.</summary>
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
