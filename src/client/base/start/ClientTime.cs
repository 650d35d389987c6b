namespace kvo.client;

/// <summary>
/// The time of the server at UTC+9, which the whole client uses. A game day begins at the hour of <see
/// cref="IClientTime.DateChangeTime"/>.
/// </summary>
public static class ClientTime
{
    /// <summary>The name of the moment at which the home last handled a new game day.</summary>
    public const string DayChange = "LoginBonus";

    /// <summary>
    /// How far replies may set the clock back without a change of the server's clock, because they take some time.
    /// </summary>
    static readonly TimeSpan LargestCorrection = TimeSpan.FromMinutes(1);

    static readonly Dictionary<string, DateTime> timestamps = [];
    static IClientTime? s_clock;

    static IClientTime clientTime
    {
        get
        {
            if (s_clock != null) return s_clock;

            // Another game in this process must not begin with this game's time.
            GameHost.AtEnd(static () =>
            {
                timestamps.Clear();
                s_clock = null;
            });
            return s_clock = new ServerBasedClientTime();
        }
    }

    public static DateTime Now => clientTime.Now;
    public static DayOfWeek Week => Now.DayOfWeek;
    public static TimeSpan OffsetFromUtc => clientTime.OffsetFromUtc;

    /// <summary>
    /// Continues from the server's time. If its clock was put back, moments that lie in the future now would prevent
    /// every refresh until then, and the next game day would go unnoticed.
    /// </summary>
    public static void SetServerTime(long serverUnixTime)
    {
        clientTime.SetServerTime(serverUnixTime);
        var latest = Now + LargestCorrection;
        foreach (string name in timestamps.Keys)
            if (timestamps[name] > latest) timestamps[name] = Now;
    }

    /// <summary>Whether the present game day is later than the one of <paramref name="time"/>.</summary>
    public static bool IsAheadDateInGame(DateTime time) => clientTime.IsAheadDateInGame(time);
    public static bool IsInRange(DateTime? start, DateTime? end) => clientTime.IsInRange(start, end);
    public static DateTime? FromUnixTimeSeconds(long seconds, bool allowNull) =>
        clientTime.FromUnixTimeSeconds(seconds, allowNull);

    /// <summary>A time from a reply. Null means never, or without end.</summary>
    public static DateTime? FromWire(long seconds) => FromUnixTimeSeconds(seconds, allowNull: true);
    public static TimeSpan CalcTimeSpanFromNow(DateTime? target) => clientTime.CalcTimeSpanFromNow(target);
    public static TimeSpan CalcTimeSpanToNow(DateTime? target) => clientTime.CalcTimeSpanToNow(target);
    public static DateTime? Parse(string? text) => clientTime.Parse(text);

    /// <summary>Parses a text only once, for rows that keep the result.</summary>
    public static DateTime? ParseIfNull(ref DateTime? cache, string? text) => cache ??= Parse(text);

    /// <summary>
    /// The period between two dates given as texts. If it repeats, it is the present or the next one.
    /// </summary>
    public static (DateTime? Start, DateTime? End) TermOf(string start, string end) =>
        GameCalendar.TermAt(Now, start, end);

    public static bool IsInTerm(string start, string end) => GameCalendar.IsInTerm(Now, start, end);

    /// <summary>
    /// Like <see cref="TermOf"/>, for rows that keep the period. It is only calculated again when it is over, because
    /// it may repeat.
    /// </summary>
    public static (DateTime? Start, DateTime? End) TermIfOver(
        ref DateTime? startAt, string start, ref DateTime? endAt, string end)
    {
        if (endAt is null || endAt <= Now) (startAt, endAt) = TermOf(start, end);
        return (startAt, endAt);
    }

    /// <summary>
    /// The moment at which a screen last refreshed something, by name. All of them are forgotten at the title.
    /// </summary>
    public static DateTime? TryGetTimestamp(string name) => timestamps.TryGetValue(name, out var time) ? time : null;

    /// <summary>Whether the home hasn't handled the present game day yet.</summary>
    public static bool IsDayChangeDue => TryGetTimestamp(DayChange) is not { } last || IsAheadDateInGame(last);

    public static void UpdateTimestampByNow(string name) => timestamps[name] = Now;
    public static void ForgetTimestamp(string name) => timestamps.Remove(name);
    public static void ClearTimestamps() => timestamps.Clear();

    public static DateTime GetPrevBeginningOfDay(DateTime? origin = null) => GameCalendar.DayOf(origin ?? Now);
    public static DateTime GetNextBeginningOfDay(DateTime? origin = null) => GameCalendar.NextDay(origin ?? Now);

    /// <summary>
    /// The last such weekday before the origin. Without an origin, it is that day of the present week, which begins on
    /// Sunday; it may lie in the future.
    /// </summary>
    public static DateTime GetPrevBeginningOfWeek(DateTime? origin, DayOfWeek dayOfWeek) => origin is { } moment
        ? GameCalendar.WeekOf(moment, dayOfWeek)
        : GameCalendar.WeekOf(Now, DayOfWeek.Sunday).AddDays((int)dayOfWeek);

    public static DateTime GetNextBeginningOfWeek(DateTime? origin, DayOfWeek dayOfWeek) =>
        GetPrevBeginningOfWeek(origin, dayOfWeek).AddDays(7);

    /// <summary>
    /// The last such day of a month before the origin. If the origin is exactly that moment, it belongs to the month
    /// before. Without an origin, it is that day of the present month, which may lie in the future.
    /// </summary>
    public static DateTime GetPrevBeginningOfMonth(DateTime? origin, int dayOfMonth) => origin is { } moment
        ? GameCalendar.MonthOf(moment.AddTicks(-1), dayOfMonth)
        : GameCalendar.DayInMonth(GetPrevBeginningOfDay(), dayOfMonth);

    public static DateTime GetNextBeginningOfMonth(DateTime? origin, int dayOfMonth) =>
        GameCalendar.NextMonth(GetPrevBeginningOfMonth(origin, dayOfMonth), dayOfMonth);
}

/// <summary>The clock that the game uses.</summary>
public interface IClientTime
{
    /// <summary>The hour at which the game day changes.</summary>
    int DateChangeTime { get; }
    DateTime Now { get; }
    TimeSpan OffsetFromUtc { get; }
    void SetServerTime(long unixSeconds);
    bool IsAheadDateInGame(DateTime time);
    bool IsInRange(DateTime? start, DateTime? end);
    DateTime? FromUnixTimeSeconds(long seconds, bool allowNull);
    TimeSpan CalcTimeSpanFromNow(DateTime? target);
    TimeSpan CalcTimeSpanToNow(DateTime? target);
    DateTime? Parse(string? text);
}
