using kvo.server;
using kvo.server.platform;
using Vantor.Sdk;

namespace kvo.app;

/// <summary>
/// The publisher's platform, for whoever asks for it: "platform" in "settings.json" is the path of a file that says
/// where it is and who plays, or "stand-in" for the one that the game's own server has. While it is empty, nothing of
/// the platform runs.
/// </summary>
static class PublisherPlatform
{
    public const string StandIn = "stand-in";

    /// <summary>What the game's own server brings along; null when another platform, or none, was asked for.</summary>
    public static Platform? Bring(string setting) =>
        setting == StandIn ? new Platform("kvo", TimeProvider.System) : null;

    /// <param name="ownServer">Gives the game's own server. It is asked only for the stand-in.</param>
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
