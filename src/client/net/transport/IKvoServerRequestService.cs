using KvoServerApiInterface.Core.Domain.System;

namespace kvo.client.net;

/// <summary>Sends a request record to the server and writes the reply into the same record.</summary>
public interface IKvoServerRequestService
{
    /// <summary>The address before the path of every request that has no address of its own.</summary>
    string BasePath { set; }

    /// <summary>Sends a record. After a failure, a single text tells everything that went wrong.</summary>
    Task CallApi<TRequest>(TRequest record, CancellationToken token) where TRequest : class, IRequestOkv;
}
