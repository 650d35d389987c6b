namespace Vantor.Sdk;

/// <summary>The platform's settings for this game. None of them are built into the program.</summary>
public sealed class SdkSettings
{
    public string? appId { get; private set; }
    public string? gameName { get; private set; }

    /// <summary>One of "sandbox", "release", "guest_sandbox" and "guest_release".</summary>
    public string? developmentMode { get; private set; }

    public string? consumerKey { get; private set; }
    public string? consumerSecret { get; private set; }

    /// <summary>One of "prod", "stg" and "dev".</summary>
    public string? environment { get; private set; }

    /// <summary>The public key of the platform's signatures; it may be missing.</summary>
    public string? oauthSignaturePublicKey { get; private set; }

    SdkSettings() { }

    public SdkSettings(string? appId, string? gameName, string? developmentMode, string? consumerKey,
        string? consumerSecret, string? environment, string? makeRequestOauthSignaturePublicKey = null)
    {
        this.appId = appId;
        this.gameName = gameName;
        this.developmentMode = developmentMode;
        this.consumerKey = consumerKey;
        this.consumerSecret = consumerSecret;
        this.environment = environment;
        oauthSignaturePublicKey = makeRequestOauthSignaturePublicKey;
    }

    public bool IsSandbox() => developmentMode?.Contains("sandbox", StringComparison.OrdinalIgnoreCase) ?? false;
    public bool IsProduct() => IsEnvironment("prod");
    public bool IsStaging() => IsEnvironment("stg");
    public bool IsDevelop() => IsEnvironment("dev");

    bool IsEnvironment(string name) => name.Equals(environment, StringComparison.OrdinalIgnoreCase);
}
