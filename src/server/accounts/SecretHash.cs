using System.Security.Cryptography;
using System.Text;

namespace kvo.server.accounts;

/// <summary>The hash of a password. It is enough to recognise the password, but not to find it out.</summary>
public sealed record SecretHash(byte[] Salt, byte[] Hash)
{
    const int Rounds = 20000;
    const int Bytes = 32;

    public static SecretHash Of(string secret)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return new SecretHash(salt, Derive(secret, salt));
    }

    public bool Fits(string secret) => CryptographicOperations.FixedTimeEquals(Hash, Derive(secret, Salt));

    static byte[] Derive(string secret, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(secret), salt, Rounds, HashAlgorithmName.SHA256, Bytes);
}
