namespace kvo.client.ui;

/// <summary>Calls an event of the register when the clip begins, and another one when the timeline stops.</summary>
public sealed class cTimelineEventRegister : TimelineClip
{
    [Template] string m_key = "";
    [Template] string m_endKey = "";
    [Template] cTimelineEventProxyRegister? m_proxyRegister = null;

    protected override void OnEnter(SceneObject? target) => m_proxyRegister?.GetStartEvent(m_key)?.Invoke();
    protected override void OnGraphStop(SceneObject? target) => m_proxyRegister?.GetEndEvent(m_endKey)?.Invoke();
}

/// <summary>The events that timelines can call, by their keys.</summary>
public sealed class cTimelineEventProxyRegister : Component
{
    public sealed class cTimelineEvent
    {
        string m_key = "";
        BoundEvent m_event = new();

        public string Key => m_key;
        public BoundEvent Event => m_event;
    }

    [Template] List<cTimelineEvent> m_events = [];
    [Template] List<cTimelineEvent> m_endEvents = [];

    public BoundEvent? GetStartEvent(string key) => m_events.Find(entry => entry.Key == key)?.Event;
    public BoundEvent? GetEndEvent(string key) => m_endEvents.Find(entry => entry.Key == key)?.Event;
}
