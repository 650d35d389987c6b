namespace Vantor.Sdk;

/// <summary>The address of the platform's social API for this player.</summary>
public sealed record SocialApiInfo
{
    public bool restricted { get; init; }
    public string? scheme { get; init; }
    public string? host { get; init; }
    public string? endpoint { get; init; }
}

/// <summary>Whether the platform has a community for this game, and the community's title.</summary>
public sealed record CommunityInfo
{
    public bool available { get; init; }
    public string? title { get; init; }
}
