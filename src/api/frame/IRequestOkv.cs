namespace KvoServerApiInterface.Core.Domain.System;

/// <summary>A request as the transport and the front door see it, whatever the operation.</summary>
public interface IRequestOkv
{
    /// <summary>The operation's path below the API root.</summary>
    string API { get; }

    /// <summary>A base address for this request alone; without one the transport's own holds.</summary>
    string? BasePath { get; }

    string Method { get; }

    /// <summary>One of the numbers in <see cref="kvo.api.protection.BodyProtection"/>.</summary>
    int CryptoProtocol { get; }

    /// <summary>The operation works with the player's access token.</summary>
    bool IsRequiredAuthToken { get; }

    /// <summary>Which reply class decodes which HTTP status.</summary>
    IReadOnlyDictionary<int, Type> ResponseTypes { get; }

    IResponseOkv? Response { get; set; }

    /// <summary>0 until an answer came.</summary>
    long HttpStatusCode { get; set; }

    /// <summary>Seconds; 0 leaves the choice to the front door.</summary>
    int Timeout { get; set; }

    /// <summary>The same however often one request is sent: the server carries it out once.</summary>
    string RequestId { get; }

    /// <summary>The server wants another go: what follows is a new request with the same keys.</summary>
    void RenewRequestId();

    void ProcessResponse();
}
