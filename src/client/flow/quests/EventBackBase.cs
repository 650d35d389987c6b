namespace kvo.client.flow;

/// <summary>
/// Base of components in a festival's background. The page of its quests tells each of them which festival it shows.
/// </summary>
public abstract class EventBackBase : Component
{
    protected int EventId { get; private set; }
    protected int ChapterId { get; private set; }

    public virtual void Setup(int eventId, int chapterId) => (EventId, ChapterId) = (eventId, chapterId);
}
