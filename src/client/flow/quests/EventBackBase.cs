namespace kvo.client.flow;

/// <summary>
/// Base of what a festival's background can do. The page of its quests brings each of them the festival that it shows.
/// </summary>
public abstract class EventBackBase : Component
{
    protected int EventId { get; private set; }
    protected int ChapterId { get; private set; }

    public virtual void Setup(int eventId, int chapterId) => (EventId, ChapterId) = (eventId, chapterId);
}
