namespace kvo.client.ui;

/// <summary>An effect that is played by a timeline, with options that many effects of the game share.</summary>
public sealed class TimelineDrawObject : GeneralDrawObject
{
    [Flags]
    public enum Mode
    {
        /// <summary>The object is removed when the timeline has ended.</summary>
        AutoDestroy = 1,

        /// <summary>The object drifts back in depth, the faster the longer it plays.</summary>
        GoBehind = 2,
        GoPrevious = 4,
        IgnoreTimeScale = 8,
    }

    Mode mModeFlags;
    float mWaitHalfwayTiming = float.MaxValue;
    bool mIsStopHalfway;
    TimelinePlayer? mTimelineDirector;

    protected override bool IsSupportAnimation => true;

    public bool IsPlaying => Life.IsAlive(mTimelineDirector) && mTimelineDirector.IsPlaying;

    /// <summary>The object's own timeline, or the first one of a direct child.</summary>
    public static TimelinePlayer? GetTargetComponent(SceneObject? targetObject)
    {
        if (targetObject?.Get<TimelinePlayer>() is { } own) return own;

        foreach (var child in targetObject?.Children ?? [])
            if (child.Get<TimelinePlayer>() is { } found) return found;
        return null;
    }

    public static TimelineDrawObject? Create(SceneObject? targetObject)
    {
        if (targetObject == null) return null;

        var made = targetObject.GetOrAdd<TimelineDrawObject>();
        made.mTimelineDirector = GetTargetComponent(targetObject);
        made.ActClock(made.InnerClock);
        return made;
    }

    public void Play()
    {
        mIsStopHalfway = false;
        mTimelineDirector?.Play();
    }

    public void Stop()
    {
        mIsStopHalfway = false;
        mTimelineDirector?.Stop();
    }

    public void AddMode(Mode mode)
    {
        mModeFlags |= mode;
        if (mode.HasFlag(Mode.IgnoreTimeScale)) SetClock(AnimationClock.Unscaled);
    }

    public void RemoveMode(Mode mode)
    {
        mModeFlags &= ~mode;
        if (mode.HasFlag(Mode.IgnoreTimeScale)) SetClock(InnerClock);
    }

    public void SetLoopType(TimelineEnd mode) => mTimelineDirector?.End = mode;

    /// <summary>Stops the timeline once after some seconds. <see cref="Play"/> continues it.</summary>
    public void SetWaitHalfwayTiming(float waitTiming) => mWaitHalfwayTiming = waitTiming;

    /// <summary>Keeps the timeline playing while the game stands still, if it was set to do so.</summary>
    protected override void ActClock(AnimationClock clock)
    {
        if (mTimelineDirector is { ClockKind: not AnimationClock.Unscaled }) SetClock(clock);
    }

    protected override void ActUpdate()
    {
        if (!IsPlaying)
        {
            if (mIsStopHalfway) return;

            ActionAnimationEndCall();
            if (mModeFlags.HasFlag(Mode.AutoDestroy)) Object.Destroy();
            return;
        }
        if (mTimelineDirector!.Time >= mWaitHalfwayTiming) StopHalfway();
        float drift = (mModeFlags.HasFlag(Mode.GoBehind) ? 1f : 0f) - (mModeFlags.HasFlag(Mode.GoPrevious) ? 1f : 0f);
        if (drift != 0f) Place.LocalPosition += new Vector3(0f, 0f, drift * mTimelineDirector.Time);
    }

    void StopHalfway()
    {
        mTimelineDirector!.Stop();
        mTimelineDirector.Time = mWaitHalfwayTiming;
        mWaitHalfwayTiming = float.MaxValue;
        mIsStopHalfway = true;
    }

    void SetClock(AnimationClock clock) => mTimelineDirector?.ClockKind = clock;
}
