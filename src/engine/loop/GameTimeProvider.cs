/*
 * Runs timers on the host's clock, in seconds of RealNow. CreateTimer stores them, and the host
 * calls Fire once a frame, after the posted calls and before the streams tick. Dispose only marks
 * a timer; the next Fire takes it off the list.
 */
namespace kvo.engine.loop;

/// <summary>
/// Real time for streams and timers: it follows the host's clock, and timers fire on the game thread.
/// </summary>
public sealed class GameTimeProvider(GameHost host) : TimeProvider
{
    /// <summary>Locked, because .NET may ask for a timer on any thread.</summary>
    readonly List<GameTimer> m_timers = [];

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => (long)(host.RealNow * TimeSpan.TicksPerSecond);
    public override DateTimeOffset GetUtcNow() => host.UtcNow;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new GameTimer(this, callback, state);
        timer.Change(dueTime, period);
        lock (m_timers) m_timers.Add(timer);
        return timer;
    }

    internal void Fire()
    {
        double now = Now;
        // Timers that callbacks create lie beyond this count and wait for the next call. Nothing
        // is removed before the loop ends, so the indices stay valid.
        int count;
        lock (m_timers) count = m_timers.Count;
        for (int i = 0; i < count; i++)
        {
            GameTimer timer;
            lock (m_timers) timer = m_timers[i];
            timer.Fire(now);
        }
        lock (m_timers) m_timers.RemoveAll(static timer => timer.IsGone);
    }

    sealed class GameTimer(GameTimeProvider owner, TimerCallback callback, object? state) : ITimer
    {
        double m_due = double.PositiveInfinity;
        double m_period;

        public bool IsGone { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            if (IsGone) return false;

            // A negative due time, such as Timeout.InfiniteTimeSpan, never comes; zero is due at
            // the next Fire.
            m_due = dueTime < TimeSpan.Zero ? double.PositiveInfinity : owner.Now + dueTime.TotalSeconds;
            m_period = period <= TimeSpan.Zero ? 0 : period.TotalSeconds;
            return true;
        }

        public void Fire(double now)
        {
            if (IsGone || now < m_due) return;

            // Set before the callback, so that a Change made there isn't overwritten. With period
            // 1, due 5 and now 8.5, the next due time is 8.5 instead of 6: missed periods shrink
            // to one further call.
            m_due = m_period > 0 ? Math.Max(m_due + m_period, now) : double.PositiveInfinity;
            try { callback(state); }
            catch (Exception error) { Log.Error(error, "timer"); }
        }

        public void Dispose() => IsGone = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }

    double Now => host.RealNow;
}
