namespace kvo.engine.sound;

/// <summary>A place in a scene from which a clip plays. It falls silent when its object is switched off.</summary>
public sealed class AudioSource : Component
{
    [Template] AudioClip? m_clip;
    [Template] float m_volume = 1f;
    [Template] bool m_loop;
    SoundRole m_role;

    Voice? m_voice;

    Voice Voice => m_voice ??= new Voice(GameHost.Running.Sound)
    {
        Clip = m_clip,
        Volume = m_volume,
        Loop = m_loop,
        Role = m_role,
    };

    public AudioClip? Clip
    {
        get => m_clip;
        set => Voice.Clip = m_clip = value;
    }

    public float Volume
    {
        get => m_volume;
        set => Voice.Volume = m_volume = value;
    }

    public bool Loop
    {
        get => m_loop;
        set => Voice.Loop = m_loop = value;
    }

    public SoundRole Role
    {
        get => m_role;
        set => Voice.Role = m_role = value;
    }

    public bool IsPlaying => Voice.IsPlaying;

    /// <summary>The position in the clip in seconds. It can be set before the clip has loaded.</summary>
    public float Time
    {
        get => (float)Voice.Time;
        set => Voice.Time = value;
    }

    /// <summary>The moment of the audio clock at which the sound will be over.</summary>
    public double EndTime => Voice.EndTime;

    public void Play()
    {
        if (IsEffective) Voice.Play();
    }

    /// <summary>
    /// Starts exactly at a moment of the audio clock. For music that follows its intro without a gap: <c>intro.Play();
    /// music.PlayAt(intro.EndTime);</c>
    /// </summary>
    public void PlayAt(double time)
    {
        if (IsEffective) Voice.PlayAt(time);
    }

    public void Stop() => Voice.Stop();

    protected override void OnDisable() => m_voice?.Stop();
}
