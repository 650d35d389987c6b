using kvo.api.protection;

namespace kvo.client.net;

/// <summary>What goes with every request of this session.</summary>
public static class Configuration
{
    static readonly Dictionary<string, string> apiKeyExtra = [];

    /// <summary>Protects bodies; there is none before the login.</summary>
    public static ISecretString? Password { get; set; }

    /// <summary>Further headers, the player's access token among them.</summary>
    public static IDictionary<string, string> ApiKeyExtra => apiKeyExtra;

    /// <summary>The next game in this process logs in anew.</summary>
    internal static void Clear()
    {
        Password = null;
        apiKeyExtra.Clear();
    }
}
