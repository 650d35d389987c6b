using System.Security.Cryptography;

namespace kvo.server.accounts;

/// <summary>Names and secrets that nobody can guess.</summary>
static class RandomText
{
    const string CodeLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    /// <summary>Makes a secret, in lower case because clients hand back refreshed tokens in lower case.</summary>
    public static string Secret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    public static string PlayerCode() => RandomNumberGenerator.GetString(CodeLetters, 8);
}
