namespace kvo.client.player;

/// <summary>
/// Which side stories the player saw before going to a festival. The page is made anew on the way back, perhaps after
/// a battle.
/// </summary>
public sealed class SubStoryChoice
{
    /// <summary>Null until the player has visited a festival.</summary>
    public int? Year { get; private set; }
    public bool IsOldestFirst { get; private set; }
    public bool HidesCompleted { get; private set; }

    public void Keep(int year, bool isOldestFirst, bool hidesCompleted) =>
        (Year, IsOldestFirst, HidesCompleted) = (year, isOldestFirst, hidesCompleted);
}
