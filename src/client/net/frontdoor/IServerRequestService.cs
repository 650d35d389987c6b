using KvoServerApiInterface.Core.Domain.System;

namespace kvo.client.net;

/// <summary>One call of an operation in the queue of <see cref="ServerAccessManager"/>.</summary>
public interface IServerRequestService
{
    IRequestOkv Request { get; }

    /// <summary>Whether a failure ends the call without a message and without a callback.</summary>
    bool IgnoreError { get; }

    /// <summary>Whether the server wants to get the same request once more.</summary>
    bool NeedContinue { get; }

    /// <summary>Whether the request can be sent again, because no reply came at all.</summary>
    bool CanRetry { get; }

    /// <summary>Calls one of the two handlers at the end, or none if the call was cancelled.</summary>
    Task Execute(IKvoServerRequestService client, CancellationToken token);
}
