namespace kvo.server.accounts;

/// <summary>Tokens that connect the steps of a login. Each step can use one once, within a short time.</summary>
public sealed class Handshakes
{
    static readonly TimeSpan Lifetime = TimeSpan.FromMinutes(5);

    readonly Dictionary<(string Token, string Step), DateTimeOffset> m_open = [];

    public string Open(DateTimeOffset now, params string[] steps)
    {
        foreach (var step in m_open.Where(step => now - step.Value > Lifetime).ToList()) m_open.Remove(step.Key);

        string token = RandomText.Secret();
        foreach (string step in steps) m_open[(token, step)] = now;
        return token;
    }

    public bool Take(string token, string step, DateTimeOffset now) =>
        m_open.Remove((token, step), out var opened) && now - opened <= Lifetime;
}
