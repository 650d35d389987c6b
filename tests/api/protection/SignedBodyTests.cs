/*
 * Pins the signed request format and its way back. SignedBody.Create joins three lines: the
 * escaped JSON, the nonce with its signature, and the public key. Open checks them and returns the
 * JSON with the sender, whose key then encrypts the reply that only the holder of the private key
 * can read.
 */
using System.Security.Cryptography;
using System.Text;
using kvo.api.protection;

namespace kvo.api.tests.protection;

public sealed class SignedBodyTests
{
    const string Json = "{\"tms\":1700000000}";
    static readonly ProtectionSettings Settings = new();

    [Fact]
    public void A_signed_body_contains_the_JSON_the_nonce_with_its_signature_and_the_key()
    {
        using var rsa = new RsaCrypt(Settings);
        string[] lines = SignedBody.Create(rsa, Json).Split('\n');

        Assert.Equal("%7b%22tms%22%3a1700000000%7d", lines[0]);
        // Base64 turns 3 bytes into 4 characters: 156 bytes give 208, and 135 give 180.
        Assert.Equal([208, 180], lines[1..].Select(line => line.Length));

        byte[] signed = Convert.FromBase64String(lines[1]);
        // Two big-endian 16-bit lengths come first: 24 bytes of nonce and 128 of signature, so 4 +
        // 24 + 128 = 156.
        Assert.Equal([0, 24, 0, 128], signed[..4]);
        Assert.Equal(156, signed.Length);

        byte[] key = Convert.FromBase64String(lines[2]);
        // The key has the same layout: 128 bytes of modulus and 3 of exponent, 135 with the
        // lengths.
        Assert.Equal([0, 128, 0, 3], key[..4]);
        Assert.Equal([1, 0, 1], key[^3..]);
        Assert.Equal(135, key.Length);

        using var peer = RSA.Create(new RSAParameters { Modulus = key[4..132], Exponent = key[132..] });
        string nonce = Encoding.UTF8.GetString(signed[4..28]);
        Assert.True(Fits($"{Settings.PassPhrase}@{Json}@{nonce}"));
        // The signature covers the plain JSON, so the escaped text of the first line must not
        // verify.
        Assert.False(Fits($"{Settings.PassPhrase}@{lines[0]}@{nonce}"));

        bool Fits(string text) =>
            peer.VerifyData(Encoding.UTF8.GetBytes(text), signed[28..], HashAlgorithmName.SHA256,
                RSASignaturePadding.Pkcs1);
    }

    [Fact]
    public void A_posted_body_is_escaped_once_more()
    {
        using var rsa = new RsaCrypt(Settings);
        string posted = Encoding.UTF8.GetString(SignedBody.EncodeForm(SignedBody.Create(rsa, "{\"tms\": 1}")));
        // The second pass escapes the results of the first: { became %7b and now %257b, the space
        // became + and now %2b. The line break is escaped only once.
        Assert.StartsWith("%257b%2522tms%2522%253a%2b1%257d%0a", posted);
        Assert.DoesNotContain('=', posted);
    }

    /// <summary>
    /// The second text holds +, % and &amp;, which one unescape too many or too few would change.
    /// </summary>
    [Theory]
    [InlineData(Json)]
    [InlineData("{\"a\":\"日本 + % & ~`'\\\\ \\n\"}")]
    [InlineData("")]
    public void A_signed_body_can_be_opened_with_and_without_the_escapes_of_a_form(string json)
    {
        using var rsa = new RsaCrypt(Settings);
        string body = SignedBody.Create(rsa, json);
        Assert.Equal(json, SignedBody.Open(SignedBody.EncodeForm(body), isForm: true, Settings).Json);
        Assert.Equal(json, SignedBody.Open(Encoding.UTF8.GetBytes(body), isForm: false, Settings).Json);
    }

    [Fact]
    public void A_changed_text_a_changed_nonce_and_another_password_are_refused()
    {
        using var rsa = new RsaCrypt(Settings);
        string body = SignedBody.Create(rsa, Json);
        string[] lines = body.Split('\n');
        string[] others = SignedBody.Create(rsa, Json).Split('\n');

        Refuse(body.Replace("1700000000", "1700000001"), Settings);
        // The first 20 characters are 15 bytes: the lengths and 11 bytes of nonce. The rest of the
        // nonce and the signature come from another body, so the Base64 and the lengths stay valid
        // and only the signature can fail.
        Refuse($"{lines[0]}\n{lines[1][..20]}{others[1][20..]}\n{lines[2]}", Settings);
        Refuse(body, Settings with { PassPhrase = "kvo-on-that-machine" });
        // Without the third line there is no key to verify with.
        Refuse($"{lines[0]}\n{lines[1]}", Settings);

        static void Refuse(string text, ProtectionSettings settings) =>
            Assert.ThrowsAny<Exception>(() => SignedBody.Open(Encoding.UTF8.GetBytes(text), isForm: false, settings));
    }

    /// <summary>
    /// The limit counts the whole signed text: 979 bytes of JSON, two @ and 24 of nonce make 1005,
    /// which leaves 19 for the pass phrase.
    /// </summary>
    [Theory, InlineData(979, true), InlineData(980, false)]
    public void A_signed_text_has_at_most_1024_bytes(int jsonBytes, bool fits)
    {
        using var rsa = new RsaCrypt(Settings);
        var failure = Record.Exception(() => SignedBody.Create(rsa, new string('a', jsonBytes)));
        Assert.Equal(fits, failure is null);
    }

    [Fact]
    public void The_sender_can_decrypt_a_reply_whatever_its_line_breaks()
    {
        using var rsa = new RsaCrypt(Settings);
        var sender =
            SignedBody.Open(Encoding.UTF8.GetBytes(SignedBody.Create(rsa, Json)), isForm: false, Settings).Sender;
        // Too long for one block of a 128-byte key, so the reply is split into chunks, one on each
        // line.
        byte[] reply = RandomNumberGenerator.GetBytes(200);

        using var wire = new MemoryStream();
        RsaCryptUtil.EncodeByChunkedCrypto(sender, reply, wire);
        string[] lines = Encoding.ASCII.GetString(wire.ToArray()).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(3, lines.Length);

        using var plain = new MemoryStream();
        // The decoder must skip a leading byte order mark and the empty lines between chunks.
        RsaCryptUtil.DecodeByChunkedCrypto(rsa,
            new MemoryStream(Encoding.UTF8.GetBytes($"\uFEFF{string.Join("\r\n\r\n", lines)}")), plain);
        Assert.Equal(reply, plain.ToArray());
    }
}
