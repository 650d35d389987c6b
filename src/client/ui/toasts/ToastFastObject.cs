namespace kvo.client.ui;

/// <summary>A toast that belongs to a page and is used again for each message.</summary>
public sealed class ToastFastObject : ToastObject
{
    [Template] bool m_NotAutoDestroy;

    /// <summary>Called by the page that keeps the toast, before its first message.</summary>
    public void Init()
    {
        m_NotAutoDestroy = true;
        AddStopEvent(_ => Object.IsActive = false);
        Object.IsActive = false;
    }

    public void PlayToast(string message)
    {
        Setup(message);
        MakeWay();
        ReplaceLast();
        Object.IsActive = true;
        RePlay();
    }

    public void RePlay()
    {
        m_animation.Time = 0f;
        m_animation.Play();
    }

    public override void Cancel()
    {
        if (m_NotAutoDestroy) Object.IsActive = false;
        else base.Cancel();
    }

    public void AddStopEvent(Action<TimelinePlayer> handler) => m_animation.Stopped += handler;

    protected override void OnFirstFrame()
    {
        if (m_NotAutoDestroy) m_animation.Play();
        else base.OnFirstFrame();
    }
}
