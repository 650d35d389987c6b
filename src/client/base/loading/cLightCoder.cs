using System.Security.Cryptography;
using System.Text;

namespace kvo.client;

/// <summary>Encrypts master data, with the key that the content builder uses as well.</summary>
public sealed class cLightCoder(string keySource)
{
    readonly byte[] m_key = SHA256.HashData(Encoding.UTF8.GetBytes(keySource));

    /// <summary>Encrypts or decrypts the array in place: doing it twice restores the first content.</summary>
    public byte[] DecryptEx(byte[] binData)
    {
        for (int i = 0; i < binData.Length; i++) binData[i] ^= m_key[i % m_key.Length];
        return binData;
    }
}
