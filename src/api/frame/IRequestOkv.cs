namespace KvoServerApiInterface.Core.Domain.System;

/// <summary>A request as the transport and the front door see it, whatever the operation.</summary>
public interface IRequestOkv
{
    /// <summary>The operation's path below the API root.</summary>
    string API { get; }

    /// <summary>A base address for this request alone; without one the transport's own holds.</summary>
    string? BasePath { get; }

    string Method { get; }

    /// <summary>
    /// The way in which the body is protected: one of the numbers in <see cref="kvo.api.protection.BodyProtection"/>.
    /// </summary>
    int CryptoProtocol { get; }

    /// <summary>Whether the operation works with the player's access token.</summary>
    bool IsRequiredAuthToken { get; }

    /// <summary>The reply class for each HTTP status.</summary>
    IReadOnlyDictionary<int, Type> ResponseTypes { get; }

    IResponseOkv? Response { get; set; }

    /// <summary>The HTTP status of the answer; 0 until one came.</summary>
    long HttpStatusCode { get; set; }

    /// <summary>The time limit in seconds; 0 leaves the choice to the front door.</summary>
    int Timeout { get; set; }

    /// <summary>The name of the request, the same however often it is sent: the server carries it out once.</summary>
    string RequestId { get; }

    /// <summary>
    /// Gives the request a new name, because the server wants another go: what follows is a new request with the same
    /// keys.
    /// </summary>
    void RenewRequestId();

    void ProcessResponse();
}
