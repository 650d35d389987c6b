namespace kvo.engine.timelines;

/// <summary>Tracks with their present time, which timelines and animators share.</summary>
sealed class TrackRunner(List<TimelineTrack> tracks)
{
    /// <summary>
    /// The signals that were called on the present way. One of them may pause the motion; the others follow later.
    /// </summary>
    readonly List<SignalTrack.Signal> m_called = [];
    float m_time;
    int m_interruptions;

    public float Time
    {
        get => m_time;
        set
        {
            m_time = value;
            m_called.Clear();
        }
    }

    public float TrackLength
    {
        get
        {
            float length = 0f;
            foreach (var track in tracks) length = MathF.Max(length, track.Length);
            return length;
        }
    }

    public void Start()
    {
        foreach (var track in tracks) track.OnGraphStart();
    }

    /// <summary>Goes on after a pause.</summary>
    public void Resume()
    {
        foreach (var track in tracks) track.OnResume();
    }

    public void Stop()
    {
        Interrupt();
        foreach (var track in tracks) track.OnGraphStop();
    }

    // Hot: everything that moves, every frame.
    public void Pose()
    {
        foreach (var track in tracks) track.Pose(m_time);
    }

    /// <summary>Stops an advance that is calling a signal right now. The later signals aren't called then.</summary>
    public void Interrupt() => m_interruptions++;

    /// <summary>
    /// Advances to a time, calls everything in between and updates the pose. False when one of the calls has
    /// interrupted the motion, or destroyed what it belongs to.
    /// </summary>
    public bool Advance(float to, bool isEnd, Component owner)
    {
        int interruptions = m_interruptions;
        while (NextSignal(to, isEnd) is { } next)
        {
            m_called.Add(next);
            m_time = next.Time;
            Pose();
            next.Call.Invoke();
            if (m_interruptions != interruptions || !owner.IsAlive) return false;
        }
        Time = to;
        Pose();
        return true;
    }

    SignalTrack.Signal? NextSignal(float to, bool isEnd)
    {
        SignalTrack.Signal? next = null;
        foreach (var track in tracks)
            if (track is SignalTrack signals)
                foreach (var signal in signals.Signals)
                    if (signal.Time >= m_time && (signal.Time < to || isEnd)
                        && (next == null || signal.Time < next.Time) && !m_called.Contains(signal))
                        next = signal;
        return next;
    }
}
