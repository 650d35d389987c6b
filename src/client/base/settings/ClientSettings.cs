using kvo.api.protection;

namespace kvo.client;

/// <summary>
/// Settings from the start of the program: addresses, and keys that the client shares with content and server.
/// </summary>
public static class ClientSettings
{
    /// <summary>The address of the content, with "/" at its end.</summary>
    public static string AssetHost { get; set; } = "";

    /// <summary>
    /// Whether downloaded bundles are stored on the disk. That isn't necessary if their host runs on this machine.
    /// </summary>
    public static bool KeepsDownloads { get; set; } = true;

    /// <summary>Called when the host itself has damaged bundles, so that they can be built again.</summary>
    public static Action? HostIsDamaged { get; set; }

    /// <summary>
    /// Tells why the server doesn't answer, and what the player can do: its disk is full, or a guest doesn't reach the
    /// host's game. Null if the game knows no reason.
    /// </summary>
    public static Func<eMessage?>? HostTrouble { get; set; }

    public static string GameApi { get; set; } = "";
    public static string NewsAddress { get; set; } = "";

    /// <summary>The game's page in a social network.</summary>
    public static string SocialPageUrl { get; set; } = "";

    /// <summary>The page from which players get a newer version of the game.</summary>
    public static string StorePage { get; set; } = "";

    /// <summary>How the bodies of requests are protected. The server uses the same pass phrase.</summary>
    public static ProtectionSettings Protection { get; set; } = new();

    /// <summary>The key with which bundles of master data are encrypted.</summary>
    public static string BundleKey { get; set; } = "";

    /// <summary>The key with which the player's save files are encrypted, 32 bytes long.</summary>
    public static string SaveKey { get; set; } = "";
    public static string SaveVector { get; set; } = "";
}
