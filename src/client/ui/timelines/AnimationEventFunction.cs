namespace kvo.client.ui;

/// <summary>Lets moments of an animation call what a template binds to their keys.</summary>
public sealed class AnimationEventFunction : Component
{
    public sealed class AnimationEvent
    {
        string m_eventKey = "";
        BoundEvent m_action = new();

        public string EventKey => m_eventKey;
        public BoundEvent EventAction => m_action;
    }

    [Template] List<AnimationEvent> m_animationEvent = [];

    public void CallEvent(string key) => m_animationEvent.Find(entry => entry.EventKey == key)?.EventAction.Invoke();
}
