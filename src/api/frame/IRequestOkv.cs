namespace KvoServerApiInterface.Core.Domain.System;

/// <summary>A request of any operation, with what is needed to send it.</summary>
public interface IRequestOkv
{
    /// <summary>The operation's path below the API root.</summary>
    string API { get; }

    /// <summary>The address for this request alone; null for the usual one.</summary>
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

    /// <summary>The time limit in seconds; 0 for the usual one.</summary>
    int Timeout { get; set; }

    /// <summary>
    /// The name of the request. It stays the same when the request is sent again, so that the server carries it out
    /// only once.
    /// </summary>
    string RequestId { get; }

    /// <summary>
    /// Gives the request a new name, because the server wants to carry it out another time with the same content.
    /// </summary>
    void RenewRequestId();

    void ProcessResponse();
}
