using System.Text;

namespace kvo.api.protection;

/// <summary>The parts of a signed body, and replies that are encrypted with its key.</summary>
public static class RsaCryptUtil
{
    static readonly UTF8Encoding utf8Spec = new(encoderShouldEmitUTF8Identifier: false);

    public static void SignAndPackNonce(RsaCrypt rsa, string plainText, string nonce, Stream output) =>
        LengthPrefixed.Write(output, utf8Spec.GetBytes(nonce), rsa.Sign(plainText, nonce));

    /// <summary>One line of Base64 for each block that the key can hold.</summary>
    public static void EncodeByChunkedCrypto(RsaCrypt rsa, byte[] plain, Stream output)
    {
        foreach (byte[] block in plain.Chunk(rsa.BlockBytes))
        {
            output.Write(utf8Spec.GetBytes(Convert.ToBase64String(rsa.Encrypt(block))));
            output.WriteByte((byte)'\n');
        }
    }

    public static void DecodeByChunkedCrypto(RsaCrypt rsa, Stream source, Stream output)
    {
        using var lines = new StreamReader(source, utf8Spec, detectEncodingFromByteOrderMarks: true, leaveOpen: true);
        while (lines.ReadLine() is { } line)
        {
            if (line.Length > 0) output.Write(rsa.Decrypt(Convert.FromBase64String(line)));
        }
    }
}
