namespace kvo.api;

/// <summary>
/// What the server refuses above, and the client therefore never offers. The content's own limits stand in its tables.
/// </summary>
public static class WireLimits
{
    public const int MissionsAtOnce = 20;
    public const int PresentsAtOnce = 100;
    public const int Decks = 10;
    public const int UnitsInDeck = 10;

    // In letters
    public const int PlayerName = 12;
    public const int Introduction = 48;

    /// <summary>The gold that closes a unit's awakening abilities again.</summary>
    public const int AwakeningResetPrice = 500;
}
