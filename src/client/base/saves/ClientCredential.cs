namespace kvo.client;

/// <summary>
/// The id and password with which this machine logs in. They are the only way into the player's account.
/// </summary>
public sealed class ClientCredential(string id, string password)
{
    /// <summary>
    /// The pair that was read last in this run, or that was to be stored. Its files may have disappeared since then. It
    /// is empty after the player has deleted the account.
    /// </summary>
    public static ClientCredential? Latest { get; private set; }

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

    /// <summary>
    /// Lets the pair count as missing, so that a new one can be stored. The old one is kept beside it, in case it is
    /// needed after all.
    /// </summary>
    public static void SetAside()
    {
        Latest = null;
        cSaveUtl.SetAside(cSaveUtl.SaveKind.ClientCredentialId, cSaveUtl.SaveKind.ClientCredentialPassword);
    }

    /// <summary>
    /// Lets the next login of this run begin anew, without asking for other accounts, because the player has deleted
    /// this one. The next run asks again, as that is the only way back to an account that was declined by mistake.
    /// </summary>
    public static void BeginAnew() => Remember(new ClientCredential("", ""));

    public static bool Exists() => Load() != null;

    /// <summary>
    /// Whether there is a pair that can't be read, for example because the game once ran with another user's rights.
    /// It may be readable later, so it must not be replaced.
    /// </summary>
    public static bool IsLocked => !Exists()
        && cSaveUtl.IsLocked(cSaveUtl.SaveKind.ClientCredentialId, cSaveUtl.SaveKind.ClientCredentialPassword);

    static ClientCredential Remember(ClientCredential latest)
    {
        if (Latest == null) GameHost.AtEnd(static () => Latest = null);
        return Latest = latest;
    }
}
