using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Parameters;

namespace kvo.engine.formats;

/// <summary>
/// Rijndael with blocks of 256 bits, which the platform's AES lacks: chained blocks, filled up with zero bytes.
/// Key and start vector have 32 bytes each.
/// </summary>
public sealed class Rijndael256(byte[] key, byte[] startVector)
{
    const int BlockSize = 32;

    /// <summary>
    /// Encrypts. The result is as long as the input, rounded up to whole blocks. An empty input stays empty.
    /// </summary>
    public byte[] Encrypt(ReadOnlySpan<byte> plain)
    {
        byte[] bytes = new byte[(plain.Length + BlockSize - 1) / BlockSize * BlockSize];
        plain.CopyTo(bytes);
        return Run(bytes, encrypt: true);
    }

    /// <summary>Decrypts. The result is as long as the input: the zero bytes of the fill stay at the end.</summary>
    /// <exception cref="InvalidDataException">The input isn't made of whole blocks.</exception>
    public byte[] Decrypt(ReadOnlySpan<byte> cipher)
    {
        if (cipher.Length % BlockSize != 0)
            throw new InvalidDataException(
                $"The cipher text has {cipher.Length} bytes; expected a multiple of {BlockSize}.");
        return Run(cipher.ToArray(), encrypt: false);
    }

    byte[] Run(byte[] bytes, bool encrypt)
    {
        var blocks = new CbcBlockCipher(new RijndaelEngine(BlockSize * 8));
        blocks.Init(encrypt, new ParametersWithIV(new KeyParameter(key), startVector));
        for (int i = 0; i < bytes.Length; i += BlockSize) blocks.ProcessBlock(bytes, i, bytes, i);
        return bytes;
    }
}
