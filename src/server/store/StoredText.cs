using System.Text;
using kvo.api;
using kvo.engine.formats;

namespace kvo.server.store;

/// <summary>
/// Converts records to the texts of the store: records of the wire in their own format, the server's own by their
/// fields, which therefore can't be renamed.
/// </summary>
static class StoredText
{
    public static string Write<T>(T record) where T : class =>
        IsOnWire<T>() ? Encoding.UTF8.GetString(KvoSerializer.Serialize(record)) : JsonMapper.Write(record);

    public static T Read<T>(string json) where T : class => IsOnWire<T>()
        ? KvoSerializer.Deserialize<T>(json) ?? throw new InvalidDataException($"a stored {typeof(T).Name} is empty")
        : JsonMapper.Read<T>(json);

    static bool IsOnWire<T>() => typeof(T).Assembly == typeof(KvoSerializer).Assembly;
}
