using System.Text;
using kvo.api.protection;

namespace kvo.client.net;

/// <summary>
/// Protects requests before the login. Each is signed with its own pair of keys, and the server encrypts the reply
/// with it.
/// </summary>
public sealed class RsaHttpClient(HttpExchange exchange) : HttpClientBase(exchange, BodyProtection.Rsa)
{
    readonly RsaCrypt rsa = new(ClientSettings.Protection);

    protected override byte[] CreateRequestBody()
    {
        string body = SignedBody.Create(rsa, Encoding.UTF8.GetString(Exchange.Payload));
        return Exchange.Method.ToLowerInvariant() switch
        {
            "post" => SignedBody.EncodeForm(body),
            "put" => Encoding.UTF8.GetBytes(body),
            _ => throw new NotSupportedException($"Http method {Exchange.Method} is not supported."),
        };
    }

    protected override byte[] Decipher(byte[] body)
    {
        using var plain = new MemoryStream();
        RsaCryptUtil.DecodeByChunkedCrypto(rsa, new MemoryStream(body), plain);
        return plain.ToArray();
    }
}
