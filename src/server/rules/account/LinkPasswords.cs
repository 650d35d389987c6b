using kvo.server.players;

namespace kvo.server.rules.account;

static class LinkPasswords
{
    public static bool IsWellFormed(string? password) =>
        password is { Length: >= 8 and <= 12 } && password.All(char.IsAsciiLetterOrDigit);

    /// <summary>Finds the account for a code and a password, or the word that says why there is none.</summary>
    public static (PlayerState? Player, string? Reason) FindLinked(this Call call, string? code, string? password)
    {
        if (string.IsNullOrEmpty(code) || !IsWellFormed(password)) return (null, "INVALID_INPUT_PARAMS");
        if (code == call.Player.Code) return (null, "TARGET_OWN");

        long? player = call.World.Accounts.PlayerOf(code);
        return call.World.Links.Fits(player, password!, call.Now)
            ? (call.World.Load(player!.Value), null) : (null, "PASSWORD_EXPIRED");
    }
}
