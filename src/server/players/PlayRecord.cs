namespace kvo.server.players;

/// <summary>What the server notes about a player for itself.</summary>
public sealed class PlayRecord
{
    /// <summary>
    /// The number of the next unit. These lie above the numbers of all cards, because some screens take the one for the
    /// other.
    /// </summary>
    public int NextInstance = 1_000_001;

    public int NextPresent = 1;

    /// <summary>The moment at which the player began, in unix seconds.</summary>
    public long StartedAt;

    public long LoginAt;

    /// <summary>The units that others may take along, 0 for none.</summary>
    public int[] LentUnits = [0, 0, 0];

    /// <summary>The days on which the player was here, counted once each.</summary>
    public DayCount Days = new();

    /// <summary>The serial codes that didn't work.</summary>
    public DayCount CodeTries = new();
}
