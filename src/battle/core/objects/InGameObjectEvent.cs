namespace kvo.battle;

/// <summary>
/// The clock of a figure's motions. It counts the steps of the battle, so blows land and motions end in the same step
/// whether or not somebody watches.
/// </summary>
/// <remarks>
/// It has two times. Callbacks depend on the frame, which begins again at the end of the motion; the track time is the
/// visible moment of the motion.
/// </remarks>
/// <param name="figure">Null for somebody who isn't drawn as a figure. Motions end at once then.</param>
public sealed partial class InGameObjectEvent(SkeletonData? figure)
{
    readonly record struct EndCall(Action Call, bool IsOnce);

    readonly List<EndCall> m_endCalls = new(2);

    MotionPlan? m_plan;
    List<KeyframeAction>? m_keyframes;
    float m_currentFrame;
    float m_prevFrame;
    int m_motionEndFrame;

    /// <summary>How fast the present part of the motion is played, besides the time scale.</summary>
    float m_partSpeed = 1f;
    float m_loopStart;
    float m_loopEnd;

    public string MotionName { get; private set; } = "";

    /// <summary>The present motion; null when the figure doesn't have it.</summary>
    public SkeletonMotion? Motion { get; private set; }

    /// <summary>Increased by each motion that begins, because the same one may begin again.</summary>
    public int MotionCount { get; private set; }

    /// <summary>Whether the motion repeats.</summary>
    public bool IsLoop { get; private set; }

    /// <summary>Whether the motion has reached its end at least once.</summary>
    public bool IsEnded { get; private set; }

    /// <summary>The visible moment of the motion, in seconds.</summary>
    public float TrackTime { get; set; }

    /// <summary>How many frames pass in a step.</summary>
    public float TimeScale { get; set; } = 1f;

    /// <summary>Whether the visible motion stands still. Callbacks still come.</summary>
    public bool IsPaused { get; set; }

    /// <summary>
    /// By how many seconds the track time advances in a step. Needed to draw frames between two steps.
    /// </summary>
    public float TrackSpeed => IsPaused || Motion is null ? 0f : TimeScale * m_partSpeed * Clock.StepLength;

    /// <summary>The step on which a moment of a motion falls.</summary>
    public static int GetGameFrame(float seconds) => StableMath.ToInt(seconds * Clock.FramesPerSecond);

    /// <summary>Begins a motion with the next step. The end callbacks of the previous one are dropped.</summary>
    public void ChangeAnimationState(
        string animName, InGameObjectData.LoopType loopType = InGameObjectData.LoopType.None)
    {
        MotionName = animName;
        Motion = figure?.FindMotion(animName);
        MotionCount++;
        IsEnded = false;
        m_endCalls.Clear();
        m_currentFrame = 0f;
        m_prevFrame = -1f;
        TrackTime = 0f;
        m_partSpeed = 1f;
        IsLoop = loopType == InGameObjectData.LoopType.Normal;

        m_plan = FindPlan(animName);
        m_keyframes = m_plan?.Keyframes;
        m_motionEndFrame = m_plan?.Division?.EndFrame ?? GetGameFrame(Motion?.length ?? 0f);
        SetMidwayLoop(loopType == InGameObjectData.LoopType.Midway);
    }

    // Hot: every figure, every step.
    public void Action()
    {
        int motion = MotionCount;
        CallKeyframes();
        // A motion that a callback has started has its first frame in the next step.
        if (motion != MotionCount) return;

        if (m_plan?.Division is { } division) EnterPart(division);
        GoOn();
        if (m_currentFrame < m_motionEndFrame)
        {
            m_prevFrame = m_currentFrame;
            m_currentFrame += TimeScale;
        }
        else End();
    }

    /// <summary>Whether the clock passes this frame in the present step.</summary>
    public bool IsActionTriggered(int frame) => m_prevFrame < frame && frame <= m_currentFrame;

    /// <summary>Jumps to an event of the present motion. Its callbacks come again.</summary>
    public void Seek(EventType eventType)
    {
        string name = GetEventName(eventType);
        if (m_plan?.Division is { } division)
        {
            int part = Array.IndexOf(division.Names, name);
            if (part >= 0) JumpTo(division.Frames[part], division.Times[part]);
        }
        else if (m_keyframes != null && FindEvent(name) is { } found) JumpTo(GetGameFrame(found.time), found.time);
    }

    /// <summary>Adds a callback for the end of the present motion: for each end, or only for the first.</summary>
    public void AddCompleteCheck(Action callback, bool removeAfterCall) =>
        m_endCalls.Add(new(callback, removeAfterCall));

    void CallKeyframes()
    {
        // A callback may change the motion, and the list with it.
        if (m_keyframes is not { } keyframes) return;

        int motion = MotionCount;
        for (int i = 0; i < keyframes.Count && motion == MotionCount; i++)
            if (IsActionTriggered(keyframes[i].Frame)) keyframes[i].Call(keyframes[i].Event);
    }

    /// <summary>Sets the speed of the part that begins in this step.</summary>
    void EnterPart(AnimDivideData division)
    {
        for (int i = 0; i < division.Frames.Length; i++)
        {
            if (!IsActionTriggered(division.Frames[i])) continue;

            TrackTime = division.Times[i];
            m_partSpeed = division.SpeedFrom(i);
        }
    }

    void GoOn()
    {
        if (Motion is null || IsPaused) return;

        float before = TrackTime;
        TrackTime += TrackSpeed;
        if (before < m_loopEnd && TrackTime >= m_loopEnd) TrackTime = m_loopStart;
        if (TrackTime > Motion.length)
            TrackTime = IsLoop && Motion.length > 0f ? TrackTime % Motion.length : Motion.length;
    }

    void End()
    {
        IsEnded = true;
        // The callbacks of the first frame come only at the beginning of a motion, not when it repeats.
        m_prevFrame = MathF.Max(m_prevFrame, 0f);
        m_currentFrame = 0f;

        int motion = MotionCount;
        int next = 0;
        // Callbacks that are added by another one come at the next end.
        for (int left = m_endCalls.Count; left > 0 && motion == MotionCount; left--)
        {
            var end = m_endCalls[next];
            if (end.IsOnce) m_endCalls.RemoveAt(next);
            else next++;
            end.Call();
        }
    }

    void JumpTo(int frame, float time)
    {
        m_currentFrame = frame;
        m_prevFrame = frame - 1;
        TrackTime = time;
    }

    /// <summary>Lets a motion with a loop inside repeat that part. Only motions with callbacks can have one.</summary>
    void SetMidwayLoop(bool isMidway)
    {
        m_loopStart = m_loopEnd = 0f;
        if (!isMidway || m_keyframes is null || FindEvent(GetEventName(EventType.LOOP_START)) is not { } start) return;

        m_loopStart = start.time;
        m_loopEnd = FindEvent(GetEventName(EventType.LOOP_END))?.time ?? 0f;
    }

    SkeletonEvent? FindEvent(string name)
    {
        if (Motion is not null)
            foreach (var found in Motion.events)
                if (found.name.Contains(name, StringComparison.Ordinal)) return found;
        return null;
    }
}
