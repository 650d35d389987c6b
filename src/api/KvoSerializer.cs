using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;
using kvo.api.json;

namespace kvo.api;

/// <summary>Turns the records of the wire into JSON and back, for the client and the server alike.</summary>
public static class KvoSerializer
{
    static readonly ConcurrentDictionary<Type, IRecordFormatter?> s_formatters = new();

    public static byte[] Serialize<T>(T? record) where T : class
    {
        JsonWriter writer = new(512);
        try
        {
            Formatter<T>().Serialize(ref writer, record, GeneratedResolver_KVOPRODUCT.Instance);
            return writer.Written.ToArray();
        }
        finally
        {
            writer.Dispose();
        }
    }

    /// <exception cref="JsonException">The text is no JSON, or a known key holds another kind of value.</exception>
    public static T? Deserialize<T>(ReadOnlySpan<byte> json) where T : class => (T?)Read(Formatter<T>(), json);

    public static T? Deserialize<T>(string json) where T : class => Deserialize<T>(Encoding.UTF8.GetBytes(json));

    /// <summary>Reads a record whose class was looked up, such as a request by its path.</summary>
    public static object? Deserialize(Type type, ReadOnlySpan<byte> json) =>
        Read(FindFormatter(type) ?? throw Unknown(type), json);

    /// <summary>Finds the formatter of a class; none for one that isn't on the wire.</summary>
    internal static IRecordFormatter? FindFormatter(Type type) => s_formatters.GetOrAdd(type,
        static type => (IRecordFormatter?)GeneratedResolver_KVOPRODUCTGetFormatterHelper.GetFormatter(type));

    internal static object? Read(IRecordFormatter formatter, ReadOnlySpan<byte> json)
    {
        JsonReader reader = new(json);
        object? record = formatter.DeserializeAny(ref reader, GeneratedResolver_KVOPRODUCT.Instance);
        reader.End();
        return record;
    }

    static IRecordFormatter<T> Formatter<T>() where T : class =>
        GeneratedResolver_KVOPRODUCT.Instance.GetFormatter<T>() ?? throw Unknown(typeof(T));

    static InvalidOperationException Unknown(Type type) => new($"{type} has no formatter: no .wire file describes it");
}
