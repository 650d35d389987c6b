namespace kvo.server.accounts;

/// <summary>Tokens that connect the steps of a login. Each step can use one once, within a short time.</summary>
public sealed class Handshakes
{
    static readonly TimeSpan Lifetime = TimeSpan.FromMinutes(5);

    readonly Dictionary<(string Token, string Step), DateTimeOffset> m_open = [];
    ((string Token, string Step) Key, DateTimeOffset Opened)? m_lastTaken;

    public string Open(DateTimeOffset now, params string[] steps)
    {
        foreach (var step in m_open.Where(step => now - step.Value > Lifetime).ToList()) m_open.Remove(step.Key);

        string token = RandomText.Secret();
        foreach (string step in steps) m_open[(token, step)] = now;
        return token;
    }

    public bool Take(string token, string step, DateTimeOffset now)
    {
        if (!m_open.Remove((token, step), out var opened)) return false;

        m_lastTaken = ((token, step), opened);
        return now - opened <= Lifetime;
    }

    /// <summary>
    /// Lets the step that used a token last use it again, because its result couldn't be stored.
    /// </summary>
    public void GiveBack()
    {
        if (m_lastTaken is var (key, opened)) m_open[key] = opened;
        m_lastTaken = null;
    }
}
