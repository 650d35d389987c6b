namespace ExpandComponent;

/// <summary>Distributes the pointer events. After each accepted click it pauses for some frames.</summary>
public sealed class ExpandEventSystem : EventSystem
{
    ExpandEventSystemObserver? m_observer;

    /// <summary>
    /// Whether two fingers are scaling something. Several of them may press buttons in the same frame then.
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
