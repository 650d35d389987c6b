using System.Runtime.InteropServices;

namespace kvo.engine.sound;

/// <summary>
/// One sound in the mixer. It can be set up, rewound, played and stopped before its clip has loaded. Changes take
/// effect at once, from any thread.
/// </summary>
public sealed class Voice(Mixer mixer)
{
    /// <summary>A new volume is reached within a hundredth of a second: a jump would crackle.</summary>
    const int RampFrames = Mixer.Rate / 100;

    AudioClip? m_clip;
    ReadOnlyMemory<byte> m_samples;
    int m_channels = 1;
    float m_volume = 1f;
    bool m_loop;
    bool m_isPlaying;
    long m_start;

    // The place in clip frames, counted in 1/2^32, so that a clip of another rate never drifts.
    long m_position;
    long m_step;

    float m_gain = 1f;
    float m_gainStep;
    int m_rampLeft;
    bool m_wasHeard;
    bool m_startsSoftly;
    Vector2 m_last;

    public AudioClip? Clip
    {
        get => m_clip;
        set
        {
            lock (mixer.Gate)
            {
                if (m_clip == value) return;

                End();
                m_clip = value;
                m_samples = value?.Data ?? default;
                m_channels = value?.Channels ?? 1;
                m_step = value == null ? 0 : ((long)value.Rate << 32) / Mixer.Rate;
            }
        }
    }

    public float Volume
    {
        get => m_volume;
        set
        {
            lock (mixer.Gate)
            {
                if (m_volume == value) return;

                m_volume = value;
                if (m_isPlaying && m_wasHeard)
                {
                    m_rampLeft = RampFrames;
                    m_gainStep = (value - m_gain) / RampFrames;
                }
                else SettleVolume();
            }
        }
    }

    public bool Loop
    {
        get => m_loop;
        set
        {
            lock (mixer.Gate) m_loop = value;
        }
    }

    /// <summary>Set it before the voice plays.</summary>
    public SoundRole Role { get; set; }

    /// <summary>
    /// Whether the voice plays: from the call of a play method to the end, also while it waits for its moment.
    /// </summary>
    public bool IsPlaying
    {
        get
        {
            lock (mixer.Gate) return m_isPlaying;
        }
    }

    /// <summary>The place in the clip in seconds.</summary>
    public double Time
    {
        get
        {
            lock (mixer.Gate) return m_clip == null ? 0 : m_position / (double)(1L << 32) / m_clip.Rate;
        }
        set
        {
            lock (mixer.Gate)
            {
                LeaveRest();
                m_position = m_clip == null ? 0 : (long)(Math.Clamp(value, 0, m_clip.Length) * m_clip.Rate) << 32;
            }
        }
    }

    /// <summary>
    /// The moment of the audio clock at which a playing sound is over. A sound that follows it without a gap starts
    /// then.
    /// </summary>
    public double EndTime
    {
        get
        {
            lock (mixer.Gate)
            {
                if (!m_isPlaying) return mixer.Now;
                return m_loop
                    ? double.PositiveInfinity : (double)(Math.Max(m_start, mixer.Position) + FramesLeft) / Mixer.Rate;
            }
        }
    }

    /// <summary>
    /// Starts at once from <see cref="Time"/>, without a click if that is in the middle of a wave. If the voice is
    /// playing, it begins again.
    /// </summary>
    public void Play() => Start(mixer.Now, isSoft: true);

    /// <summary>Starts exactly at that moment of the audio clock, or at once if it has passed.</summary>
    public void PlayAt(double time) => Start(time, isSoft: false);

    public void Stop()
    {
        lock (mixer.Gate) End();
    }

    /// <summary>Adds the voice to stereo samples that begin at a moment of the clock. False once it is over.</summary>
    // Hot: every voice, every sample.
    internal bool Mix(Span<float> target, long now)
    {
        CheckClip();
        int frames = target.Length / 2;
        int done = (int)Math.Clamp(m_start - now, 0, frames);
        while (done < frames && GoRound())
        {
            int count = (int)Math.Min(frames - done, FramesLeft);
            if (m_rampLeft > 0) count = Math.Min(count, m_rampLeft);

            if (!m_wasHeard && m_startsSoftly) mixer.FadeOut(-SampleAt((int)(m_position >> 32)) * m_gain, Role);
            var part = target.Slice(done * 2, count * 2);
            if (m_step == 1L << 32 && (uint)m_position == 0) AddPlain(part);
            else AddResampled(part);

            m_position += count * m_step;
            done += count;
            m_wasHeard = true;
            if (m_rampLeft > 0 && (m_rampLeft -= count) == 0) SettleVolume();
        }
        return GoRound();
    }

    /// <summary>Lets time pass for the voice without a sound. False once it is over.</summary>
    internal bool Skip(long frames, long now)
    {
        CheckClip();
        frames -= Math.Clamp(m_start - now, 0, frames);
        while (frames > 0 && GoRound())
        {
            long count = Math.Min(frames, FramesLeft);
            m_position += count * m_step;
            frames -= count;
        }
        SettleVolume();
        m_last = default;
        return GoRound();
    }

    /// <summary>Lets time pass in which the voice stands still. If it hasn't begun yet, it begins later.</summary>
    internal void Wait(long frames) => m_start += frames;

    void Start(double time, bool isSoft)
    {
        lock (mixer.Gate)
        {
            if (m_isPlaying) End();
            if (m_clip is not { IsAlive: true } || m_samples.Length == 0) return;

            m_start = Math.Max(mixer.Position, (long)Math.Round(time * Mixer.Rate));
            m_isPlaying = true;
            m_wasHeard = false;
            m_startsSoftly = isSoft;
            SettleVolume();
            mixer.Join(this);
        }
    }

    ReadOnlySpan<short> Samples => MemoryMarshal.Cast<byte, short>(m_samples.Span);
    int ClipFrames => m_samples.Length / sizeof(short) / m_channels;
    long ClipEnd => (long)ClipFrames << 32;
    long FramesLeft => Math.Max(0, (ClipEnd - m_position + m_step - 1) / m_step);

    /// <summary>Clips are unloaded on another thread. A playing voice keeps its samples until it gets here.</summary>
    void CheckClip()
    {
        if (m_clip is not { IsAlive: false }) return;

        End();
        m_samples = default;
    }

    /// <summary>
    /// At the end of the clip, a repeating voice begins again with the next sample, and any other one ends.
    /// </summary>
    bool GoRound()
    {
        if (!m_isPlaying) return false;
        if (m_position < ClipEnd) return true;

        if (m_loop)
        {
            m_position %= ClipEnd;
            return true;
        }
        m_isPlaying = false;
        m_position = 0;
        m_last = default;
        return false;
    }

    void AddPlain(Span<float> target)
    {
        int channels = m_channels;
        var samples = Samples.Slice((int)(m_position >> 32) * channels, target.Length / 2 * channels);
        float gain = m_gain;
        float left = 0f, right = 0f;
        for (int i = 0, from = 0; i < target.Length; i += 2, from += channels)
        {
            gain += m_gainStep;
            left = samples[from] * gain;
            right = samples[from + channels - 1] * gain;
            target[i] += left;
            target[i + 1] += right;
        }
        m_gain = gain;
        m_last = new Vector2(left, right);
    }

    void AddResampled(Span<float> target)
    {
        long position = m_position;
        for (int i = 0; i < target.Length; i += 2, position += m_step)
        {
            m_gain += m_gainStep;
            m_last = Between(position) * m_gain;
            target[i] += m_last.X;
            target[i + 1] += m_last.Y;
        }
    }

    /// <summary>A smooth curve through the four nearest samples.</summary>
    Vector2 Between(long position)
    {
        int at = (int)(position >> 32);
        float t = (uint)position / 4294967296f;
        Vector2 a = SampleAt(at - 1), b = SampleAt(at), c = SampleAt(at + 1), d = SampleAt(at + 2);
        return b + 0.5f * t * (c - a + t * (2f * a - 5f * b + 4f * c - d + t * (3f * (b - c) + d - a)));
    }

    Vector2 SampleAt(int frame)
    {
        int frames = ClipFrames;
        frame = m_loop ? (frame + frames) % frames : Math.Clamp(frame, 0, frames - 1);
        var samples = Samples;
        return new Vector2(samples[frame * m_channels], samples[frame * m_channels + m_channels - 1]);
    }

    void End()
    {
        if (m_isPlaying) mixer.Recorder?.IsCut(this);
        LeaveRest();
        m_isPlaying = false;
        m_position = 0;
    }

    void LeaveRest()
    {
        if (m_isPlaying) mixer.FadeOut(m_last, Role);
        m_last = default;
    }

    void SettleVolume()
    {
        m_gain = m_volume;
        m_gainStep = 0f;
        m_rampLeft = 0;
    }
}
