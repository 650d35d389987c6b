namespace kvo.battle;

/// <summary>
/// Runs the functions for which the battle stands still. What changes the field counts held steps, what only shows
/// something is waited for without one: so a battle that nobody watches goes like one with every story read to its end.
/// </summary>
sealed class MainPhaseRunner(GameSystem battle)
{
    /// <summary>One function under way.</summary>
    sealed class Track(IEnumerator<IShown?> steps)
    {
        IShown? m_shown;

        public bool IsOver { get; private set; }

        public bool WaitsForField => !IsOver && m_shown is null;
        public bool WaitsForEyes => m_shown is { IsOver: false };

        public void Begin() => GoOn();

        /// <summary>After what was shown is over, or after a held step in which the field moved.</summary>
        public void Continue(bool fieldMoved)
        {
            if (IsOver || (m_shown is null ? !fieldMoved : !m_shown.IsOver)) return;
            GoOn();
        }

        void GoOn()
        {
            do
            {
                IsOver = !steps.MoveNext();
                m_shown = IsOver ? null : steps.Current;
            }
            while (m_shown is { IsOver: true });
        }
    }

    readonly List<RegisterMainPhaseFunction> m_registered = [];
    readonly Queue<RegisterMainPhaseFunction> m_single = [];

    /// <summary>Functions that nobody waits for go on by themselves, also after the hold.</summary>
    readonly List<Track> m_separate = [];
    readonly List<Track> m_together = [];
    Track? m_alone;

    public bool IsRunning { get; private set; }

    /// <summary>
    /// What the functions of the last hold share. One that nobody waited for may still end the battle later.
    /// </summary>
    public MainPhaseFunctionData Data { get; private set; } = new(battle);

    /// <summary>
    /// A held step moves what is marked for it only while somebody waits for the field and nobody for the player's
    /// eyes: so it doesn't matter how long he looks.
    /// </summary>
    public bool MovesField
    {
        get
        {
            bool waits = false;
            foreach (var track in WaitedFor)
            {
                if (track.WaitsForEyes) return false;
                waits |= track.WaitsForField;
            }
            return waits;
        }
    }

    public bool HasRegistered => m_registered.Count > 0;

    /// <summary>During a hold it waits for the next one.</summary>
    public void Register(RegisterMainPhaseFunction function) => m_registered.Add(function);

    public void Begin()
    {
        // What is registered from now on belongs to the next hold.
        RegisterMainPhaseFunction[] functions = [.. m_registered];
        m_registered.Clear();
        IsRunning = true;
        Data = new(battle);
        foreach (var function in functions.Where(f => f.Pattern == eSimultaneousPattern.Separation))
            Start(function, m_separate);
        foreach (var function in functions.Where(f => f.Pattern == eSimultaneousPattern.Concurrent))
            Start(function, m_together);
        foreach (var function in functions.Where(f => f.Pattern == eSimultaneousPattern.SingleAllWait))
            m_single.Enqueue(function);
        foreach (var function in functions.Where(f => f.Pattern == eSimultaneousPattern.Single))
            m_single.Enqueue(function);
        BeginNext();
    }

    /// <summary>Once in every held step, after the field has moved or not.</summary>
    public void Continue(bool fieldMoved)
    {
        foreach (var track in WaitedFor) track.Continue(fieldMoved);
        m_together.RemoveAll(static track => track.IsOver);
        m_separate.RemoveAll(static track => track.IsOver);
        BeginNext();
    }

    /// <summary>
    /// Once in every normal step: functions that nobody waited for go on beside the battle. What changes the field
    /// after something was shown must be waited for, or a replay that skips the showing would change it earlier.
    /// </summary>
    public void ContinueSeparate()
    {
        if (m_separate.Count == 0) return;

        for (int i = 0; i < m_separate.Count; i++) m_separate[i].Continue(fieldMoved: true);
        m_separate.RemoveAll(static track => track.IsOver);
    }

    /// <summary>Whose end the hold waits for at the moment.</summary>
    IEnumerable<Track> WaitedFor
    {
        get
        {
            IEnumerable<Track> waited = m_alone is null ? m_together : [m_alone];
            return m_single.TryPeek(out var next) && next.Pattern == eSimultaneousPattern.SingleAllWait
                && m_alone is null
                ? waited.Concat(m_separate)
                : waited;
        }
    }

    void Start(RegisterMainPhaseFunction function, List<Track> among)
    {
        var track = new Track(function.Func(Data).GetEnumerator());
        track.Begin();
        if (!track.IsOver) among.Add(track);
    }

    void BeginNext()
    {
        while (m_alone is null or { IsOver: true })
        {
            m_alone = null;
            if (!m_single.TryPeek(out var next))
            {
                // Those that run together are waited for only by somebody who comes after them.
                m_separate.AddRange(m_together);
                m_together.Clear();
                IsRunning = false;
                return;
            }
            if (m_together.Count > 0) return;
            if (next.Pattern == eSimultaneousPattern.SingleAllWait && m_separate.Count > 0) return;

            m_single.Dequeue();
            m_alone = new(next.Func(Data).GetEnumerator());
            m_alone.Begin();
        }
    }
}
