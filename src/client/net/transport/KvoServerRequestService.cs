using System.Diagnostics;
using System.Text;
using kvo.api;
using kvo.api.protection;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.client.net;

/// <summary>
/// Handles addresses, the protection of bodies, and status codes. It knows nothing of operations, queues or the
/// player. <see cref="ServerAccessManager"/> decides what a failure means, from the record's status and reply.
/// </summary>
public sealed class KvoServerRequestService(
    Subject<LogEvent> log, Subject<FinishedRequest> finished, Subject<IResponseOkv> replies) : IKvoServerRequestService
{
    string? m_basePath;

    public string BasePath { set => m_basePath = value; }

    public async Task CallApi<TRequest>(TRequest record, CancellationToken token) where TRequest : class, IRequestOkv
    {
        token.ThrowIfCancellationRequested();
        string url = MakeRequestUrl(record);
        byte[] payload = Serialize(record, url);
        Log.Info($"--- Start Http Request. Url: {url}");
        var client = CreateHttpClient(record, url, payload);
        try
        {
            await Execute(record, client, url, token);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            string text = $"{url} へのリクエストで1つ以上のエラーが発生しました\n\n{failure.Message}";
            log.OnNext(new LogEvent(LogEventType.Exception, text, failure));
            throw new ServerCallException(text, failure);
        }
    }

    string MakeRequestUrl(IRequestOkv record)
    {
        string? root = string.IsNullOrEmpty(record.BasePath) ? m_basePath : record.BasePath;
        if (string.IsNullOrEmpty(root)) throw new ServerCallException($"ベースパスが設定されていません。 API = {record.API}");

        return $"{root.TrimEnd('/')}/{record.API}".Replace('\\', '/');
    }

    static byte[] Serialize<TRequest>(TRequest record, string url) where TRequest : class, IRequestOkv
    {
        try { return KvoSerializer.Serialize(record); }
        catch (Exception failure)
        {
            throw new ServerCallException(
                $"{url} のリクエストペイロードのシリアライズに失敗しました。\n\n{failure.Message}\n{failure.StackTrace}", failure);
        }
    }

    static IHttpClient CreateHttpClient(IRequestOkv record, string url, byte[] payload)
    {
        var exchange = new HttpExchange(url, record.Method, payload, record.RequestId, record.Timeout);
        return record.CryptoProtocol switch
        {
            BodyProtection.Rsa => new RsaHttpClient(exchange),
            BodyProtection.Aes =>
                new AesHttpClient(exchange, Configuration.Password
                    ?? throw new ServerCallException("There is no password for the body before the login.")),
            _ => new PlainHttpClient(exchange),
        };
    }

    async Task Execute(IRequestOkv record, IHttpClient client, string url, CancellationToken token)
    {
        var watch = Stopwatch.StartNew();
        await client.Execute(token);
        finished.OnNext(new FinishedRequest(record.API, client.HttpStatusCode, watch.Elapsed, client.ResponseBytes));
        record.HttpStatusCode = client.HttpStatusCode;
        if (record.ResponseTypes.TryGetValue(client.HttpStatusCode, out var type)) Receive(record, type, client, url);
        else
            client.Errors.Add(new ServerCallException($"未定義のレスポンスコードを受信しました。Code = {client.HttpStatusCode}"));
        if (client.Errors.Count > 0) throw new ServerCallException(Join(client.Errors));

        record.ProcessResponse();
        replies.OnNext(record.Response!);
    }

    /// <summary>Reads a reply. A new token is used from the next request on, even if the body can't be read.</summary>
    static void Receive(IRequestOkv record, Type type, IHttpClient client, string url)
    {
        if (record.IsRequiredAuthToken
            && client.ResponseHeaders.TryGetValue(BodyProtection.RefreshTokenHeader, out var refreshed))
            Configuration.ApiKeyExtra[BodyProtection.TokenHeader] = refreshed;
        try
        {
            record.Response = KvoDeserializer.Deserialize(type, client.GetResponsePayload())
                ?? throw new FormatException("The reply is empty.");
        }
        catch (Exception failure)
        {
            client.Errors.Add(new ServerCallException(
                $"{url} のレスポンスペイロードのデシリアライズに失敗しました。\n\n{failure.Message}\n{failure.StackTrace}", failure));
        }
    }

    static string Join(List<Exception> errors)
    {
        var text = new StringBuilder();
        for (int i = 0; i < errors.Count; i++)
            text.Append($"Error-{i + 1}: {errors[i].Message}\n{errors[i].StackTrace}\n\n");
        return text.ToString();
    }
}
