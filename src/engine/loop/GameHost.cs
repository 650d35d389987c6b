using System.Diagnostics;
using R3;

namespace kvo.engine.loop;

public sealed record HostOptions
{
    /// <summary>
    /// The folder of the player's files. A game for which none is named has one of its own, which disappears with it.
    /// </summary>
    public string DataFolder { get; init; } = OwnFolder;

    internal static string OwnFolder { get; } = Path.Combine(Path.GetTempPath(), $"kvo-{Guid.NewGuid():N}");

    /// <summary>
    /// Whether the game runs without a window: then time is simulated and stands still while loads and requests run.
    /// </summary>
    public bool IsHeadless { get; init; } = true;

    /// <summary>The clock of the machine at the start; simulated runs may begin at any time.</summary>
    public DateTimeOffset? StartTime { get; init; }
}

/// <summary>
/// The running game: its loop and everything in it. A process can have one at a time. A window or a test calls <see
/// cref="Frame"/>, thirty times a second or as fast as it likes.
/// </summary>
public sealed partial class GameHost : IDisposable
{
    const int MostSteps = 10;

    /// <summary>The longest time for which simulated time stands still.</summary>
    static readonly TimeSpan LongestLoad = TimeSpan.FromSeconds(60);

    readonly HookList m_firstFrames = new(static component => component.CallFirstFrame());
    readonly HookList m_steps = new(static component => component.CallStep());
    readonly HookList m_frames = new(static component => component.CallFrame());
    readonly HookList m_lateFrames = new(static component => component.CallLateFrame());
    readonly List<object> m_destroyed = [];
    readonly List<SceneObject> m_orphans = [];
    readonly Stopwatch m_watch = Stopwatch.StartNew();
    readonly SynchronizationContext? m_outerContext = SynchronizationContext.Current;
    static readonly List<Action> s_ends = [];
    double m_owedSteps;
    double m_simulated;
    long m_activations;

    public GameHost(HostOptions? options = null)
    {
        if (Current != null)
            throw new InvalidOperationException("One process holds one game; end the running one first.");

        Options = options ?? new HostOptions();
        StartTime = Options.StartTime ?? DateTimeOffset.UtcNow;
        Clock.Reset();
        Current = this;
        Thread = new GameThread();
        SynchronizationContext.SetSynchronizationContext(Thread);
        Routines = new RoutineScheduler();
        Scenes = new SceneList(Routines);
        Times = new GameTimeProvider(this);
        Frames = new GameFrameProvider();
        ObservableSystem.DefaultTimeProvider = Times;
        ObservableSystem.DefaultFrameProvider = Frames;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Error(error, "stream"));
    }

    public static GameHost? Current { get; private set; }
    public static GameHost Running => Current ?? throw new InvalidOperationException("No game is running.");

    public HostOptions Options { get; }
    public GameThread Thread { get; }
    public RoutineScheduler Routines { get; }
    public SceneList Scenes { get; }
    public GameTimeProvider Times { get; }
    public GameFrameProvider Frames { get; }
    public AnimationList Animation { get; } = new();

    public DateTimeOffset StartTime { get; }

    /// <summary>The seconds of real time since the start; simulated in headless runs.</summary>
    public double RealNow => Options.IsHeadless ? m_simulated : m_watch.Elapsed.TotalSeconds;

    /// <summary>
    /// In a window this is the clock of the machine, because the time since the start doesn't count while the machine
    /// sleeps.
    /// </summary>
    public DateTimeOffset UtcNow =>
        Options.IsHeadless || Options.StartTime != null ? StartTime.AddSeconds(RealNow) : DateTimeOffset.UtcNow;

    /// <summary>Lets time pass in which nobody plays. Only possible without a window.</summary>
    public void Skip(TimeSpan time) => m_simulated += time.TotalSeconds;

    /// <summary>
    /// A number that rises whenever an object is added, removed or moved in the tree, and whenever an object or a
    /// component is switched on or off. Whatever was found in the tree is right until then.
    /// </summary>
    public long TreeVersion { get; private set; }

    /// <summary>Adds an action that runs when this game ends, to clear static fields.</summary>
    public static void AtEnd(Action clear) => s_ends.Add(clear);

    /// <summary>
    /// Runs one logic frame. <paramref name="frames"/> says how many thirtieths of a second it stands for: 1, or more
    /// after a stall.
    /// </summary>
    public void Frame(int frames = 1)
    {
        if (Options.IsHeadless)
        {
            Thread.WaitForWork(LongestLoad);
            m_simulated += frames / (double)Clock.FramesPerSecond;
        }
        Clock.Begin(Math.Clamp(frames, 1, MostSteps));
        RunSound(frames);

        RunFirstFrames();
        RunSteps(Math.Clamp(frames, 1, MostSteps));
        RunInput();
        RunHooks(m_frames);
        RunRoutines();
        Animation.RunFrame();
        RunHooks(m_lateFrames);
        RunLayout();
        RunDrawing();
        Routines.ResumeFrameEnd();
        EndDestroyed();
    }

    /// <summary>
    /// Handles results of other threads as they arrive, and continues routines that wait for them. Otherwise each link
    /// in a chain of loads would cost a frame. The window does this in the time that is left until the next frame.
    /// </summary>
    public void FollowLoads(TimeSpan limit)
    {
        long start = Stopwatch.GetTimestamp();
        while (limit - Stopwatch.GetElapsedTime(start) is var left && left > TimeSpan.Zero
            && Thread.WaitForResult(left))
        {
            bool areAllDone = Thread.Running == 0;
            int begun = Thread.Begun;
            Thread.Drain();
            Routines.ResumeTasks();
            // Anything that is left doesn't belong to a job and is handled in the next frame.
            if (areAllDone && Thread.Begun == begun) return;
        }
    }

    public void Dispose()
    {
        if (Current != this) return;

        Routines.StopAll();
        Scenes.EndAll();
        EndDestroyed();
        foreach (var end in s_ends.ToArray()) end();
        s_ends.Clear();
        EndSystems();
        Clock.Reset();
        SynchronizationContext.SetSynchronizationContext(m_outerContext);
        Current = null;
    }

    internal void DropDueSteps()
    {
        m_owedSteps = 0;
        Clock.StepPart = 0f;
    }

    internal void NoteTreeChange() => TreeVersion++;

    void JoinPhases(Component component)
    {
        component.ActiveSince = ++m_activations;
        var hooks = component.Hooks;
        if (hooks.FirstFrame && !component.HadFirstFrame) m_firstFrames.Join(component);
        if (hooks.Step) m_steps.Join(component);
        if (hooks.Frame) m_frames.Join(component);
        if (hooks.LateFrame) m_lateFrames.Join(component);
    }

    internal void AddDestroyed(object destroyed) => m_destroyed.Add(destroyed);

    /// <summary>
    /// Remembers an object that was added below a destroyed one, for example to a page that was closed while its rows
    /// were loading. It is destroyed at the end of the frame, so that the code that adds it can go on until then.
    /// </summary>
    internal void AddOrphan(SceneObject orphan) => m_orphans.Add(orphan);

    void RunSteps(int frames)
    {
        m_owedSteps += (double)Clock.Scale * frames;
        int steps = 0;
        // The margin compensates for the rounding of scales such as 0.3 as binary fractions.
        while (m_owedSteps >= 1 - 1e-4 && steps++ < MostSteps)
        {
            m_owedSteps -= 1;
            Clock.Step++;
            m_steps.Run();
            Routines.ResumeStep();
            Animation.RunStep();
            RunFirstFrames();
        }
        if (m_owedSteps >= 1) m_owedSteps = 0;
        Clock.StepPart = Math.Max(0f, (float)m_owedSteps);
    }

    void RunHooks(HookList hooks)
    {
        RunFirstFrames();
        hooks.Run();
    }

    /// <summary>
    /// Runs the first-frame hooks, never within a step, so that a component that counts steps from its first frame on
    /// does so at the same step at any speed.
    /// </summary>
    void RunFirstFrames()
    {
        // First frames may add other components, whose first frame is now too.
        while (m_firstFrames.RunOnce()) { }
    }

    void RunRoutines()
    {
        Thread.Drain();
        Times.Fire();
        Frames.Tick();
        Routines.ResumeFrame();
        if (Options.IsHeadless) FollowLoads(LongestLoad);
    }

    void EndDestroyed()
    {
        for (int i = 0; i < m_orphans.Count; i++)
            if (m_orphans[i].Parent is { IsAlive: false }) m_orphans[i].Destroy();
        m_orphans.Clear();
        for (int i = 0; i < m_destroyed.Count; i++)
        {
            if (m_destroyed[i] is SceneObject tree) tree.CallDestroyHooks();
            else if (m_destroyed[i] is Component component) component.Object.RemoveDestroyed(component);
        }
        foreach (var destroyed in m_destroyed) (destroyed as SceneObject)?.LetGo();
        m_destroyed.Clear();
    }
}
