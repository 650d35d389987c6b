using System.Security.Cryptography;
using System.Text;

namespace kvo.api.protection;

/// <summary>
/// Encrypts bodies with a password: a random salt, an IV, then AES in CBC mode with a key derived from password and
/// salt.
/// </summary>
public sealed class AesCrypt(ISecretString password, int keySize, int saltLen, int stretchingNum)
{
    /// <param name="Source">A text that says from what the key was derived.</param>
    sealed record DerivedKey(string Source, byte[] Bytes);

    /// <summary>
    /// The latest key. Deriving one takes milliseconds, and the game's own server needs the one that the client has
    /// just used.
    /// </summary>
    static DerivedKey? s_latest;

    readonly int ivLen = 16;

    public AesCrypt(ISecretString password, ProtectionSettings settings)
        : this(password, settings.AesKeyBits, settings.AesSaltBytes, settings.AesKeyRounds)
    {
    }

    public void Encrypt(string text, Stream output) => Encrypt(Encoding.UTF8.GetBytes(text), output);

    public void Encrypt(byte[] plain, Stream output)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(saltLen);
        byte[] iv = RandomNumberGenerator.GetBytes(ivLen);
        using var aes = InstantAes(salt);

        output.Write(salt);
        output.Write(iv);
        output.Write(aes.EncryptCbc(plain, iv, PaddingMode.PKCS7));
    }

    /// <summary>
    /// Passes the decrypted bytes to the handler as a stream. Fails if the body is incomplete or was encrypted with
    /// another password.
    /// </summary>
    public void Decrypt(Stream source, Action<Stream> handler)
    {
        byte[] salt = new byte[saltLen];
        byte[] iv = new byte[ivLen];
        source.ReadExactly(salt);
        source.ReadExactly(iv);

        using var aes = InstantAes(salt);
        aes.IV = iv;
        using var transform = aes.CreateDecryptor();
        using var plain = new CryptoStream(source, transform, CryptoStreamMode.Read, leaveOpen: true);
        handler(plain);
    }

    public byte[] Encrypt(byte[] plain)
    {
        using var body = new MemoryStream(saltLen + ivLen + plain.Length + ivLen);
        Encrypt(plain, body);
        return body.ToArray();
    }

    public byte[] Decrypt(byte[] body)
    {
        using var plain = new MemoryStream(body.Length);
        Decrypt(new MemoryStream(body), stream => stream.CopyTo(plain));
        return plain.ToArray();
    }

    Aes InstantAes(byte[] salt)
    {
        var aes = Aes.Create();
        aes.KeySize = keySize;
        aes.Mode = CipherMode.CBC;
        aes.Padding = PaddingMode.PKCS7;
        aes.Key = Key(salt);
        return aes;
    }

    byte[] Key(byte[] salt)
    {
        byte[] secret = Encoding.UTF8.GetBytes(password.Restore());
        string source = $"{keySize} {stretchingNum} {Convert.ToHexString(HMACSHA256.HashData(secret, salt))}";
        var key = s_latest;
        if (key?.Source != source)
            s_latest = key = new(source,
                Rfc2898DeriveBytes.Pbkdf2(secret, salt, stretchingNum, HashAlgorithmName.SHA1, keySize / 8));
        return key.Bytes;
    }
}
