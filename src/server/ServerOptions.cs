using kvo.api.protection;
using kvo.server.data;
using kvo.server.hosting;
using kvo.server.platform;

namespace kvo.server;

public sealed record ServerOptions
{
    /// <summary>The folder with the players. Without one they are forgotten at the end.</summary>
    public string? DataFolder { get; init; }

    /// <summary>
    /// The folder with the built content: bundles, their lists, and the news. Its files are served unchanged.
    /// </summary>
    public string? ContentFolder { get; init; }

    public required IMasterData MasterData { get; init; }

    /// <summary>The server's clock. Tests set their own; the game uses the machine's.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The random numbers for draws and for what enemies leave behind. Tests set a seed.</summary>
    public Random Random { get; init; } = new();

    public ProtectionSettings Protection { get; init; } = new();

    /// <summary>
    /// Whether replies to logged-in players are encrypted like their requests. On a single machine that protects
    /// nothing, and costs both sides some milliseconds each time.
    /// </summary>
    public bool EncipherReplies { get; init; }

    /// <summary>
    /// Whether new players begin with the tutorial. Otherwise they begin after it, with everything that it would have
    /// brought.
    /// </summary>
    public bool HasTutorial { get; init; }

    /// <summary>
    /// Whether the game can be downloaded but not played yet. <see cref="World.IsBeforeDownload"/> opens it.
    /// </summary>
    public bool IsBeforeDownload { get; init; }

    /// <summary>Simulates the publisher's platform; null for none.</summary>
    public Platform? Platform { get; init; }

    public FaultSwitches Faults { get; init; } = new();
}
