namespace Vantor.Sdk;

/// <summary>
/// Who plays, as the platform knows him. Records are replaced whole, never changed: other threads read them, too.
/// </summary>
public sealed record LoginInfo
{
    public string? userId { get; init; }

    /// <summary>The platform's second id of the player, by which its commands name him.</summary>
    public string? secondaryId { get; init; }

    public AccessToken accessToken { get; init; } = new();
    public SecurityToken securityToken { get; init; } = new();

    /// <summary>Tokens stay out of whatever this is written into.</summary>
    public override string ToString() => $"LoginInfo {userId}";
}

/// <summary>Lets the game sign in the player's name.</summary>
public sealed record AccessToken
{
    public string? token { get; init; }
    public string? tokenSecret { get; init; }

    public override string ToString() => nameof(AccessToken);
}

/// <summary>Lets the relay trust the game for a while.</summary>
public sealed record SecurityToken
{
    public const double ValidDurationMinutes = 30.0;

    public string? token { get; init; }

    /// <summary>When it was obtained.</summary>
    public DateTime dateTime { get; init; }

    public bool IsExpired(DateTime now) =>
        now.ToUniversalTime() - dateTime.ToUniversalTime() >= TimeSpan.FromMinutes(ValidDurationMinutes);

    public override string ToString() => $"SecurityToken of {dateTime:u}";
}
