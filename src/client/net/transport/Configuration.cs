using kvo.api.protection;

namespace kvo.client.net;

/// <summary>What goes with every request of this session.</summary>
public static class Configuration
{
    /// <summary>The password that protects bodies. There is none before the login.</summary>
    public static ISecretString? Password { get; private set; }

    /// <summary>Further headers of each request, the player's access token among them.</summary>
    public static Dictionary<string, string> ApiKeyExtra { get; } = [];

    /// <summary>Takes over what a login brought. One without a password of its own keeps the one before.</summary>
    internal static void LogIn(string? accessToken, string? password)
    {
        if (accessToken == null) ApiKeyExtra.Remove(BodyProtection.TokenHeader);
        else ApiKeyExtra[BodyProtection.TokenHeader] = accessToken;
        if (!string.IsNullOrEmpty(password)) Password = new SecretString(password);
    }

    /// <summary>Forgets the login: the next game in this process logs in anew.</summary>
    internal static void Clear()
    {
        Password = null;
        ApiKeyExtra.Clear();
    }
}
