using kvo.server.store;

namespace kvo.server.accounts;

/// <summary>
/// Passwords with which another device can take an account over. They are valid for a day, and only a few guesses are
/// allowed.
/// </summary>
public sealed class DataLinks(GameStore store)
{
    const long Lifetime = 24 * 60 * 60;
    const int MaxTries = 5;

    // Wrong guesses are counted in memory, because the transaction of a refused request is undone.
    readonly Dictionary<long, int> m_tries = [];

    public void Set(long player, string password, long now)
    {
        var hash = SecretHash.Of(password);
        m_tries.Remove(player);
        store.Run(
            "insert into links (player, salt, hash, expires_at) values ($0, $1, $2, $3)"
                + " on conflict do update"
                + " set salt = excluded.salt, hash = excluded.hash, expires_at = excluded.expires_at",
            player, hash.Salt, hash.Hash, now + Lifetime);
    }

    /// <summary>
    /// Whether the password belongs to the player. The result is the same for an unknown player, a wrong password and
    /// an expired one.
    /// </summary>
    public bool Fits(long? player, string password, long now)
    {
        if (player is not { } number || m_tries.GetValueOrDefault(number) >= MaxTries) return false;

        var known = store.Find("select salt, hash from links where player = $0 and expires_at > $1",
            row => new SecretHash((byte[])row[0], (byte[])row[1]), number, now);
        if (known?.Fits(password) == true) return true;

        m_tries[number] = m_tries.GetValueOrDefault(number) + 1;
        return false;
    }

    public void Remove(long player) => store.Run("delete from links where player = $0", player);
}
