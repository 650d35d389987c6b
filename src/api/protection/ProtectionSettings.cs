namespace kvo.api.protection;

/// <summary>What client and server must have in common before they can read each other's bodies.</summary>
public sealed record ProtectionSettings
{
    /// <summary>
    /// Goes into every signature. 19 ASCII characters, or the signed text has less room than both sides count on.
    /// </summary>
    public string PassPhrase { get; init; } = "kvo-on-this-machine";

    public int RsaKeyBits { get; init; } = 1024;
    public int MaxSignedBytes { get; init; } = 1024;

    public int AesKeyBits { get; init; } = 256;
    public int AesSaltBytes { get; init; } = 32;
    public int AesKeyRounds { get; init; } = 10000;
}
