using kvo.api.protection;

namespace kvo.client.net;

/// <summary>Values that are sent with every request of this session.</summary>
public static class Configuration
{
    /// <summary>The password that protects bodies; null before the login.</summary>
    public static ISecretString? Password { get; private set; }

    /// <summary>Further headers of each request, such as the player's access token.</summary>
    public static Dictionary<string, string> ApiKeyExtra { get; } = [];

    /// <summary>Applies the values of a login. If it has no password, the present one stays.</summary>
    internal static void LogIn(string? accessToken, string? password)
    {
        if (accessToken == null) ApiKeyExtra.Remove(BodyProtection.TokenHeader);
        else ApiKeyExtra[BodyProtection.TokenHeader] = accessToken;
        if (!string.IsNullOrEmpty(password)) Password = new SecretString(password);
    }

    /// <summary>Forgets the login, because another game in this process has to log in again.</summary>
    internal static void Clear()
    {
        Password = null;
        ApiKeyExtra.Clear();
    }
}
