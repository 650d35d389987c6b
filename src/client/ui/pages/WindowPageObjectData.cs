namespace kvo.client.ui;

/// <summary>An animated part of a page: shown and hidden with its motion where it has one, else switched.</summary>
public sealed class WindowPageObjectData : Component
{
    MotionObject? m_motion;
    bool m_isShown;

    /// <summary>
    /// Whether it comes or goes. What is switched off meanwhile stands still, and nobody waits for it.
    /// </summary>
    public bool IsPlaying => Life.IsAlive(m_motion) && m_motion.IsPlaying && m_motion.Object.IsEffective;

    public static WindowPageObjectData? AddWindowPageObjectData(SceneObject? target) =>
        target?.GetOrAdd<WindowPageObjectData>();

    protected override void OnCreate() => m_motion = Get<MotionObject>();

    public void Show(bool show)
    {
        if (m_isShown == show) return;

        m_isShown = show;
        if (m_motion == null) Object.IsActive = show;
        else if (show) m_motion.PlayFadeIn(null);
        else m_motion.PlayFadeOut(null);
    }

    public void SetActiveInstant(bool on) => Object.IsActive = on;

    public void SetParent(SceneObject? parent)
    {
        if (m_motion != null) m_motion.SetMotionObjectParent(parent);
        else Object.SetParent(parent);
    }

    public void SetTimelineTimeUpdateMode(AnimationClock mode) => m_motion?.SetTimelineTimeUpdateMode(mode);
}
