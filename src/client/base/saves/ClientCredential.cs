namespace kvo.client;

/// <summary>What this machine logs in with: the only key to the player's account.</summary>
public sealed class ClientCredential(string id, string password)
{
    public string Id => id;
    public string Password => password;

    /// <summary>Stores both parts. False when that failed; then the old pair stays.</summary>
    public bool Save() =>
        cSaveUtl.SaveTogether((cSaveUtl.SaveKind.ClientCredentialId, id),
        (cSaveUtl.SaveKind.ClientCredentialPassword, password));

    public static ClientCredential? Load()
    {
        var id = cSaveUtl.Load<string>(cSaveUtl.SaveKind.ClientCredentialId);
        var password = cSaveUtl.Load<string>(cSaveUtl.SaveKind.ClientCredentialPassword);
        return string.IsNullOrEmpty(id) || string.IsNullOrEmpty(password) ? null : new ClientCredential(id, password);
    }

    /// <summary>Makes room for a new pair. The old one stays beside it, in case that it is wanted after all.</summary>
    public static void SetAside() =>
        cSaveUtl.SetAside(cSaveUtl.SaveKind.ClientCredentialId, cSaveUtl.SaveKind.ClientCredentialPassword);

    public static bool Exists() => Load() != null;

    /// <summary>
    /// Whether there is a pair that can't be read, as after one start with another user's rights. It may be readable
    /// again in a moment, so nobody may take its place.
    /// </summary>
    public static bool IsLocked => !Exists()
        && cSaveUtl.IsLocked(cSaveUtl.SaveKind.ClientCredentialId, cSaveUtl.SaveKind.ClientCredentialPassword);
}
