using System.Security.Cryptography;
using System.Text;
using kvo.server.store;

namespace kvo.server.accounts;

/// <summary>
/// Logins and sessions. A device logs in with its id and password, and each request has an access token. Only hashes
/// of passwords and tokens are stored.
/// </summary>
public sealed class Accounts
{
    readonly GameStore m_store;
    readonly byte[] m_key;
    readonly Dictionary<string, Session> m_sessions = [];
    readonly HashSet<long> m_present = [];

    public Accounts(GameStore store)
    {
        m_store = store;
        m_key = store.Find("select value from settings where name = 'session_key'", row => (byte[])row[0])
            ?? CreateKey();
    }

    /// <summary>Creates a new account with its id and password.</summary>
    public (string Id, string Password) Create(long now)
    {
        m_store.Run("insert into players (code, created_at) values ($0, $1)", FreeCode(), now);
        return AddCredential(m_store.Number("select last_insert_rowid()"));
    }

    /// <summary>Creates another id and password for an account.</summary>
    public (string Id, string Password) AddCredential(long player)
    {
        string id = RandomText.Secret(), password = RandomText.Secret();
        var hash = SecretHash.Of(password);
        m_store.Run("insert into credentials (id, player, salt, hash) values ($0, $1, $2, $3)", id, player,
            hash.Salt, hash.Hash);
        // The client has stored its part already. If the account got lost, the player would be locked out.
        m_store.MustLast = true;
        return (id, password);
    }

    /// <summary>Logs in, and ends the previous session of the same device. Null for a wrong id or password.</summary>
    public (string Token, Session Session)? LogIn(string id, string password, string assetVersion, long now)
    {
        var known = m_store.List("select player, salt, hash from credentials where id = $0",
            row => (Player: row.GetInt64(0), Hash: new SecretHash((byte[])row[1], (byte[])row[2])), id);
        if (known is not [var (player, hash)] || !hash.Fits(password)) return null;

        LogOut(id);
        string number = $"{assetVersion}.{RandomText.Secret()}";
        return Open(new Session(player, id, number, PasswordOf(number)), now);
    }

    /// <summary>
    /// Creates another token for a session. The old one stays valid, because the new one may not reach the client.
    /// </summary>
    public string Refresh(Session session, long now) => Open(session, now).Token;

    /// <summary>Ends the sessions of a device.</summary>
    public void LogOut(string credential)
    {
        m_store.Run("delete from sessions where credential = $0", credential);
        m_sessions.Clear();
    }

    /// <summary>
    /// Clears the sessions in memory after a failed request, because a session that it has opened isn't in the store.
    /// </summary>
    public void ForgetSessions() => m_sessions.Clear();

    public Session? Find(string token)
    {
        if (m_sessions.TryGetValue(token, out var session)) return session;

        session = m_store.Find("select player, credential, number from sessions where token = $0",
            row => new Session(row.GetInt64(0), row.GetString(1), row.GetString(2), PasswordOf(row.GetString(2))),
            HashOf(token));
        return session is null ? null : Keep(token, session);
    }

    /// <summary>Whether somebody has played with this account since the server began.</summary>
    public bool IsPresent(long player) => m_present.Contains(player);

    /// <summary>
    /// Gives the devices of one player access to another account. The devices of that account lose it.
    /// </summary>
    public void Move(long from, long to)
    {
        Close(to);
        m_store.Run("update credentials set player = $1 where player = $0", from, to);
    }

    /// <summary>Logs the player out on all devices.</summary>
    public void Close(long player)
    {
        foreach (string credential in m_store.List("select id from credentials where player = $0",
            row => row.GetString(0), player))
            LogOut(credential);
        m_store.Run("delete from credentials where player = $0", player);
    }

    /// <summary>The code with which others find a player; null if the account was deleted.</summary>
    public string? CodeOf(long player) =>
        m_store.Find("select code from players where id = $0", row => row.GetString(0), player);

    public long? PlayerOf(string code) =>
        m_store.List("select id from players where code = $0", row => row.GetInt64(0), code) is [var id] ? id : null;

    (string Token, Session Session) Open(Session session, long now)
    {
        string token = RandomText.Secret();
        m_store.Run("insert into sessions (token, player, credential, number, opened_at) values ($0, $1, $2, $3, $4)",
            HashOf(token), session.Player, session.Credential, session.Number, now);
        return (token, Keep(token, session));
    }

    Session Keep(string token, Session session)
    {
        m_present.Add(session.Player);
        return m_sessions[token] = session;
    }

    /// <summary>The password of a session is calculated from its number, so that it needn't be stored.</summary>
    string PasswordOf(string number) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(m_key, Encoding.ASCII.GetBytes(number)))[..32];

    static byte[] HashOf(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    string FreeCode()
    {
        string code;
        do code = RandomText.PlayerCode();
        while (m_store.Number("select count(*) from players where code = $0", code)
            + m_store.Number("select count(*) from cards where code = $0", code) > 0)
            ;
        return code;
    }

    byte[] CreateKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(32);
        m_store.Run("insert into settings (name, value) values ('session_key', $0)", key);
        return key;
    }
}
