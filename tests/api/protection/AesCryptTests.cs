/*
 * Pins the layout of an encrypted body, 32 bytes of salt, 16 of vector, then the cipher blocks,
 * and the way its key is derived. Changing either breaks these tests, even if Encrypt and Decrypt
 * still agree with each other.
 */
using System.Security.Cryptography;
using System.Text;
using kvo.api.protection;

namespace kvo.api.tests.protection;

public sealed class AesCryptTests
{
    static readonly ProtectionSettings Settings = new();
    readonly AesCrypt m_crypt = new(new SecretString("kdfp of the login"), Settings);

    /// <summary>
    /// Padding adds 1 to 16 bytes, so 15 bytes fill one block (48 + 16 = 64) but 16 need two (48 +
    /// 32 = 80).
    /// </summary>
    [Theory, InlineData(0, 64), InlineData(15, 64), InlineData(16, 80), InlineData(33, 96)]
    public void An_encrypted_body_consists_of_salt_vector_and_whole_blocks(int plainBytes, int bodyBytes)
    {
        byte[] plain = RandomNumberGenerator.GetBytes(plainBytes);
        byte[] body = m_crypt.Encrypt(plain);
        Assert.Equal(bodyBytes, body.Length);
        Assert.Equal(plain, m_crypt.Decrypt(body));
        // Equal plain texts must give different bodies.
        Assert.NotEqual(body, m_crypt.Encrypt(plain));
    }

    [Fact]
    public void The_key_is_derived_from_the_password_and_the_salt_in_the_body()
    {
        byte[] body = m_crypt.Encrypt("{\"_z0\":0}"u8.ToArray());

        using var aes = Aes.Create();
        aes.Key = Rfc2898DeriveBytes.Pbkdf2("kdfp of the login", body[..32], 10000, HashAlgorithmName.SHA1, 32);
        Assert.Equal("{\"_z0\":0}", Encoding.UTF8.GetString(aes.DecryptCbc(body[48..], body[32..48])));
    }

    /// <summary>
    /// The whole body has 96 bytes. The cuts leave nothing, end inside the vector, or leave 22
    /// cipher bytes, which is no whole number of blocks.
    /// </summary>
    [Theory, InlineData(0), InlineData(40), InlineData(70)]
    public void A_body_that_is_cut_short_can_not_be_decrypted(int bytes)
    {
        byte[] body = m_crypt.Encrypt(new byte[40]);
        Assert.ThrowsAny<Exception>(() => m_crypt.Decrypt(body[..bytes]));
    }

    [Fact]
    public void Another_password_does_not_decrypt_the_text()
    {
        byte[] body = m_crypt.Encrypt("the text"u8.ToArray());
        var other = new AesCrypt(new SecretString("another"), Settings);
        // A wrong key may by chance yield valid padding, so both an exception and a different text
        // pass.
        try
        {
            Assert.NotEqual("the text"u8.ToArray(), other.Decrypt(body));
        }
        catch (CryptographicException)
        {
            // The padding of a damaged body is wrong nearly always.
        }
    }
}
