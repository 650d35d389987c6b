namespace Vantor.Sdk;

/// <summary>
/// What the platform knows about the player. Records are replaced as a whole and never changed, because other threads
/// read them too.
/// </summary>
public sealed record LoginInfo
{
    public string? userId { get; init; }

    /// <summary>The platform's second id of the player, which its commands use.</summary>
    public string? secondaryId { get; init; }

    public AccessToken accessToken { get; init; } = new();
    public SecurityToken securityToken { get; init; } = new();

    /// <summary>Leaves the tokens out, so that they don't get into logs.</summary>
    public override string ToString() => $"LoginInfo {userId}";
}

/// <summary>The token with which the game signs requests in the player's name.</summary>
public sealed record AccessToken
{
    public string? token { get; init; }
    public string? tokenSecret { get; init; }

    public override string ToString() => nameof(AccessToken);
}

/// <summary>The token with which the relay accepts requests of the game for some time.</summary>
public sealed record SecurityToken
{
    public const double ValidDurationMinutes = 30.0;

    public string? token { get; init; }

    /// <summary>When the token was received.</summary>
    public DateTime dateTime { get; init; }

    public bool IsExpired(DateTime now) =>
        now.ToUniversalTime() - dateTime.ToUniversalTime() >= TimeSpan.FromMinutes(ValidDurationMinutes);

    public override string ToString() => $"SecurityToken of {dateTime:u}";
}
