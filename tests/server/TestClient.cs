/*
 * Sends typed requests to the server over HTTP and turns the replies back into objects. LogIn
 * fills Token, Password and the credentials, which later requests use, so it has to come before
 * requests that need a session. Ask goes through Send, which protects the body, transmits it,
 * decrypts the reply and takes over a refreshed token.
 */
using System.Net.Http.Headers;
using System.Text;
using kvo.api;
using kvo.api.protection;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.tests;

/// <summary>Speaks to a running server like the game, with all protection.</summary>
sealed class TestClient(Uri address) : IDisposable
{
    static readonly ProtectionSettings Settings = new();

    readonly HttpClient m_http = new();

    public string? Token { get; set; }
    public string Password { get; set; } = "";
    public string CredentialId { get; private set; } = "";
    public string CredentialPassword { get; private set; } = "";

    /// <summary>Everything that the game does before it loads the player.</summary>
    public async Task LogIn()
    {
        string token = (await Ask<HandshakeResponse200>(new KvoHandshakeRequest(1_700_000_000))).data!.token!;
        // The credentials outlive a login, so a second call logs in to the same account instead of
        // making a new one.
        if (CredentialId == "")
        {
            var issued =
                (await Ask<IssueClientCredentialResponse200>(
                    new KvoIssueClientCredentialRequest("play_store", token))).data!;
            (CredentialId, CredentialPassword) = (issued.id!, issued.psw!);
        }
        var login = (await Ask<LoginByClientCredentialResponse200>(
            new KvoLoginByClientCredentialRequest("play_store", CredentialId, CredentialPassword, "cl.play_store.app.n",
                "1.0.0", "1", token))).data!;
        (Token, Password) = (login.access_token, login.kdfp!);
        // Token and Password have to be set by now, because sending this request may need both.
        await Ask<InitPlayerResponse200>(new KvoInitPlayerRequest(0));
    }

    public async Task<TReply> Ask<TReply>(RequestBasic request, string? requestId = null) where TReply : class
    {
        var reply = await Send(request, requestId);
        // The expected status is chosen by TReply: a reply of another type, or none at all for a
        // status that the request does not list, ends in an exception.
        return reply as TReply
            ?? throw new InvalidOperationException(
                $"{request.API}: status {request.HttpStatusCode}, {(reply?.ApiStatus as ApiStatus)?.message}");
    }

    public async Task<IResponseOkv?> Send(RequestBasic request, string? requestId = null)
    {
        // One RsaCrypt serves both ways, because a protected reply to an RSA request is decrypted
        // with the object that protected the request.
        using var rsa = request.CryptoProtocol == BodyProtection.Rsa ? new RsaCrypt(Settings) : null;
        using var response = await Send(request, Protect(request, rsa), requestId);
        byte[] reply = await response.Content.ReadAsByteArrayAsync();
        if (BodyProtection.IsProtected(
            response.Headers.ToDictionary(header => header.Key.ToLowerInvariant(), header => header.Value.First())))
            reply = rsa is null ? Cipher.Decrypt(reply) : Decrypt(rsa, reply);
        if (response.Headers.TryGetValues(BodyProtection.RefreshTokenHeader, out var tokens)) Token = tokens.First();

        // The status is left in the request, where Ask and the tests can read it even when no
        // reply object comes back.
        request.HttpStatusCode = (int)response.StatusCode;
        return request.ResponseTypes.TryGetValue((int)response.StatusCode, out var type)
            ? KvoDeserializer.Deserialize(type, reply) : null;
    }

    /// <summary>The body in the form in which it is sent.</summary>
    public byte[] Protect(RequestBasic request, RsaCrypt? rsa = null)
    {
        // With dynamic, the call is bound by the request's runtime type and not by RequestBasic.
        byte[] json = KvoSerializer.Serialize((dynamic)request);
        return request.CryptoProtocol switch
        {
            BodyProtection.Rsa => SignedBody.EncodeForm(SignedBody.Create(rsa!, Encoding.UTF8.GetString(json))),
            BodyProtection.Aes => Cipher.Encrypt(json),
            _ => json,
        };
    }

    /// <summary>
    /// Taking finished bytes lets a test send one body twice. The caller disposes the response.
    /// </summary>
    public async Task<HttpResponseMessage> Send(RequestBasic request, byte[] body, string? requestId = null)
    {
        using var message = new HttpRequestMessage(new HttpMethod(request.Method.ToUpperInvariant()),
            new Uri(address, $"api/{request.API}"))
        {
            Content = new ByteArrayContent(body),
        };
        message.Content.Headers.ContentType = new MediaTypeHeaderValue("application/octet-stream");
        if (Token is not null) message.Headers.Add(BodyProtection.TokenHeader, Token);
        if (requestId is not null) message.Headers.Add(BodyProtection.RequestHeader, requestId);
        return await m_http.SendAsync(message);
    }

    public Task<HttpResponseMessage> Get(string path) => m_http.GetAsync(new Uri(address, path));

    public void Dispose() => m_http.Dispose();

    /// <summary>
    /// Built anew on each use, so that it follows a Password changed by LogIn.
    /// </summary>
    AesCrypt Cipher => new(new SecretString(Password), Settings);

    static byte[] Decrypt(RsaCrypt rsa, byte[] reply)
    {
        using var plain = new MemoryStream();
        RsaCryptUtil.DecodeByChunkedCrypto(rsa, new MemoryStream(reply), plain);
        return plain.ToArray();
    }
}
