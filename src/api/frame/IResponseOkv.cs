namespace KvoServerApiInterface.Core.Domain.System;

/// <summary>An answer as the front door sees it, whatever the operation and the status.</summary>
public interface IResponseOkv
{
    /// <summary>The status inside the answer: an <see cref="kvo.api.ApiStatus"/>, or nothing.</summary>
    object? ApiStatus { get; }

    /// <summary>What changed of the player: a <see cref="kvo.api.SyncData"/>, or nothing when nothing did.</summary>
    object? SyncData { get; }

    /// <summary>The server's clock in Unix seconds, 0 when the answer doesn't tell it.</summary>
    long SyncTime { get; }
}
