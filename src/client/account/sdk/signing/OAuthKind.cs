namespace Vantor.Sdk;

public enum OAuthKind
{
    None = 0,

    /// <summary>Signed by the game alone.</summary>
    TwoLegged = 1,

    /// <summary>Signed by the game in the player's name.</summary>
    ThreeLegged = 2,
}

/// <summary>What a request is signed with.</summary>
public sealed record OAuthParams(string? consumerKey, string? consumerSecret, AccessToken accessToken)
{
    public override string ToString() => nameof(OAuthParams);
}
