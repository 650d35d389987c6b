using System.Text.Json;

namespace kvo.api.json;

/// <summary>
/// Reading methods for formatters: strict about types of values, lenient about keys. The reader stands on the first
/// token of a value before it is read, and on its last token afterwards.
/// </summary>
public static class JsonReading
{
    public static void BeginObject(this ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject) throw reader.Unexpected("an object");
    }

    /// <summary>
    /// Moves to the value of the next key, or to the end of the object. Escaped characters in keys aren't converted.
    /// </summary>
    public static bool NextKey(this ref Utf8JsonReader reader, out ReadOnlySpan<byte> key)
    {
        reader.Read();
        if (reader.TokenType == JsonTokenType.EndObject)
        {
            key = default;
            return false;
        }

        key = reader.ValueSpan;
        reader.Read();
        return true;
    }

    public static int Int(this ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out int value)
            ? value
            : throw reader.Unexpected("a whole number of 32 bits");

    public static long Long(this ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.Number && reader.TryGetInt64(out long value)
            ? value
            : throw reader.Unexpected("a whole number of 64 bits");

    public static bool Flag(this ref Utf8JsonReader reader) =>
        reader.TokenType is JsonTokenType.True or JsonTokenType.False
            ? reader.TokenType == JsonTokenType.True
            : throw reader.Unexpected("true or false");

    public static string? Text(this ref Utf8JsonReader reader)
    {
        if (reader.TokenType == JsonTokenType.Null) return null;
        if (reader.TokenType != JsonTokenType.String) throw reader.Unexpected("a text");

        try
        {
            return reader.GetString();
        }
        catch (InvalidOperationException)
        {
            throw reader.Unexpected("a text of whole characters");
        }
    }

    public static int[]? Ints(this ref Utf8JsonReader reader)
    {
        if (!reader.BeginList()) return null;

        using ListBuilder<int> list = new();
        while (reader.NextElement()) list.Add(reader.Int());
        return list.ToArray();
    }

    public static string[]? Texts(this ref Utf8JsonReader reader)
    {
        if (!reader.BeginList()) return null;

        using ListBuilder<string> list = new();
        while (reader.NextElement())
        {
            if (reader.Text() is { } text) list.Add(text);
        }

        return list.ToArray();
    }

    public static T? Record<T>(this ref Utf8JsonReader reader, GeneratedResolver_KVOPRODUCT resolver) where T : class =>
        reader.TokenType == JsonTokenType.Null ? null : resolver.GetFormatter<T>()!.Deserialize(ref reader, resolver);

    /// <summary>Moves into a list. False for null.</summary>
    internal static bool BeginList(this ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.StartArray => true,
        JsonTokenType.Null => false,
        _ => throw reader.Unexpected("a list"),
    };

    internal static bool NextElement(this ref Utf8JsonReader reader)
    {
        reader.Read();
        return reader.TokenType != JsonTokenType.EndArray;
    }

    // Creates the error for an unexpected value. It names the place but never the value, which may be a password.
    static JsonException Unexpected(this ref Utf8JsonReader reader, string expected) =>
        new($"byte {reader.TokenStartIndex}: found {reader.TokenType}, expected {expected}");
}
