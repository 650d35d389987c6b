using kvo.api.protection;

namespace kvo.server.accounts;

/// <summary>A player who is logged in.</summary>
/// <param name="Player">The player's number in the store.</param>
/// <param name="Number">A secret behind the version of the content at the login, so that the server still knows that
/// version after a restart.</param>
/// <param name="Password">The password that enciphers the bodies of this session.</param>
public sealed record Session(long Player, string Credential, string Number, string Password)
{
    /// <summary>The content that was in force at the login.</summary>
    public string AssetVersion => Number.Split('.')[0];

    public AesCrypt Cipher(ProtectionSettings settings) => new(new SecretString(Password), settings);
}
