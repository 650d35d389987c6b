/*
 * Carries an API request from its HTTP body to the reply. Handle takes the simulated fault for the
 * path and reads the body, then Reply gets an answer from AnswerTo, which opens the request and
 * lets Ask consult the world. Send encodes the answer to match the protection of the request. The
 * fault travels along and acts at its own stage: before the body is read, before the request is
 * carried out, or only on the reply.
 */
using kvo.api;
using kvo.api.protection;
using kvo.engine.loop;
using kvo.server.rules;
using kvo.server.store;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;

namespace kvo.server.hosting;

/// <summary>
/// The network side of the operations: it reads requests, passes them to the world, and simulates faults.
/// </summary>
sealed class ApiHost(World world, ServerOptions options)
{
    const int MaxBodyBytes = 2_000_000;

    readonly RequestReader m_reader = new(world, options.Protection);
    readonly LoginReplies m_loginReplies = new();

    public async Task Handle(HttpContext http, string path)
    {
        // Take uses up one occurrence of the fault, so it is called once per request and the
        // result is handed on.
        var fault = options.Faults.Take(path);
        if (fault?.Kind == FaultKind.CutLine) http.Abort();
        else if (fault?.Kind == FaultKind.NoAnswer) await http.KeepSilent();
        else if (await ReadBody(http.Request) is { } body)
        {
            if (fault?.Kind == FaultKind.SlowAnswer) await Task.Delay(fault.Delay, http.RequestAborted);
            await Reply(http, path, body, fault);
        }
        else http.Response.StatusCode = StatusCodes.Status413PayloadTooLarge;
    }

    async Task Reply(HttpContext http, string path, byte[] body, Fault? fault)
    {
        // This returns before AnswerTo, so a refused request changes nothing in the world, and the
        // reply goes out as plain JSON.
        if (fault?.Kind == FaultKind.Refused)
        {
            await Send(http,
                fault.Status == 503 ? Answer.Maintenance("") with { Code = fault.Code }
                : Answer.Failure(fault.Status, "", "{\"errors\":[]}", fault.Code), null);
            return;
        }

        // The faults below come after this call on purpose: the request has been carried out, and
        // only its reply suffers.
        var answer = AnswerTo(http.Request, path, body, out var opened);
        // The opened request owns the sender's key, which Send still needs, so it is disposed only
        // when this method ends.
        using var _ = opened;
        if (answer is null || fault?.Kind == FaultKind.CutReply) http.Abort();
        else if (fault?.Kind == FaultKind.LostReply) await http.KeepSilent();
        else if (fault?.Kind == FaultKind.Nonsense) await http.Response.WriteAsync("<html>");
        else
        {
            if (fault?.Kind == FaultKind.Remark) answer = answer with { Code = fault.Code };
            // The header has to be set before Send starts the body. Without a session the fault is
            // used up without effect.
            if (fault?.Kind == FaultKind.NewToken && opened?.Session is { } session)
                http.Response.Headers[BodyProtection.RefreshTokenHeader] = world.RefreshToken(session);
            await Send(http, answer, opened, isCut: fault?.Kind == FaultKind.HalfReply);
        }
    }

    /// <summary>
    /// Reads a request and creates the reply. Errors also become replies, but there is none while nothing can be
    /// stored: after a missing reply the client can send the request again, so that a won battle isn't lost because
    /// the disk is full.
    /// </summary>
    /// <param name="opened">The request, as far as it could be read. It decides how the reply is protected.</param>
    Answer? AnswerTo(HttpRequest request, string path, byte[] body, out OpenedRequest? opened)
    {
        // If reading fails, this stays null, and Send then writes the refusal without encryption.
        opened = null;
        try
        {
            if (!Operations.Requests.TryGetValue(path, out var type))
                throw Refusal.Invalid($"there is no operation {path}");
            opened = m_reader.Read(type, request.Method, request.Headers[BodyProtection.TokenHeader], body);
            return Ask(opened, request.Headers[BodyProtection.RequestHeader]);
        }
        catch (Refusal refusal)
        {
            return Answer.Invalid(refusal.Message, refusal.Code);
        }
        catch (SqliteException failure) when (GameStore.IsTroubleOfTheMachine(failure))
        {
            Log.Error($"The server can't store {path}. {failure.Message}");
            // Null makes Reply cut the connection.
            return null;
        }
        catch (Exception failure)
        {
            Log.Error($"The server fails to answer {path}. {failure}");
            return Answer.Failure(500, "a fault of the server", "{}");
        }
    }

    Answer Ask(OpenedRequest opened, string? requestId)
    {
        if (RuleBook.Find(opened.Request.API) is null)
            return Answer.Maintenance($"{opened.Request.API} isn't open yet");
        // Checked before the world is asked, so no rule runs for a client with other content.
        // Requests without a session skip this check.
        if (opened.Session is { } session && session.AssetVersion != world.AssetVersion)
            return Answer.Invalid("there is new content", ApiCodes.AssetsChanged);

        // Signed requests have no session, so their replies are remembered here by request id,
        // path and text. For the others, the world gets the request id itself.
        return opened.Signed is { } signed
            ? m_loginReplies.GetOrAsk(requestId, opened.Request.API, signed.Json, () => world.Ask(opened.Request, null))
            : world.Ask(opened.Request, opened.Session, requestId);
    }

    async Task Send(HttpContext http, Answer answer, OpenedRequest? opened, bool isCut = false)
    {
        byte[] body = answer.Write(world.Now);
        var response = http.Response;
        response.StatusCode = answer.Status;
        response.ContentType = "application/json";
        // A signed request gets its reply encrypted for its sender. Otherwise the session's cipher
        // is used if the option is on, and without a session the reply stays plain.
        if (opened?.Signed?.Sender is { } sender)
        {
            // Replies to signed requests contain secrets.
            using var cipher = new MemoryStream();
            RsaCryptUtil.EncodeByChunkedCrypto(sender, body, cipher);
            (body, response.ContentType) = (cipher.ToArray(), "text/plain");
            response.Headers[BodyProtection.ProtocolHeader] = $"{BodyProtection.Rsa}";
        }
        else if (options.EncipherReplies && opened?.Session is { } session)
        {
            (body, response.ContentType) =
                (session.Cipher(options.Protection).Encrypt(body), "application/octet-stream");
            response.Headers[BodyProtection.ProtocolHeader] = $"{BodyProtection.Aes}";
        }

        // Set after encryption, which can change the length. A cut reply still announces the full
        // length, so for 1000 bytes the client gets 500 and can tell that the rest is missing.
        response.ContentLength = body.Length;
        if (!isCut) await response.Body.WriteAsync(body);
        else
        {
            await response.Body.WriteAsync(body.AsMemory(0, body.Length / 2));
            // Without the flush, the abort could discard the first half before it is sent.
            await response.Body.FlushAsync();
            http.Abort();
        }
    }

    static async Task<byte[]?> ReadBody(HttpRequest request)
    {
        // A missing length is null and passes this test, so the loop below counts the bytes too.
        // It stops at the first part beyond the limit, and exactly 2,000,000 bytes are still
        // accepted.
        if (request.ContentLength > MaxBodyBytes) return null;

        using var body = new MemoryStream();
        byte[] part = new byte[16 * 1024];
        for (int count; (count = await request.Body.ReadAsync(part)) > 0;)
        {
            body.Write(part, 0, count);
            if (body.Length > MaxBodyBytes) return null;
        }
        return body.ToArray();
    }
}
