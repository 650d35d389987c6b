namespace kvo.client;

/// <summary>
/// The id and password with which this machine logs in. They are the only way into the player's account.
/// </summary>
public sealed class ClientCredential(string id, string password)
{
    /// <summary>The pair that was read or stored last in this run.</summary>
    static ClientCredential? s_latest;

    public string Id => id;
    public string Password => password;

    /// <summary>Stores both parts together. False when that failed; the old pair stays then.</summary>
    public bool Save()
    {
        Remember(this);
        return cSaveUtl.SaveTogether(
            (cSaveUtl.SaveKind.ClientCredentialId, id), (cSaveUtl.SaveKind.ClientCredentialPassword, password));
    }

    public static ClientCredential? Load()
    {
        var id = cSaveUtl.Load<string>(cSaveUtl.SaveKind.ClientCredentialId);
        var password = cSaveUtl.Load<string>(cSaveUtl.SaveKind.ClientCredentialPassword);
        return string.IsNullOrEmpty(id) || string.IsNullOrEmpty(password)
            ? null : Remember(new ClientCredential(id, password));
    }

    /// <summary>Stores the pair again if its files have disappeared while the game runs.</summary>
    public static bool Restore() => s_latest?.Save() == true;

    /// <summary>
    /// Lets the pair count as missing, so that a new one can be stored. The old one is kept beside it, in case it is
    /// needed after all.
    /// </summary>
    public static void SetAside()
    {
        s_latest = null;
        cSaveUtl.SetAside(cSaveUtl.SaveKind.ClientCredentialId, cSaveUtl.SaveKind.ClientCredentialPassword);
    }

    /// <summary>
    /// Stores an empty pair after the player has deleted the account, so that the next login begins anew and asks for
    /// no other account.
    /// </summary>
    public static void BeginAnew() => new ClientCredential("", "").Save();

    public static bool Exists() => Load() != null;

    /// <summary>
    /// Whether there is a pair that can't be read, for example because the game once ran with another user's rights.
    /// It may be readable later, so it must not be replaced.
    /// </summary>
    public static bool IsLocked => !Exists()
        && cSaveUtl.IsLocked(cSaveUtl.SaveKind.ClientCredentialId, cSaveUtl.SaveKind.ClientCredentialPassword);

    /// <summary>Whether the pair is lost, or there was none yet. A deleted one isn't missing.</summary>
    public static bool IsMissing => !IsLocked && (cSaveUtl.Load<string>(cSaveUtl.SaveKind.ClientCredentialId) == null
        || cSaveUtl.Load<string>(cSaveUtl.SaveKind.ClientCredentialPassword) == null);

    static ClientCredential Remember(ClientCredential latest)
    {
        if (s_latest == null) GameHost.AtEnd(static () => s_latest = null);
        return s_latest = latest;
    }
}
