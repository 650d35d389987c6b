/*
 * Wraps an RSA key together with the pass phrase that goes into every signature. The sender
 * creates a full pair, signs with it and exports the public half; the receiver rebuilds that half
 * with OfPublicKey, verifies, and encrypts the reply for the sender to decrypt. Both sides need
 * the same settings, or the signed bytes and the key length differ.
 */
using System.Security.Cryptography;

namespace kvo.api.protection;

/// <summary>The pair of keys for one call. It signs the request and decrypts the reply.</summary>
public sealed class RsaCrypt : IDisposable
{
    readonly RSA algorithm;
    readonly ISecretString secret;
    readonly HashAlgorithmName hashAlgoName;
    readonly SignatureSourceBuilder signatureSourceBuilder;

    public RsaCrypt(int keySize, ISecretString secret, HashAlgorithmName hashAlgoName,
        SignatureSourceBuilder signatureSourceBuilder)
        : this(RSA.Create(keySize), secret, hashAlgoName, signatureSourceBuilder)
    {
    }

    public RsaCrypt(ProtectionSettings settings)
        : this(settings.RsaKeyBits, new SecretString(settings.PassPhrase), HashAlgorithmName.SHA256,
            new SignatureSourceBuilder(settings.MaxSignedBytes))
    {
    }

    /// <summary>
    /// All ways of creating an instance end here. It takes over the algorithm, which Dispose
    /// releases.
    /// </summary>
    RsaCrypt(RSA algorithm, ISecretString secret, HashAlgorithmName hashAlgoName,
        SignatureSourceBuilder signatureSourceBuilder)
    {
        this.algorithm = algorithm;
        this.secret = secret;
        this.hashAlgoName = hashAlgoName;
        this.signatureSourceBuilder = signatureSourceBuilder;
    }

    /// <summary>The other side's view of a call: it can check signatures and encrypt replies.</summary>
    public static RsaCrypt OfPublicKey(ReadOnlySpan<byte> block, ProtectionSettings settings)
    {
        var (modulus, exponent) = LengthPrefixed.Read(block);
        // The size is judged by the modulus alone: 128 bytes are 1024 bits. A key of another
        // length is refused before it is imported.
        if (modulus.Length * 8 != settings.RsaKeyBits)
            throw new CryptographicException($"the key has {modulus.Length * 8} bits; expected {settings.RsaKeyBits}");

        var rsa = RSA.Create(new RSAParameters { Modulus = modulus, Exponent = exponent });
        return new RsaCrypt(rsa, new SecretString(settings.PassPhrase), HashAlgorithmName.SHA256,
            new SignatureSourceBuilder(settings.MaxSignedBytes));
    }

    /// <summary>How many bytes one encrypted block can hold.</summary>
    public int BlockBytes => algorithm.KeySize / 8 - 2 * SHA1.HashSizeInBytes - 2;

    public byte[] Sign(string plainText, string nonce)
    {
        // The builder returns its shared buffer, not a copy, so the lock has to last until the
        // signature is computed.
        lock (signatureSourceBuilder)
        {
            var (buffer, length) = signatureSourceBuilder.Build(secret, nonce, plainText);
            return algorithm.SignData(buffer, 0, length, hashAlgoName, RSASignaturePadding.Pkcs1);
        }
    }

    public bool Verify(string plainText, string nonce, byte[] signature)
    {
        lock (signatureSourceBuilder)
        {
            // Builds the same bytes as Sign; a different pass phrase, nonce or text makes this
            // return false.
            var (buffer, length) = signatureSourceBuilder.Build(secret, nonce, plainText);
            return algorithm.VerifyData(buffer, 0, length, signature, hashAlgoName, RSASignaturePadding.Pkcs1);
        }
    }

    public void ExportPublicKeyComponents(Stream output)
    {
        var key = algorithm.ExportParameters(includePrivateParameters: false);
        LengthPrefixed.Write(output, key.Modulus!, key.Exponent!);
    }

    /// <summary>
    /// Takes at most BlockBytes, which is 128 - 2 * 20 - 2 = 86 for a 1024-bit key; longer data has
    /// to be split first, as RsaCryptUtil does.
    /// </summary>
    public byte[] Encrypt(byte[] plain) => algorithm.Encrypt(plain, RSAEncryptionPadding.OaepSHA1);

    /// <summary>
    /// Needs the private key, as Sign does, so an instance from OfPublicKey throws here.
    /// </summary>
    public byte[] Decrypt(byte[] cipher) => algorithm.Decrypt(cipher, RSAEncryptionPadding.OaepSHA1);

    public void Dispose() => algorithm.Dispose();
}
