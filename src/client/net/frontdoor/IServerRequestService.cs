using KvoServerApiInterface.Core.Domain.System;

namespace kvo.client.net;

/// <summary>One call of an operation, as the queue of the front door sees it.</summary>
public interface IServerRequestService
{
    IRequestOkv Request { get; }

    /// <summary>Whether a failure ends the call without a word to anybody.</summary>
    bool IgnoreError { get; }

    /// <summary>Whether the server wants the same request once more.</summary>
    bool NeedContinue { get; }

    /// <summary>Whether sending again makes sense: no reply came at all.</summary>
    bool CanRetry { get; }

    /// <summary>Ends with one of the two handlers, or with neither when it was cancelled.</summary>
    Task Execute(IKvoServerRequestService client, CancellationToken token);
}
