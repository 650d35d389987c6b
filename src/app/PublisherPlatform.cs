using kvo.server;
using kvo.server.platform;
using Vantor.Sdk;

namespace kvo.app;

/// <summary>
/// The publisher's platform. "platform" in "settings.json" is the path of a file with its address and the player's
/// account there, or "stand-in" for the one that the game's own server simulates. If it is empty, nothing of the
/// platform runs.
/// </summary>
static class PublisherPlatform
{
    public const string StandIn = "stand-in";

    /// <summary>Creates the simulated platform; null when the settings name another one or none.</summary>
    public static Platform? CreateStandIn(string setting) =>
        setting == StandIn ? new Platform("kvo", TimeProvider.System) : null;

    /// <param name="ownServer">Returns the game's own server. Called only for the simulated platform.</param>
    public static void Start(string setting, Func<LocalServer> ownServer)
    {
        if (setting != "") DesktopPlatform.Start(setting == StandIn
            ? SettingsOf(ownServer()) : File.ReadAllText(Path.Combine(AppContext.BaseDirectory, setting)));
    }

    static string SettingsOf(LocalServer server)
    {
        var platform = server.Options.Platform!;
        return platform.SettingsFor(platform.Members[0], server.Address);
    }
}
