namespace kvo.client.net;

/// <summary>One exchange with the server, with the kind of protection that the operation needs.</summary>
public interface IHttpClient
{
    /// <summary>The status of the reply; 0 when there was none.</summary>
    int HttpStatusCode { get; }

    /// <summary>The headers of the reply. Names and values are in lower case.</summary>
    IReadOnlyDictionary<string, string> ResponseHeaders { get; }

    List<Exception> Errors { get; }

    /// <summary>The length of the reply's body as it was transferred.</summary>
    int ResponseBytes { get; }

    Task Execute(CancellationToken token);

    /// <summary>The reply's body without its protection.</summary>
    byte[] GetResponsePayload();
}

/// <param name="TimeLimitSeconds">How long the whole exchange may take.</param>
public sealed record HttpExchange(string Url, string Method, byte[] Payload, string RequestId, int TimeLimitSeconds);
