using kvo.database;

namespace kvo.server.players;

/// <summary>How often something has happened on one game day.</summary>
public sealed class DayCount
{
    public int Count;

    /// <summary>The last time, in unix seconds.</summary>
    public long LastAt;

    public int CountOn(DateTimeOffset moment)
    {
        var lastDay = GameCalendar.DayOf(GameCalendar.ToGameTime(LastAt));
        return lastDay == GameCalendar.DayOf(GameCalendar.ToGameTime(moment)) ? Count : 0;
    }

    public DayCount Another(DateTimeOffset moment) =>
        new() { Count = CountOn(moment) + 1, LastAt = moment.ToUnixTimeSeconds() };
}
