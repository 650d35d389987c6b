/*
 * Keeps the reply's class and answers null or 0 for what subclasses don't override.
 */
namespace KvoServerApiInterface.Core.Domain.System;

public class ResponseBasic(Type type) : IResponseOkv
{
    public Type Type { get; } = type;

    public virtual object? ApiStatus => null;
    public virtual object? SyncData => null;
    public virtual long SyncTime => 0;
}
