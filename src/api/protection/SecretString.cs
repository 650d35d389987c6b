using System.Text;

namespace kvo.api.protection;

/// <summary>A secret of ASCII characters. It is encrypted in memory if a pair of keys is given.</summary>
public sealed class SecretString : ISecretString
{
    readonly RsaCrypt? rsa;
    readonly byte[] data;

    public SecretString(string text, RsaCrypt? rsa = null)
    {
        this.rsa = rsa;
        byte[] bytes = Encoding.ASCII.GetBytes(text);
        data = rsa?.Encrypt(bytes) ?? bytes;
    }

    public string Restore() => Encoding.ASCII.GetString(rsa?.Decrypt(data) ?? data);
}
