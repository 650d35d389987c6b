namespace kvo.engine.timelines;

/// <summary>What happens at the end: stay and count as playing, begin again, or stop.</summary>
public enum TimelineEnd { Hold = 0, Loop = 1, Stop = 2 }

/// <summary>
/// Plays the tracks of a template on its objects. It continues where it was, or from the beginning after an end.
/// Without tracks or length it ends at once, so that nobody waits for it.
/// </summary>
public sealed class TimelinePlayer : Component, IAnimated
{
    [Template] List<TimelineTrack> m_tracks = [];
    [Template] AnimationClock m_clock;
    [Template] TimelineEnd m_end = TimelineEnd.Stop;
    [Template] float m_speed = 1f;
    [Template] float m_frames;
    [Template] bool m_playOnEnable = true;

    TrackRunner? m_runner;
    bool m_hasStarted;
    bool m_isEnded;

    AnimationClock IAnimated.Clock => m_clock;
    AnimationRank IAnimated.Rank => AnimationRank.Timeline;

    /// <summary>Raised at a natural end and inside <see cref="Stop"/>.</summary>
    public event Action<TimelinePlayer>? Stopped;

    public bool IsPlaying { get; private set; }

    /// <summary>The clock that moves the timeline.</summary>
    public AnimationClock ClockKind { get => m_clock; set => m_clock = value; }
    public TimelineEnd End { get => m_end; set => m_end = value; }
    public float Speed { get => m_speed; set => m_speed = value; }

    /// <summary>
    /// Asked in each frame at the beginning of the timeline. It stands still there as long as this is true.
    /// </summary>
    public Func<bool>? Waits { get; set; }

    /// <summary>The present time in seconds; after a natural end it reads greater than <see cref="Length"/>.</summary>
    public float Time
    {
        get => Runner.Time;
        set
        {
            Runner.Time = value;
            m_isEnded = false;
            if (m_hasStarted) Runner.Pose();
        }
    }

    public float Length => m_frames > 0f ? m_frames / Clock.FramesPerSecond : Runner.TrackLength;

    public TimelineTrack? FindTrack(string name) => m_tracks.Find(track => track.Name == name);

    public T? FindClip<T>(string track, string clip) where T : TimelineClip =>
        (FindTrack(track) as ClipTrack)?.Clips.OfType<T>().FirstOrDefault(found => found.Name == clip);

    /// <summary>Lets a track act on another object.</summary>
    public void Bind(string track, SceneObject? target) => FindTrack(track)?.Target = target;

    public void Play()
    {
        if (m_isEnded) Time = 0f;
        bool isResumed = m_hasStarted && !IsPlaying;
        IsPlaying = true;
        Runner.Interrupt();
        if (!m_hasStarted)
        {
            m_hasStarted = true;
            Runner.Start();
        }
        if (isResumed) Runner.Resume();
        Runner.Pose();
        if (Length <= 0f && m_end != TimelineEnd.Hold) EndNow();
    }

    public void Pause()
    {
        IsPlaying = false;
        Runner.Interrupt();
    }

    /// <summary>Ends the playing and goes back to the beginning.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Runner.Time = 0f;
        m_isEnded = false;
        if (m_hasStarted) EndGraph();
    }

    /// <summary>Jumps to the end, with all events that lie in between.</summary>
    public void Finish()
    {
        if (!IsPlaying) Play();
        while (m_hasStarted && !m_isEnded)
        {
            // A method that is called may pause the timeline, but it has to continue here.
            IsPlaying = true;
            if (Runner.Advance(Length, isEnd: true, this)) EndNow();
        }
    }

    void IAnimated.Advance(float seconds)
    {
        if (!IsPlaying || Runner.Time == 0f && Waits?.Invoke() == true) return;

        float length = Length;
        float to = Runner.Time + seconds * m_speed;
        while (m_end == TimelineEnd.Loop && length > 0f && to >= length)
        {
            if (!Runner.Advance(length, isEnd: true, this)) return;

            to -= length;
            Runner.Time = 0f;
        }
        bool isEnd = to >= length;
        if (!Runner.Advance(to, isEnd, this) || !isEnd) return;

        if (m_end == TimelineEnd.Stop) EndNow();
        else PassEnd();
    }

    protected override void OnEnable()
    {
        if (m_playOnEnable) Play();
    }

    protected override void OnDestroy() => Stopped = null;

    TrackRunner Runner => m_runner ??= new TrackRunner(m_tracks);

    void EndNow()
    {
        PassEnd();
        m_isEnded = true;
        IsPlaying = false;
        EndGraph();
    }

    /// <summary>Goes a little beyond the end, so that the signals there aren't sent again.</summary>
    void PassEnd() => Runner.Time = MathF.Max(Runner.Time, MathF.BitIncrement(Length));

    void EndGraph()
    {
        m_hasStarted = false;
        Runner.Stop();
        Stopped?.Invoke(this);
    }
}
