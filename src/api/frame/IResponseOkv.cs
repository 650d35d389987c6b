namespace KvoServerApiInterface.Core.Domain.System;

/// <summary>A reply of any operation and status, with what is needed to handle it.</summary>
public interface IResponseOkv
{
    /// <summary>The status inside the answer: an <see cref="kvo.api.ApiStatus"/>, or nothing.</summary>
    object? ApiStatus { get; }

    /// <summary>
    /// The changes of the player's state: a <see cref="kvo.api.SyncData"/>, or null if there were none.
    /// </summary>
    object? SyncData { get; }

    /// <summary>The server's clock in Unix seconds, 0 when the answer doesn't tell it.</summary>
    long SyncTime { get; }
}
