namespace kvo.client;

/// <summary>
/// A clock that continues from the time in the server's last reply. It uses this machine's clock only for the time
/// since then, including the time in which the machine slept.
/// </summary>
public class ServerBasedClientTime : IClientTime
{
    /// <summary>The end of a period that never ends, as replies write it.</summary>
    const long NoEnd = 253402300799;

    static readonly long FirstSecond = DateTimeOffset.MinValue.ToUnixTimeSeconds();

    DateTime? m_serverTime;
    double m_syncAt;
    DateTimeOffset m_machineTimeAtSync;

    public int DateChangeTime => GameCalendar.DayBegins.Hours;
    public TimeSpan OffsetFromUtc => GameCalendar.OffsetFromUtc;

    public virtual DateTime Now => m_serverTime is { } time
        ? time.AddSeconds((float)Math.Max(Clock.RealNow - m_syncAt, (MachineTime - m_machineTimeAtSync).TotalSeconds))
        : GameCalendar.ToGameTime(MachineTime);

    public void SetServerTime(long unixSeconds)
    {
        m_serverTime = FromUnixTimeSeconds(unixSeconds, allowNull: true);
        m_syncAt = Clock.RealNow;
        m_machineTimeAtSync = MachineTime;
    }

    public bool IsAheadDateInGame(DateTime time) => GameCalendar.DayOf(Now) > GameCalendar.DayOf(time);

    public bool IsInRange(DateTime? start, DateTime? end) => GameCalendar.IsInTerm(Now, start, end);

    /// <summary>Moments after the last day of the calendar become that day.</summary>
    public DateTime? FromUnixTimeSeconds(long seconds, bool allowNull) =>
        allowNull && seconds is <= 0 or >= NoEnd
        ? null
        : GameCalendar.ToGameTime(DateTimeOffset.FromUnixTimeSeconds(
            Math.Clamp(seconds, FirstSecond, NoEnd - (long)OffsetFromUtc.TotalSeconds)));

    public TimeSpan CalcTimeSpanFromNow(DateTime? target) => target - Now ?? TimeSpan.Zero;
    public TimeSpan CalcTimeSpanToNow(DateTime? target) => Now - target ?? TimeSpan.Zero;

    public DateTime? Parse(string? text) => GameCalendar.Parse(text);

    static DateTimeOffset MachineTime => GameHost.Current?.UtcNow ?? DateTimeOffset.UtcNow;
}
