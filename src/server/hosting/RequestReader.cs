/*
 * Turns raw bytes into a typed request. Read creates an empty request of the type to learn its
 * method and protocol, then takes the enciphered, signed or plain way, which all end in Parse.
 * Unreadable bodies become refusals.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using kvo.api;
using kvo.api.protection;
using kvo.server.rules;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.hosting;

/// <summary>
/// Removes the protection of a body and checks the sender. Anything invalid is refused before a rule gets it.
/// </summary>
sealed class RequestReader(World world, ProtectionSettings settings)
{
    /// <summary>
    /// Shared by all signed requests, so the reader has to live as long as the host.
    /// </summary>
    readonly SeenNonces m_nonces = new();

    public OpenedRequest Read(Type type, string method, string? token, byte[] body)
    {
        // An empty request says how the operation has to be protected.
        var wanted = (RequestBasic)KvoSerializer.Deserialize(type, "{}"u8)!;
        if (!string.Equals(wanted.Method, method, StringComparison.OrdinalIgnoreCase))
            throw Refusal.Invalid($"{wanted.API} wants {wanted.Method}");

        // Exceptions outside the list below pass through, and ApiHost answers them with status
        // 500.
        try
        {
            return wanted.CryptoProtocol switch
            {
                BodyProtection.Aes => ReadEnciphered(type, token, body),
                BodyProtection.Rsa => ReadSigned(type, isForm: method == "POST", body),
                _ => new OpenedRequest(Parse(type, body)),
            };
        }
        catch (Exception failure)
            when (failure is CryptographicException or FormatException or JsonException or IOException
                or NotSupportedException or ArgumentException)
        {
            throw Refusal.Invalid($"the body of {wanted.API} can't be read: {failure.Message}");
        }
    }

    OpenedRequest ReadEnciphered(Type type, string? token, byte[] body)
    {
        // The session comes first because its cipher is needed to decrypt the body.
        var session = (token is null ? null : world.FindSession(token))
            ?? throw Refusal.LoggedOut("the access token is unknown");
        return new OpenedRequest(Parse(type, session.Cipher(settings).Decrypt(body)), session);
    }

    OpenedRequest ReadSigned(Type type, bool isForm, byte[] body)
    {
        var signed = SignedBody.Open(body, isForm, settings);
        // The nonce is recorded once the body is opened, so it stays used even if parsing then
        // fails.
        if (!m_nonces.Add(signed.Nonce, world.Now)) throw Refusal.Invalid("this body was sent before");
        return new OpenedRequest(Parse(type, Encoding.UTF8.GetBytes(signed.Json)), Signed: signed);
    }

    /// <summary>
    /// A null result becomes a FormatException, which Read turns into a refusal.
    /// </summary>
    static RequestBasic Parse(Type type, byte[] json) =>
        KvoSerializer.Deserialize(type, json) as RequestBasic ?? throw new FormatException("it is empty");
}
