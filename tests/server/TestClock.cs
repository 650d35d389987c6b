namespace kvo.server.tests;

/// <summary>A clock that only moves when a test moves it.</summary>
sealed class TestClock : TimeProvider
{
    DateTimeOffset m_now = Parse("2026-04-08 12:00:00");

    public override DateTimeOffset GetUtcNow() => m_now;

    public void Pass(TimeSpan time) => m_now += time;

    public void Set(string gameTime) => m_now = Parse(gameTime);

    static DateTimeOffset Parse(string gameTime) => DateTimeOffset.Parse($"{gameTime} +09:00");
}
