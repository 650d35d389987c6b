namespace kvo.battle;

/// <summary>
/// Runs the functions for which the battle stands still. Functions that change the field count held steps; while
/// something is only shown, no step passes. So a battle without a viewer goes like one in which every story was read
/// to its end.
/// </summary>
sealed class MainPhaseRunner(GameSystem battle)
{
    /// <summary>A function that is running.</summary>
    sealed class Track(IEnumerator<IShown?> steps)
    {
        IShown? m_shown;

        public bool IsOver { get; private set; }

        public bool WaitsForField => !IsOver && m_shown is null;
        public bool WaitsForEyes => m_shown is { IsOver: false };

        public void Begin() => GoOn();

        /// <summary>
        /// Continues the function after something was shown, or after a held step in which the field moved.
        /// </summary>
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

    /// <summary>Functions for which nobody waits. They continue by themselves, also after the hold.</summary>
    readonly List<Track> m_separate = [];
    readonly List<Track> m_together = [];
    Track? m_alone;

    public bool IsRunning { get; private set; }

    /// <summary>
    /// Shared by the functions of the last hold. A function for which nobody waited may still end the battle later.
    /// </summary>
    public MainPhaseFunctionData Data { get; private set; } = new(battle);

    /// <summary>
    /// Whether those fighters move in a held step that are marked for it. That is so while a function changes the
    /// field and nothing is being shown, so that it doesn't matter how long the player looks.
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

    /// <summary>Registers a function. If a hold is running, it begins with the next one.</summary>
    public void Register(RegisterMainPhaseFunction function) => m_registered.Add(function);

    public void Begin()
    {
        // Functions that are registered from now on belong to the next hold.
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

    /// <summary>Called once in every held step, whether the field has moved or not.</summary>
    public void Continue(bool fieldMoved)
    {
        foreach (var track in m_separate) track.Continue(fieldMoved);
        foreach (var track in m_together) track.Continue(fieldMoved);
        m_alone?.Continue(fieldMoved);
        m_together.RemoveAll(static track => track.IsOver);
        m_separate.RemoveAll(static track => track.IsOver);
        BeginNext();
    }

    /// <summary>
    /// Called once in every normal step, for functions that continue beside the battle. If a function changes the
    /// field after showing something, the hold has to wait for it. Otherwise a replay, which skips the showing, would
    /// change the field earlier.
    /// </summary>
    public void ContinueSeparate()
    {
        if (m_separate.Count == 0) return;

        for (int i = 0; i < m_separate.Count; i++) m_separate[i].Continue(fieldMoved: true);
        m_separate.RemoveAll(static track => track.IsOver);
    }

    /// <summary>The functions for whose end the hold is waiting.</summary>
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
                // Functions that run together are only waited for if another one follows them.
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
