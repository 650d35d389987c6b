namespace kvo.client.ui;

/// <summary>Calls events of a template at certain moments of an animation, by their keys.</summary>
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
