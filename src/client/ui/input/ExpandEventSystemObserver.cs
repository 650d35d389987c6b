namespace ExpandComponent;

/// <summary>
/// Switches the event system on the same object on and off, because it can't switch itself on again.
/// </summary>
public sealed class ExpandEventSystemObserver : Component
{
    const int MAX_LOCK_COUNT = 5;

    EventSystem? m_system;
    int m_frameCount;

    public bool IsLocked { get; set; }

    public void SetUp(EventSystem eventSystem)
    {
        m_system = eventSystem;
        PointerSystem.Current.KeepsPresses = true;
    }

    public void StartLock()
    {
        if (IsLocked) Log.Warning("event system is already locked");
        IsLocked = true;
    }

    protected override void OnLateFrame()
    {
        if (m_system == null) return;

        if (!IsLocked)
        {
            if (EventSystem.Current != null) return;

            Log.Info("event system is unEnabled! I will recover.");
            m_system.Enabled = true;
            return;
        }
        // A long frame counts twice. Otherwise the pause would lose quick clicks on a slow machine.
        m_frameCount += Clock.UnscaledFrameTime > Clock.StepLength ? 2 : 1;
        IsLocked = m_frameCount <= MAX_LOCK_COUNT;
        if (!IsLocked) m_frameCount = 0;
        m_system.Enabled = !IsLocked;
    }
}
