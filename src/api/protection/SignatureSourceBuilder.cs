using System.Text;

namespace kvo.api.protection;

/// <summary>
/// Builds the signed text: pass phrase, "@", JSON, "@", nonce. The buffer is shared, so build and use it under a lock.
/// </summary>
public sealed class SignatureSourceBuilder
{
    static readonly UTF8Encoding utf8Spec = new(encoderShouldEmitUTF8Identifier: false);

    readonly byte[] buffer;
    readonly MemoryStream memory;

    public SignatureSourceBuilder(int size)
    {
        buffer = new byte[size];
        memory = new MemoryStream(buffer);
    }

    /// <summary>Returns the buffer and its used length. Fails if the text is longer than the buffer.</summary>
    public (byte[] Buffer, int Length) Build(ISecretString secret, string nonce, string plainText)
    {
        memory.Position = 0;
        using (var writer = new StreamWriter(memory, utf8Spec, bufferSize: 128, leaveOpen: true))
        {
            writer.Write(secret.Restore());
            writer.Write('@');
            writer.Write(plainText);
            writer.Write('@');
            writer.Write(nonce);
        }
        return (buffer, (int)memory.Position);
    }
}
