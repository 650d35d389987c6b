namespace kvo.api;

/// <summary>Times that server and client have to understand in the same way.</summary>
public static class WireTime
{
    /// <summary>The end of a period that never ends, in unix seconds.</summary>
    public const long NoEnd = 253402300799;

    /// <summary>The hour at which the game's day begins.</summary>
    public const int DayBegins = 5;

    /// <summary>How far the game's clocks are ahead of UTC.</summary>
    public static readonly TimeSpan OffsetFromUtc = TimeSpan.FromHours(9);
}
