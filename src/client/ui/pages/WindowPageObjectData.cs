namespace kvo.client.ui;

/// <summary>An animated part of a page. It is shown and hidden with its motion if it has one.</summary>
public sealed class WindowPageObjectData : Component
{
    MotionObject? m_motion;
    bool m_isShown;

    /// <summary>
    /// Whether it is appearing or disappearing. A motion of a hidden part stands still and doesn't count.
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
        else if (show)
        {
            m_motion.PlayFadeIn(null);
            m_motion.WaitForPictures();
        }
        else m_motion.PlayFadeOut(null);
    }

    public void SetActiveInstant(bool on) => Object.IsActive = m_isShown = on;

    public void SetParent(SceneObject? parent)
    {
        if (m_motion != null) m_motion.SetMotionObjectParent(parent);
        else Object.SetParent(parent);
    }

    public void SetTimelineTimeUpdateMode(AnimationClock mode) => m_motion?.SetTimelineTimeUpdateMode(mode);
}
