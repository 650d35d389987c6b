namespace kvo.server.players;

/// <summary>What the server notes about a player for itself.</summary>
public sealed class PlayRecord
{
    /// <summary>
    /// Numbers of units lie above those of all cards, because some screens take the one for the other.
    /// </summary>
    public int NextInstance = 1_000_001;

    public int NextPresent = 1;

    /// <summary>Unix seconds.</summary>
    public long StartedAt;

    public long LoginAt;

    /// <summary>The units that others may take along, 0 for none.</summary>
    public int[] LentUnits = [0, 0, 0];

    /// <summary>Days on which the player was here are counted once each.</summary>
    public DayCount Days = new();

    /// <summary>Codes that didn't work.</summary>
    public DayCount CodeTries = new();
}
