using kvo.engine.numbers;

namespace kvo.battle;

/// <summary>
/// The clock of a figure's motions. It counts steps of the battle, so that blows fall and motions end on the same step
/// whoever watches.
/// </summary>
/// <remarks>
/// It keeps two times: the frame, by which calls are made and which begins again at the end of the motion, and the
/// track time, the moment of the motion that is seen.
/// </remarks>
/// <param name="figure">Null for somebody who isn't drawn as a figure: his motions end at once.</param>
public sealed partial class InGameObjectEvent(SkeletonData? figure)
{
    readonly record struct EndCall(Action Call, bool IsOnce);

    readonly List<EndCall> m_endCalls = new(2);

    MotionPlan? m_plan;
    List<KeyframeAction>? m_keyframes;
    float m_currentFrame;
    float m_prevFrame;
    int m_motionEndFrame;

    /// <summary>How fast the part of a divided motion is seen, beside the time scale.</summary>
    float m_partSpeed = 1f;
    float m_loopStart;
    float m_loopEnd;

    public string MotionName { get; private set; } = "";

    /// <summary>Null when the figure doesn't have it.</summary>
    public SkeletonMotion? Motion { get; private set; }

    /// <summary>Goes up with each motion that begins: the same one may begin again.</summary>
    public int MotionCount { get; private set; }

    /// <summary>It is seen again and again.</summary>
    public bool IsLoop { get; private set; }

    /// <summary>It came to its end, once or more often.</summary>
    public bool IsEnded { get; private set; }

    /// <summary>Seconds of the motion.</summary>
    public float TrackTime { get; set; }

    /// <summary>Frames in a step.</summary>
    public float TimeScale { get; set; } = 1f;

    /// <summary>What is seen stands still; calls are still made.</summary>
    public bool IsPaused { get; set; }

    /// <summary>
    /// By how many seconds the track time goes on in a step: whoever draws between two steps needs it.
    /// </summary>
    public float TrackSpeed => IsPaused || Motion is null ? 0f : TimeScale * m_partSpeed * Clock.StepLength;

    /// <summary>The step on which a moment of a motion falls.</summary>
    public static int GetGameFrame(float seconds) => StableMath.ToInt(seconds * Clock.FramesPerSecond);

    /// <summary>
    /// Begins a motion with the next step. Whoever waited for the end of the one before waits in vain.
    /// </summary>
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
        // One that a blow began has its first frame in the next step.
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

    /// <summary>The clock passes that frame in this step.</summary>
    public bool IsActionTriggered(int frame) => m_prevFrame < frame && frame <= m_currentFrame;

    /// <summary>Jumps to an event of the motion that plays now; its calls are made again.</summary>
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

    /// <summary>Calls at the end of the motion that plays now, each time it comes there or only once.</summary>
    public void AddCompleteCheck(Action callback, bool removeAfterCall) =>
        m_endCalls.Add(new(callback, removeAfterCall));

    void CallKeyframes()
    {
        // A call may change the motion, and with it the list.
        if (m_keyframes is not { } keyframes) return;

        int motion = MotionCount;
        for (int i = 0; i < keyframes.Count && motion == MotionCount; i++)
            if (IsActionTriggered(keyframes[i].Frame)) keyframes[i].Call(keyframes[i].Event);
    }

    /// <summary>Sets the pace of the part that begins in this step.</summary>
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
        // Calls of the very first frame belong to the beginning of a motion, not to its repetition.
        m_prevFrame = MathF.Max(m_prevFrame, 0f);
        m_currentFrame = 0f;

        int motion = MotionCount;
        int next = 0;
        // What is added by a call waits for the next end.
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

    /// <summary>Only a motion with calls is looked through for its loop; others play once.</summary>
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
