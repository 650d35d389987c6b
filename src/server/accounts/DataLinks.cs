using kvo.server.store;

namespace kvo.server.accounts;

/// <summary>
/// Passwords under which another device may take an account over. They live for a day, and not many guesses.
/// </summary>
public sealed class DataLinks(GameStore store)
{
    const long Lifetime = 24 * 60 * 60;
    const int MaxTries = 5;

    // The wrong guesses are counted in memory, because the transaction of a refused request is undone.
    readonly Dictionary<long, int> m_tries = [];

    public void Set(long player, string password, long now)
    {
        var hash = SecretHash.Of(password);
        m_tries.Remove(player);
        store.Run(
            "insert into links (player, salt, hash, expires_at) values ($0, $1, $2, $3) on conflict do update set salt = excluded.salt, hash = excluded.hash, expires_at = excluded.expires_at",
            player, hash.Salt, hash.Hash, now + Lifetime);
    }

    /// <summary>
    /// Whether the password is the player's. An unknown player, a wrong password and one that ran out look the same.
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
