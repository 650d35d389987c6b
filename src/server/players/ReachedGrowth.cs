namespace kvo.server.players;

/// <summary>A step of an event's unit that was reached and told.</summary>
public sealed class ReachedGrowth
{
    public int Id;
    public long At;
}
