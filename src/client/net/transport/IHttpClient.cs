namespace kvo.client.net;

/// <summary>One exchange with the server, in the protection that the operation wants.</summary>
public interface IHttpClient
{
    /// <summary>0 when no reply came.</summary>
    int HttpStatusCode { get; }

    /// <summary>Names and values in lower case.</summary>
    IReadOnlyDictionary<string, string> ResponseHeaders { get; }

    List<Exception> Errors { get; }

    Task Execute(CancellationToken token);

    /// <summary>The reply's body without its protection.</summary>
    byte[] GetResponsePayload();
}

/// <param name="TimeLimitSeconds">For the whole exchange.</param>
public sealed record HttpExchange(string Url, string Method, byte[] Payload, string RequestId, int TimeLimitSeconds);
