using kvo.api.protection;

namespace kvo.server.accounts;

/// <summary>A player who is logged in.</summary>
/// <param name="Player">The player's number in the store.</param>
/// <param name="Password">The password that enciphers the bodies of this session.</param>
/// <param name="AssetVersion">The content that was in force at the login.</param>
public sealed record Session(long Player, string Credential, string Number, string Password, string AssetVersion)
{
    public AesCrypt Cipher(ProtectionSettings settings) => new(new SecretString(Password), settings);
}
