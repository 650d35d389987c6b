namespace kvo.server.players;

/// <summary>What the server remembers about a player for itself.</summary>
public sealed class PlayRecord
{
    /// <summary>
    /// The number of the next unit. These numbers are higher than those of all cards, because some screens mistake one
    /// for the other.
    /// </summary>
    public int NextInstance = 1_000_001;

    public int NextPresent = 1;

    /// <summary>The moment at which the player began, in unix seconds.</summary>
    public long StartedAt;

    public long LoginAt;

    /// <summary>The units that others may borrow; 0 for none.</summary>
    public int[] LentUnits = [0, 0, 0];

    /// <summary>The days on which the player has played.</summary>
    public DayCount Days = new();

    /// <summary>The wrong serial codes.</summary>
    public DayCount CodeTries = new();
}
