namespace kvo.engine.loop;

/// <summary>
/// The clocks of the running game. Frame times are taken once and hold for the whole frame; a step is always
/// <see cref="StepLength"/> long, so rules count steps and never read the frame times.
/// </summary>
public static class Clock
{
    public const int FramesPerSecond = 30;

    /// <summary>
    /// The length of a step in seconds. Single precision on purpose: code that sums it up counts steps by it.
    /// </summary>
    public const float StepLength = 1f / 30f;

    /// <summary>
    /// How fast the game runs: 0 holds steps and scaled clocks. Reads back at once, frame times follow with the next
    /// frame.
    /// </summary>
    public static float Scale
    {
        get => s_scale;
        set
        {
            s_scale = value;
            if (value == 0f) GameHost.Current?.DropDueSteps();
        }
    }

    public static float FrameTime { get; internal set; }
    public static float UnscaledFrameTime { get; internal set; }

    /// <summary>The seconds since the start, at the game's speed.</summary>
    public static float Now => (float)ExactNow;

    public static float UnscaledNow => (float)ExactUnscaledNow;

    /// <summary>The real seconds since the start: never scaled, never back.</summary>
    public static double RealNow => GameHost.Current?.RealNow ?? 0;

    /// <summary>The seconds of sound that were played since the start: sounds are scheduled by it.</summary>
    public static double AudioNow => GameHost.Current?.Sound.Now ?? 0;

    public static long Frame { get; internal set; }

    /// <summary>The number of steps since the start.</summary>
    public static long Step { get; internal set; }

    /// <summary>
    /// How much of the next step has passed, from 0 to 1. In slow motion most frames show the same step; views move
    /// things by this part of their way.
    /// </summary>
    public static float StepPart { get; internal set; }

    /// <summary>
    /// The exact time behind <see cref="Now"/>. With single precision, waits would become a frame longer after some
    /// minutes.
    /// </summary>
    internal static double ExactNow { get; private set; }

    internal static double ExactUnscaledNow { get; private set; }

    static float s_scale = 1f;

    internal static void Begin(int frames)
    {
        Frame++;
        UnscaledFrameTime = frames * StepLength;
        FrameTime = UnscaledFrameTime * s_scale;
        ExactUnscaledNow += UnscaledFrameTime;
        ExactNow += FrameTime;
    }

    internal static void Reset()
    {
        s_scale = 1f;
        ExactNow = ExactUnscaledNow = 0;
        Frame = Step = 0;
        FrameTime = UnscaledFrameTime = 0f;
        StepPart = 0f;
    }
}
