namespace kvo.engine.sound;

/// <summary>
/// Mixes all voices into one stereo stream. A sound device reads it with <see cref="Read(Span{short})"/>; without one,
/// the host lets time pass with <see cref="Advance"/>, so that sounds still end when they should. Its clock counts the
/// mixed samples, independently of time scale and pauses.
/// </summary>
public sealed class Mixer
{
    /// <summary>How many samples a second has.</summary>
    public const int Rate = 44100;

    const int PartFrames = 512;
    const float Full = short.MaxValue;

    /// <summary>
    /// Games play music at a quarter of full scale, to leave room for the rest: this brings it back to the loudness of
    /// its file.
    /// </summary>
    const float Gain = 4f;

    /// <summary>What is left of an interrupted sound fades out within some hundredths of a second.</summary>
    const float RestFall = 0.985f;

    /// <summary>The whole volume changes within a tenth of a second.</summary>
    const float HushStep = 10f / Rate;

    readonly List<Voice> m_voices = new(64);
    readonly float[] m_part = new float[PartFrames * 2];
    readonly Backdrop m_backdrop = new(PartFrames);
    double m_owedFrames;
    float m_ceiling = 1f;
    float m_presence = 1f;
    Vector2 m_rest;

    /// <summary>
    /// Whether a sound device reads the stream. The device sets this; as long as it is false, the host advances the
    /// clock.
    /// </summary>
    public bool HasDevice { get; set; }

    /// <summary>
    /// Whether nothing is heard, because another window is in front. Music and repeating sounds wait and continue where
    /// they were; all others pass in their time.
    /// </summary>
    public bool IsHushed { get; set; }

    /// <summary>The audio clock in samples of one channel.</summary>
    public long Position => Interlocked.Read(ref m_position);

    /// <summary>The audio clock in seconds.</summary>
    public double Now => (double)Position / Rate;

    internal Lock Gate { get; } = new();
    internal SoundRecorder? Recorder { get; set; }
    internal float BackdropGain => m_backdrop.Gain;

    /// <summary>The gain that keeps the whole inside full scale: below 1 while it would be too loud.</summary>
    internal float Ceiling => m_ceiling;

    long m_position;

    /// <summary>Fills a stereo stream, left first.</summary>
    // Hot: called by the sound device, which doesn't wait.
    public void Read(Span<short> samples)
    {
        while (samples.Length >= 2)
        {
            var part = NextPart(samples.Length);
            for (int i = 0; i < part.Length; i++) samples[i] = (short)MathF.Round(part[i]);
            samples = samples[part.Length..];
        }
        samples.Clear();
    }

    /// <summary>Fills a stereo stream with samples from -1 to 1, left first.</summary>
    public void Read(Span<float> samples)
    {
        while (samples.Length >= 2)
        {
            var part = NextPart(samples.Length);
            for (int i = 0; i < part.Length; i++) samples[i] = part[i] / 32768f;
            samples = samples[part.Length..];
        }
        samples.Clear();
    }

    /// <summary>Lets time pass without a sound, unless somebody records.</summary>
    public void Advance(double seconds)
    {
        m_owedFrames += seconds * Rate;
        // The margin compensates for the rounding of a thirtieth of a second as a binary fraction.
        int frames = (int)(m_owedFrames + 1e-6);
        m_owedFrames -= frames;
        if (Recorder != null)
        {
            Recorder.Take(frames);
            return;
        }
        lock (Gate)
        {
            SkipVoices(frames, musicWaits: false);
            m_position += frames;
        }
    }

    /// <summary>Turns a sample from -1 to 1 into 16 bits; what is louder is cut.</summary>
    public static short ToShort(float sample) =>
        (short)Math.Clamp(MathF.Round(sample * 32768f), short.MinValue, short.MaxValue);

    internal void Join(Voice voice)
    {
        if (!m_voices.Contains(voice)) m_voices.Add(voice);
        Recorder?.Begins(voice);
    }

    /// <summary>Fades the last value of an interrupted sound to zero, because a sudden end would crackle.</summary>
    internal void FadeOut(Vector2 last, SoundRole role) =>
        m_rest += role == SoundRole.Backdrop ? last * m_backdrop.Gain : last;

    Span<float> NextPart(int wanted)
    {
        var part = m_part.AsSpan(0, Math.Min(wanted & ~1, m_part.Length));
        part.Clear();
        lock (Gate)
        {
            if (IsHushed && m_presence == 0f) SkipVoices(part.Length / 2, musicWaits: true);
            else MixVoices(part);
            m_position += part.Length / 2;
        }
        Limit(part);
        if (IsHushed || m_presence < 1f) FadeHushed(part);
        return part;
    }

    void MixVoices(Span<float> part)
    {
        var behind = m_backdrop.Begin(part.Length);
        bool isSpoken = false;
        for (int i = m_voices.Count - 1; i >= 0; i--)
        {
            var voice = m_voices[i];
            isSpoken |= voice is { Role: SoundRole.Speech, Volume: > 0f };
            if (!voice.Mix(voice.Role == SoundRole.Backdrop ? behind : part, m_position)) m_voices.RemoveAt(i);
        }
        m_backdrop.AddTo(part, isSpoken);
        if (m_rest != default) AddRest(part);
    }

    void SkipVoices(long frames, bool musicWaits)
    {
        for (int i = m_voices.Count - 1; i >= 0; i--)
        {
            var voice = m_voices[i];
            // Music begins with an intro that doesn't repeat.
            if (musicWaits && (voice.Loop || voice.Role == SoundRole.Backdrop)) voice.Wait(frames);
            else if (!voice.Skip(frames, m_position)) m_voices.RemoveAt(i);
        }
        m_rest = default;
    }

    void AddRest(Span<float> part)
    {
        for (int i = 0; i < part.Length; i += 2)
        {
            m_rest *= RestFall;
            part[i] += m_rest.X;
            part[i + 1] += m_rest.Y;
        }
        if (m_rest.LengthSquared() < 0.01f) m_rest = default;
    }

    void FadeHushed(Span<float> part)
    {
        float step = IsHushed ? -HushStep : HushStep;
        for (int i = 0; i < part.Length; i += 2)
        {
            m_presence = Math.Clamp(m_presence + step, 0f, 1f);
            part[i] *= m_presence;
            part[i + 1] *= m_presence;
        }
    }

    /// <summary>Keeps loud parts inside full scale: the gain goes down at once and comes back within 0.2 s.</summary>
    void Limit(Span<float> part)
    {
        float recovery = 5f / Rate;
        for (int i = 0; i < part.Length; i += 2)
        {
            float left = part[i] * Gain;
            float right = part[i + 1] * Gain;
            float peak = Math.Max(Math.Abs(left), Math.Abs(right));
            m_ceiling = Math.Min(1f, m_ceiling + recovery);
            if (peak * m_ceiling > Full) m_ceiling = Full / peak;
            part[i] = left * m_ceiling;
            part[i + 1] = right * m_ceiling;
        }
    }
}
