namespace Vantor.Sdk;

public enum OAuthKind
{
    None = 0,

    /// <summary>Signed by the game alone.</summary>
    TwoLegged = 1,

    /// <summary>Signed by the game in the player's name.</summary>
    ThreeLegged = 2,
}

/// <summary>The keys and tokens with which a request is signed.</summary>
public sealed record OAuthParams(string? consumerKey, string? consumerSecret, AccessToken accessToken)
{
    public override string ToString() => nameof(OAuthParams);
}
