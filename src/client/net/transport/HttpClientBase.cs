using kvo.api.protection;
using kvo.engine.web;

namespace kvo.client.net;

/// <summary>Sends requests and receives replies. Derived classes protect the bodies.</summary>
public abstract class HttpClientBase(HttpExchange exchange, int protection) : IHttpClient
{
    byte[] m_responsePayload = [];

    public int HttpStatusCode { get; private set; } = -1;
    public IReadOnlyDictionary<string, string> ResponseHeaders { get; private set; } = new Dictionary<string, string>();
    public List<Exception> Errors { get; } = [];
    public int ResponseBytes => m_responsePayload.Length;

    protected HttpExchange Exchange => exchange;

    public async Task Execute(CancellationToken token)
    {
        var reply = await CreateWebRequest().Send(token);
        if (!reply.IsSuccess) Errors.Add(new ServerCallException(TextOf(reply)));
        m_responsePayload = reply.Body;
        HttpStatusCode = reply.Status;
        ResponseHeaders = reply.Headers.GroupBy(static header => header.Key.ToLowerInvariant())
            .ToDictionary(static header => header.Key, static header => header.First().Value.ToLowerInvariant());
    }

    public byte[] GetResponsePayload() =>
        BodyProtection.IsProtected(ResponseHeaders) ? Decipher(m_responsePayload) : m_responsePayload;

    protected abstract byte[] CreateRequestBody();
    protected virtual byte[] Decipher(byte[] body) => body;

    WebRequest CreateWebRequest()
    {
        var request = new WebRequest(exchange.Method.ToUpperInvariant(), exchange.Url)
        {
            Body = CreateRequestBody(),
            TimeLimitSeconds = exchange.TimeLimitSeconds
        };
        foreach (var (name, value) in Configuration.ApiKeyExtra) request.Header(name, value);
        request.Header(BodyProtection.RequestHeader, exchange.RequestId);
        foreach (var (name, value) in BodyProtection.RequestHeaders(protection)) request.Header(name, value);
        return request;
    }

    /// <summary>The text of a refusal, which contains its reason if it is readable.</summary>
    static string TextOf(WebReply reply) => reply.Body.Length > 0 && reply.Header(BodyProtection.ProtocolHeader) == null
        ? $"{reply.Error}\n{reply.Text}"
        : reply.Error;
}
