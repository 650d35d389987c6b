using KvoServerApiInterface.Core.Domain.System;

namespace kvo.client.net;

/// <summary>The API client: carries one request record to the server and its answer back into the record.</summary>
public interface IKvoServerRequestService
{
    /// <summary>The address that stands before the path of every request without a base of its own.</summary>
    string BasePath { set; }

    /// <summary>Sends a record. A failure comes as one text that tells everything that went wrong.</summary>
    Task CallApi<TRequest>(TRequest record, CancellationToken token) where TRequest : class, IRequestOkv;
}
