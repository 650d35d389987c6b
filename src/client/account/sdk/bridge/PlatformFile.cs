using kvo.engine.system;

namespace Vantor.Sdk;

/// <summary>
/// The platform's settings for a game on a desktop. On other devices the platform's own library has them.
/// </summary>
sealed class PlatformFile
{
    public string endpoint = "", endpointSandbox = "", relay = "", relaySandbox = "";
    public object? settings, loginInfo, socialApiInfo, communityInfo;

    /// <summary>The address of each page by its name: "Profile", "GameStore" and so on.</summary>
    public Dictionary<string, string> pages = [];
    public List<object?> games = [];

    /// <summary>Opens a page in the browser. If there is no such page, the player is told.</summary>
    public bool Open(string name) => OpenAddress(pages.GetValueOrDefault(name));

    public static bool OpenAddress(string? address)
    {
        if (!string.IsNullOrEmpty(address)) return AddressOpener.Open(address);

        cToastTypeExpand.SayNotReady();
        return false;
    }
}
