namespace kvo.server.players;

/// <summary>A step in the growth of a festival's unit that the player was told of.</summary>
public sealed class ReachedGrowth
{
    public int Id;
    public long At;
}
