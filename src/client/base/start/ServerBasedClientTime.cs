using System.Globalization;
using kvo.api;

namespace kvo.client;

/// <summary>
/// Goes on from the server's time as of the last reply. Of this machine's clock only the time since then counts, which
/// holds what it has slept.
/// </summary>
public class ServerBasedClientTime : IClientTime
{
    static readonly long FirstSecond = DateTimeOffset.MinValue.ToUnixTimeSeconds();

    DateTime? m_serverTime;
    double m_syncAt;
    DateTimeOffset m_machineTimeAtSync;

    public int DateChangeTime => WireTime.DayBegins;
    public TimeSpan OffsetFromUtc => WireTime.OffsetFromUtc;

    public virtual DateTime Now => m_serverTime is { } time
        ? time.AddSeconds((float)Math.Max(Clock.RealNow - m_syncAt, (MachineTime - m_machineTimeAtSync).TotalSeconds))
        : ToGameTime(MachineTime);

    public void SetServerTime(long unixSeconds)
    {
        m_serverTime = FromUnixTimeSeconds(unixSeconds, allowNull: true);
        m_syncAt = Clock.RealNow;
        m_machineTimeAtSync = MachineTime;
    }

    public bool IsAheadDateInGame(DateTime time) =>
        Now.AddHours(-DateChangeTime).Date > time.AddHours(-DateChangeTime).Date;

    public bool IsInRange(DateTime? start, DateTime? end)
    {
        var now = Now;
        return !(now < start) && !(end <= now);
    }

    /// <summary>Moments that no calendar shows any more become the last one that it does.</summary>
    public DateTime? FromUnixTimeSeconds(long seconds, bool allowNull) =>
        allowNull && seconds is <= 0 or >= WireTime.NoEnd
        ? null
        : ToGameTime(DateTimeOffset.FromUnixTimeSeconds(
            Math.Clamp(seconds, FirstSecond, WireTime.NoEnd - (long)OffsetFromUtc.TotalSeconds)));

    public TimeSpan CalcTimeSpanFromNow(DateTime? target) => target - Now ?? TimeSpan.Zero;
    public TimeSpan CalcTimeSpanToNow(DateTime? target) => Now - target ?? TimeSpan.Zero;

    /// <exception cref="FormatException">It is no date.</exception>
    public DateTime? Parse(string? text) =>
        string.IsNullOrEmpty(text) ? null : DateTime.Parse(text, CultureInfo.InvariantCulture);

    static DateTimeOffset MachineTime => GameHost.Current?.UtcNow ?? DateTimeOffset.UtcNow;

    /// <summary>A moment as the game's clocks show it, without a mark of its zone.</summary>
    DateTime ToGameTime(DateTimeOffset time) => time.ToOffset(OffsetFromUtc).DateTime;
}
