using kvo.api.protection;
using kvo.server.data;
using kvo.server.hosting;
using kvo.server.platform;

namespace kvo.server;

public sealed record ServerOptions
{
    /// <summary>The folder that holds the players. Without one they are forgotten at the end.</summary>
    public string? DataFolder { get; init; }

    /// <summary>
    /// The folder with what the content builder made: bundles, their lists, the news. It is served as it lies there.
    /// </summary>
    public string? ContentFolder { get; init; }

    public required IMasterData MasterData { get; init; }

    /// <summary>The server's clock. Tests bring their own; the game takes the machine's.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The port to listen on; 0 takes any free one.</summary>
    public int Port { get; init; }

    /// <summary>
    /// The chance that decides what the gacha gives and what enemies leave behind. Tests give it a seed.
    /// </summary>
    public Random Random { get; init; } = new();

    public ProtectionSettings Protection { get; init; } = new();

    /// <summary>
    /// Whether replies to logged-in players are enciphered like their requests. On one machine that
    /// guards nothing and costs both sides some milliseconds each time.
    /// </summary>
    public bool EncipherReplies { get; init; }

    /// <summary>
    /// Whether new players begin with the tutorial. Otherwise they begin behind it, with all that it would have
    /// brought.
    /// </summary>
    public bool HasTutorial { get; init; }

    /// <summary>
    /// Whether players may already get the game, but not play it yet. <see cref="World.IsBeforeDownload"/> opens it.
    /// </summary>
    public bool IsBeforeDownload { get; init; }

    /// <summary>The stand-in for the publisher's platform. Without one nobody answers for it.</summary>
    public Platform? Platform { get; init; }

    public FaultSwitches Faults { get; init; } = new();
}
