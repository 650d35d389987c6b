using kvo.client;
using kvo.engine.formats;

namespace kvo.app;

/// <summary>
/// The file "settings.json" beside the program. Publishers should set their own keys there. Players' files and bundles
/// can only be read with the keys with which they were written.
/// </summary>
sealed class Settings
{
    string bundleKey = "";
    string saveKey = "";
    string saveVector = "";
    string socialPage = "";
    string storePage = "";
    string platform = "";

    /// <summary>Where the publisher's platform is (see <see cref="PublisherPlatform"/>).</summary>
    public static string Platform { get; private set; } = "";

    public static void Apply()
    {
        var values =
            JsonMapper.Read<Settings>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "settings.json")));
        ClientSettings.BundleKey = values.bundleKey;
        ClientSettings.SaveKey = values.saveKey;
        ClientSettings.SaveVector = values.saveVector;
        ClientSettings.SocialPageUrl = values.socialPage;
        ClientSettings.StorePage = values.storePage;
        Platform = values.platform;
    }
}
