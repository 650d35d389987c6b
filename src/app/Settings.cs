using System.Text.Json;
using kvo.client.resources;

namespace kvo.app;

/// <summary>
/// The file "settings.json" beside the program. Whoever publishes the game gives it keys of his own there; players' files and
/// bundles can be read only with the keys that they were written with.
/// </summary>
static class Settings
{
    sealed record Values(string BundleKey, string SaveKey, string SaveVector, string SocialPage, string StorePage);

    public static void Apply()
    {
        string file = Path.Combine(AppContext.BaseDirectory, "settings.json");
        var values = JsonSerializer.Deserialize<Values>(File.ReadAllText(file), JsonSerializerOptions.Web) ?? throw new InvalidDataException($"{file} is empty.");
        ClientSettings.BundleKey = values.BundleKey;
        ClientSettings.SaveKey = values.SaveKey;
        ClientSettings.SaveVector = values.SaveVector;
        ClientSettings.SocialPageUrl = values.SocialPage;
        ClientSettings.StorePage = values.StorePage;
    }
}
