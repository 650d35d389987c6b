namespace kvo.client.ui;

/// <summary>
/// Base of figures in the world and on a canvas: their motions, and callbacks for the end of a motion.
/// </summary>
public abstract class SkeletonDrawObjectBase : GeneralDrawObject
{
    SkeletonView? m_figure;

    /// <summary>The present motion; null if the figure doesn't have the one that was asked for.</summary>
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
            // Without this, callers would wait for a motion that never ends.
            m_motion = null;
            Log.Error(error.Message);
            ActionAnimationEndCall();
        }
    }

    /// <summary>
    /// Adds a callback for the end of the present motion. For a repeating one it is the end of the first round.
    /// Without a motion it comes at once.
    /// </summary>
    public override void AddAnimationEndCall(Action? endCall)
    {
        if (m_motion != null) base.AddAnimationEndCall(endCall);
        else endCall?.Invoke();
    }

    public override Color GetColor() => m_figure?.Color ?? Color.White;

    public override void SetColor(Color color) => m_figure?.Color = color;

    /// <summary>Updates the pose when the figure is shown again.</summary>
    protected override void OnEnable() => m_figure?.Advance(0f);

    protected virtual void Bind(SkeletonView? figure)
    {
        if (m_figure == figure) return;

        m_figure = figure;
        figure?.Completed += OnCompleted;
        ActClock(InnerClock);
    }

    /// <summary>Keeps the figure moving while the game stands still, if it was set to do so.</summary>
    protected override void ActClock(AnimationClock clock)
    {
        if (m_figure is { ClockKind: not AnimationClock.Unscaled }) m_figure.ClockKind = clock;
    }

    void OnCompleted(MotionEntry entry)
    {
        if (entry.Name == m_motion) ActionAnimationEndCall();
    }
}
