using kvo.api.protection;

namespace kvo.client.net;

/// <summary>Encrypts bodies with the password from the login.</summary>
public sealed class AesHttpClient(HttpExchange exchange, ISecretString password) : HttpClientBase(exchange,
    BodyProtection.Aes)
{
    readonly AesCrypt m_cipher = new(password, ClientSettings.Protection);

    protected override byte[] CreateRequestBody() => m_cipher.Encrypt(Exchange.Payload);
    protected override byte[] Decipher(byte[] body) => m_cipher.Decrypt(body);
}
