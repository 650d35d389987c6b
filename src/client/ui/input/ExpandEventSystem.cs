namespace ExpandComponent;

/// <summary>The game's switch of pointer events: after each accepted click it rests for some frames.</summary>
public sealed class ExpandEventSystem : EventSystem
{
    ExpandEventSystemObserver? m_observer;

    /// <summary>
    /// Two fingers change the size of something: then several of them may press buttons in one frame.
    /// </summary>
    public bool IsScaling { get; set; }

    public bool IsLock => m_observer is { IsLocked: true } && IsScaling;

    public void StartLock() => m_observer?.StartLock();

    protected override void OnCreate()
    {
        m_observer = Get<ExpandEventSystemObserver>();
        m_observer?.SetUp(this);
        base.OnCreate();
    }
}
