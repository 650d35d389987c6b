using System.Text.RegularExpressions;

namespace kvo.client.flow;

/// <summary>The rules for the password of a data link, which both machines check.</summary>
static partial class DataLinkPassword
{
    const int MinLength = 8, MaxLength = 12;

    /// <summary>The message that tells what is wrong with a password; null if it is right.</summary>
    public static eMessage? Fault(string? password)
    {
        if (password is not { Length: >= MinLength }) return eMessage.DATA_COOPERATION_PASSWORD_TOO_SHORT;
        if (password.Length > MaxLength) return eMessage.DATA_COOPERATION_PASSWORD_TOO_LONG;
        return Letters().IsMatch(password) ? null : eMessage.DATA_COOPERATION_PASSWORD_INVALID_CHARACTER;
    }

    [GeneratedRegex(@"^[0-9a-zA-Z]+\z")]
    private static partial Regex Letters();
}
