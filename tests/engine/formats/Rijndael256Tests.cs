/*
 * Checks a cipher with blocks of 32 bytes: its zero padding, its exact output and its refusal of
 * incomplete blocks.
 */
using System.Text;
using kvo.engine.formats;

namespace kvo.engine.tests.formats;

public class Rijndael256Tests
{
    readonly Rijndael256 m_cipher =
        new("0123456789abcdef0123456789abcdef"u8.ToArray(), "fedcba9876543210fedcba9876543210"u8.ToArray());

    /// <summary>
    /// A length of 33 needs a second block, while 0 and 32 get no extra one. Decrypt leaves the
    /// padding zeros in place, so the caller has to know the real length.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 32)]
    [InlineData(32, 32)]
    [InlineData(33, 64)]
    public void A_text_is_padded_with_zeros_to_whole_blocks(int length, int expected)
    {
        byte[] plain = Encoding.UTF8.GetBytes(new string('k', length));
        byte[] cipher = m_cipher.Encrypt(plain);
        Assert.Equal(expected, cipher.Length);
        Assert.Equal(plain.Concat(new byte[expected - length]), m_cipher.Decrypt(cipher));
    }

    /// <summary>
    /// A round trip alone would not notice a change that affects both directions equally.
    /// </summary>
    [Fact]
    public void The_cipher_still_gives_the_same_bytes() => Assert.Equal(
        "AFE573B69780AEC5D70E0B1752B97D73A06A994ADA42830BE383A43E968C1C72"
            + "991FCEEBC16509FD88225D554AFDAEB67479FF8366F3FCBE81AE60AE0AA0D172",
        Convert.ToHexString(m_cipher.Encrypt("A text that is longer than one block of 32 bytes."u8)));

    /// <summary>
    /// 40 bytes are one block and a quarter.
    /// </summary>
    [Fact]
    public void Incomplete_blocks_are_refused(
        ) => Assert.Throws<InvalidDataException>(() => m_cipher.Decrypt(new byte[40]));
}
