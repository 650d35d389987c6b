namespace kvo.api;

/// <summary>
/// The server's limits for requests, which the client also applies. The limits of the content are in its tables.
/// </summary>
public static class WireLimits
{
    public const int MissionsAtOnce = 20;
    public const int PresentsAtOnce = 100;

    /// <summary>How often the same goods can be bought with one request.</summary>
    public const int GoodsAtOnce = 9999;

    /// <summary>How many times units can play a quest alone with one request.</summary>
    public const int QuestRunsAtOnce = 100;
    public const int Decks = 10;
    public const int UnitsInDeck = 10;

    // In letters
    public const int PlayerName = 12;
    public const int Introduction = 48;

    /// <summary>The gold that it costs to reset a unit's awakening abilities.</summary>
    public const int AwakeningResetPrice = 500;
}
