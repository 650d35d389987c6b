namespace KvoServerApiInterface.Core.Domain.System;

/// <summary>An answer as the front door sees it, whatever the operation and the status.</summary>
public interface IResponseOkv
{
    /// <summary>An <see cref="kvo.api.ApiStatus"/>, or nothing.</summary>
    object? ApiStatus { get; }

    /// <summary>A <see cref="kvo.api.SyncData"/>, or nothing when nothing of the player changed.</summary>
    object? SyncData { get; }

    /// <summary>The server's clock in Unix seconds, 0 when the answer doesn't tell it.</summary>
    long SyncTime { get; }
}
