namespace kvo.api;

/// <summary>Status codes of replies to which the client reacts.</summary>
public static class ApiCodes
{
    /// <summary>The code with which the server wants the same request once more.</summary>
    public const int AskAgain = 10000001;

    /// <summary>The server did something other than what was asked for, and the player has to know.</summary>
    public const int Notice = 10001;
    public const int Maintenance = 90000001;
    public const int ClientTooOld = 90000009;
    public const int AssetsChanged = 90000010;

    /// <summary>The player isn't logged in any more: the account was moved, deleted, or is played elsewhere.</summary>
    public const int LoggedOut = 90000011;
}
