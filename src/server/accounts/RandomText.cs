using System.Security.Cryptography;

namespace kvo.server.accounts;

/// <summary>Names and secrets that nobody can guess.</summary>
static class RandomText
{
    /// <summary>Players write their codes on paper, so letters that look like digits aren't used.</summary>
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>Creates a secret in lower case, because clients return refreshed tokens in lower case.</summary>
    public static string Secret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    public static string PlayerCode() => RandomNumberGenerator.GetString(CodeLetters, 8);
}
