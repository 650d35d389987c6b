using kvo.api.json;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api;

/// <summary>
/// The frame around every reply. A failed one has a status and usually its data; a successful one also has the changes
/// and the server's time. Each class below adds its keys to those of its base, in the order in which they are written.
/// </summary>
public abstract class Reply(Type type, ApiStatus? status) : ResponseBasic(type)
{
    public ApiStatus? status = status;

    public override object? ApiStatus => status;

    internal void Write(ref JsonWriter writer, GeneratedResolver_KVOPRODUCT resolver)
    {
        WriteKeys(ref writer, resolver);
        writer.Raw("}"u8);
    }

    private protected virtual void WriteKeys(ref JsonWriter writer, GeneratedResolver_KVOPRODUCT resolver)
    {
        writer.Record("{\"status\":"u8, status, resolver);
    }

    /// <summary>
    /// Reads the value of a key that belongs to this frame. False when it doesn't, so that it is skipped.
    /// </summary>
    internal virtual bool ReadKey(scoped ReadOnlySpan<byte> key, ref JsonReader reader,
        GeneratedResolver_KVOPRODUCT resolver)
    {
        if (!key.SequenceEqual("status"u8)) return false;

        status = reader.Record<ApiStatus>(resolver);
        return true;
    }
}

/// <summary>A reply with another status than 200 that has further data.</summary>
public abstract class FailureReply<TData>(Type type, ApiStatus? status, TData? data) : Reply(type, status)
    where TData : class
{
    public TData? data = data;

    private protected override void WriteKeys(ref JsonWriter writer, GeneratedResolver_KVOPRODUCT resolver)
    {
        base.WriteKeys(ref writer, resolver);
        writer.Record(",\"data\":"u8, data, resolver);
    }

    internal override bool ReadKey(scoped ReadOnlySpan<byte> key, ref JsonReader reader,
        GeneratedResolver_KVOPRODUCT resolver)
    {
        if (!key.SequenceEqual("data"u8)) return base.ReadKey(key, ref reader, resolver);

        data = reader.Record<TData>(resolver);
        return true;
    }
}

/// <summary>A reply with status 200. Operations without further data derive from this one.</summary>
public abstract class SuccessReply(Type type, ApiStatus? status, SyncData? sync, string[]? log,
    long timesync) : Reply(type, status)
{
    public SyncData? sync = sync;
    public string[]? log = log;
    public long timesync = timesync;

    public override object? SyncData => sync;
    public override long SyncTime => timesync;

    private protected override void WriteKeys(ref JsonWriter writer, GeneratedResolver_KVOPRODUCT resolver)
    {
        base.WriteKeys(ref writer, resolver);
        writer.Record(",\"sync\":"u8, sync, resolver);
        writer.Texts(",\"log\":"u8, log);
        writer.Number(",\"timesync\":"u8, timesync);
    }

    internal override bool ReadKey(scoped ReadOnlySpan<byte> key, ref JsonReader reader,
        GeneratedResolver_KVOPRODUCT resolver)
    {
        if (key.SequenceEqual("sync"u8)) sync = reader.Record<SyncData>(resolver);
        else if (key.SequenceEqual("log"u8)) log = reader.Texts();
        else if (key.SequenceEqual("timesync"u8)) timesync = reader.Long();
        else return base.ReadKey(key, ref reader, resolver);
        return true;
    }
}

/// <summary>A reply with status 200 and the requested data.</summary>
public abstract class SuccessReply<TData>(Type type, ApiStatus? status, SyncData? sync, string[]? log,
    long timesync, TData? data)
    : SuccessReply(type, status, sync, log, timesync)
    where TData : class
{
    public TData? data = data;

    private protected override void WriteKeys(ref JsonWriter writer, GeneratedResolver_KVOPRODUCT resolver)
    {
        base.WriteKeys(ref writer, resolver);
        writer.Record(",\"data\":"u8, data, resolver);
    }

    internal override bool ReadKey(scoped ReadOnlySpan<byte> key, ref JsonReader reader,
        GeneratedResolver_KVOPRODUCT resolver)
    {
        if (!key.SequenceEqual("data"u8)) return base.ReadKey(key, ref reader, resolver);

        data = reader.Record<TData>(resolver);
        return true;
    }
}
