namespace kvo.api.protection;

/// <summary>
/// The settings that client and server have to share, because they couldn't read each other's bodies otherwise.
/// </summary>
public sealed record ProtectionSettings
{
    /// <summary>
    /// Part of every signature. It has to have 19 ASCII characters, because both sides reserve room for that many.
    /// </summary>
    public string PassPhrase { get; init; } = "kvo-on-this-machine";

    public int RsaKeyBits { get; init; } = 1024;
    public int MaxSignedBytes { get; init; } = 1024;

    public int AesKeyBits { get; init; } = 256;
    public int AesSaltBytes { get; init; } = 32;
    public int AesKeyRounds { get; init; } = 10000;
}
