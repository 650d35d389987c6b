using System.Security.Cryptography;
using System.Text;

namespace kvo.api.protection;

/// <summary>
/// A request that is signed with its own pair of keys: the escaped JSON, the nonce with the signature, and the public
/// key, in one line each. The sender calls <see cref="Create"/>, the receiver <see cref="Open"/>.
/// </summary>
public sealed class SignedBody
{
    const int NonceBytes = 16;

    public required string Json { get; init; }
    public required string Nonce { get; init; }

    /// <summary>The sender's key, with which the reply can be encrypted.</summary>
    public required RsaCrypt Sender { get; init; }

    public static string Create(RsaCrypt rsa, string json)
    {
        using var signature = new MemoryStream();
        RsaCryptUtil.SignAndPackNonce(rsa, json, GenerateNonce(), signature);
        using var publicKey = new MemoryStream(256);
        rsa.ExportPublicKeyComponents(publicKey);
        return $"{UrlEscape.Escape(json, blank: "+")}\n{ToBase64(signature)}\n{ToBase64(publicKey)}";
    }

    public static string GenerateNonce() => Convert.ToBase64String(RandomNumberGenerator.GetBytes(NonceBytes));

    /// <summary>Encodes a posted body. The body of a put request is sent unchanged.</summary>
    public static byte[] EncodeForm(string body) => Encoding.UTF8.GetBytes(UrlEscape.Escape(body, blank: "%20"));

    /// <summary>
    /// Reads a received body. Fails if the signature doesn't fit the pass phrase and the enclosed key.
    /// </summary>
    public static SignedBody Open(byte[] wire, bool isForm, ProtectionSettings settings)
    {
        string body = Encoding.UTF8.GetString(wire);
        string[] lines = (isForm ? UrlEscape.Unescape(body) : body).Split('\n');
        if (lines.Length != 3) throw new FormatException($"a signed body has 3 lines, this one {lines.Length}");

        string json = UrlEscape.Unescape(lines[0]);
        var (nonceBytes, signature) = LengthPrefixed.Read(Convert.FromBase64String(lines[1]));
        string nonce = Encoding.UTF8.GetString(nonceBytes);
        var sender = RsaCrypt.OfPublicKey(Convert.FromBase64String(lines[2]), settings);
        if (!sender.Verify(json, nonce, signature))
            throw new CryptographicException("the signature doesn't fit the body");

        return new SignedBody { Json = json, Nonce = nonce, Sender = sender };
    }

    static string ToBase64(MemoryStream block) => Convert.ToBase64String(block.GetBuffer(), 0, (int)block.Length);
}
