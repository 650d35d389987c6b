namespace kvo.engine.loop;

/// <summary>
/// The clocks of the running game. Frame times stay the same during a whole frame. A step always has the length
/// <see cref="StepLength"/>, so rules count steps and never read the frame times.
/// </summary>
public static class Clock
{
    public const int FramesPerSecond = 30;

    /// <summary>
    /// The length of a step in seconds. It is a float on purpose: some code adds it up, and the rounded sums decide in
    /// which step something happens.
    /// </summary>
    public const float StepLength = 1f / 30f;

    /// <summary>
    /// How fast the game runs. At 0, steps and scaled clocks stand still. A new value can be read at once, but frame
    /// times follow it only from the next frame on.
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

    /// <summary>
    /// The seconds of real time since the start. They don't depend on <see cref="Scale"/> and never go back.
    /// </summary>
    public static double RealNow => GameHost.Current?.RealNow ?? 0;

    /// <summary>
    /// The seconds of sound that were played since the start. Sounds that begin at an exact moment use this clock.
    /// </summary>
    public static double AudioNow => GameHost.Current?.Sound.Now ?? 0;

    public static long Frame { get; internal set; }

    /// <summary>The number of steps since the start.</summary>
    public static long Step { get; internal set; }

    /// <summary>
    /// How much of the next step has passed, from 0 to 1. In slow motion several frames lie between two steps, and
    /// views move everything by this part of its way.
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
