namespace kvo.client.ui;

/// <summary>What figures in the world and on a canvas share: their motions, and who waits for the end of one.</summary>
public abstract class SkeletonDrawObjectBase : GeneralDrawObject
{
    SkeletonView? m_figure;

    /// <summary>The present motion; null after one that the figure doesn't have.</summary>
    string? m_motion;

    protected sealed override bool IsSupportAnimation => true;

    protected SkeletonView? Figure => m_figure;

    /// <summary>The speed with which each motion begins.</summary>
    protected virtual float MotionSpeed => 1f;

    public override void ChangeAnimation(string animName) =>
        ChangeAnimation(animName, m_figure?.IsLoopByDefault ?? false);

    public override void ChangeAnimation(string animName, bool loop) => ChangeAnimation(animName, loop, instant: false);

    public override void ChangeAnimation(string animName, bool loop, bool instant)
    {
        if (m_figure == null) return;

        try
        {
            m_figure.SetMotion(animName, loop);
            m_motion = animName;
            m_figure.Speed = MotionSpeed;
            if (!IsDoingAnimationEndCall) ClearAnimationEndCallList();
            if (instant) m_figure.Advance(0f);
        }
        catch (ArgumentException error)
        {
            // Nobody must wait for a motion that never ends.
            m_motion = null;
            Log.Error(error.Message);
            ActionAnimationEndCall();
        }
    }

    /// <summary>
    /// Adds a call for the end of the present motion. Of a looping one the end of its first round counts. Without a
    /// motion it comes at once.
    /// </summary>
    public override void AddAnimationEndCall(Action? endCall)
    {
        if (m_motion != null) base.AddAnimationEndCall(endCall);
        else endCall?.Invoke();
    }

    public override Color GetColor() => m_figure?.Color ?? Color.White;

    public override void SetColor(Color color)
    {
        if (m_figure != null) m_figure.Color = color;
    }

    /// <summary>A figure that is shown again has no stale pose.</summary>
    protected override void OnEnable() => m_figure?.Advance(0f);

    protected virtual void Bind(SkeletonView? figure)
    {
        if (m_figure == figure) return;

        m_figure = figure;
        if (figure != null) figure.Completed += OnCompleted;
        ActClock(InnerClock);
    }

    /// <summary>A figure that goes on while the game stands still keeps doing so.</summary>
    protected override void ActClock(AnimationClock clock)
    {
        if (m_figure is { ClockKind: not AnimationClock.Unscaled }) m_figure.ClockKind = clock;
    }

    void OnCompleted(MotionEntry entry)
    {
        if (entry.Name == m_motion) ActionAnimationEndCall();
    }
}
