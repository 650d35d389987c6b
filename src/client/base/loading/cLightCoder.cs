using System.Security.Cryptography;
using System.Text;

namespace kvo.client;

/// <summary>Master data isn't stored in plain bytes. The content builder uses the same key.</summary>
public sealed class cLightCoder(string keySource)
{
    readonly byte[] m_key = SHA256.HashData(Encoding.UTF8.GetBytes(keySource));

    /// <summary>Enciphers or deciphers the array itself; doing it twice gives the first content back.</summary>
    public byte[] DecryptEx(byte[] binData)
    {
        for (int i = 0; i < binData.Length; i++) binData[i] ^= m_key[i % m_key.Length];
        return binData;
    }
}
