using kvo.api.protection;

namespace kvo.client;

/// <summary>What the program is told at its start: addresses, and the keys that client and content share.</summary>
public static class ClientSettings
{
    /// <summary>The address of the content, with "/" at its end.</summary>
    public static string AssetHost { get; set; } = "";

    /// <summary>
    /// Whether downloaded bundles are kept on the disk. For a host on this machine they lie there already.
    /// </summary>
    public static bool KeepsDownloads { get; set; } = true;

    /// <summary>Hears that the host itself has damaged bundles; whoever made them can make them anew.</summary>
    public static Action? HostIsDamaged { get; set; }

    public static string GameApi { get; set; } = "";
    public static string NewsAddress { get; set; } = "";

    /// <summary>The game's page in a social network.</summary>
    public static string SocialPageUrl { get; set; } = "";

    /// <summary>Where a newer client is to be had.</summary>
    public static string StorePage { get; set; } = "";

    /// <summary>How bodies are protected; the server knows the same pass phrase.</summary>
    public static ProtectionSettings Protection { get; set; } = new();

    /// <summary>Master-data bundles are stored under this key.</summary>
    public static string BundleKey { get; set; } = "";

    /// <summary>32 bytes each: what the player's save files are enciphered with.</summary>
    public static string SaveKey { get; set; } = "";
    public static string SaveVector { get; set; } = "";
}
