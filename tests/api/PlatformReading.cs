/*
 * Serves as the yardstick for the generated readers. Read takes one whole JSON value; Value picks
 * the way to read it from the token and the wanted type, and calls List and Record, which call
 * Value again for what they contain. All of them share one reader, passed by reference, and each
 * leaves it on the last token of its value. Whatever doesn't fit ends in a JsonException.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace kvo.api.tests;

/// <summary>Reads any record with the platform's reader and by reflection: slowly, but by the same rules.</summary>
static class PlatformReading
{
    public static object? Read(Type type, ReadOnlySpan<byte> json)
    {
        Utf8JsonReader reader = new(json);
        reader.Read();
        object? record = Value(type, ref reader);
        // Reads past the value, since the reader throws if anything but white space follows, as in
        // {}{}.
        reader.Read();
        return record;
    }

    /// <summary>
    /// A number that is too large or has a fraction fails its TryGet and falls through to the last
    /// arm, and so does null for an int, long or bool.
    /// </summary>
    static object? Value(Type type, ref Utf8JsonReader reader) => (reader.TokenType, type) switch
    {
        (JsonTokenType.Null, { IsValueType: false }) => null,
        (JsonTokenType.Number, _) when type == typeof(int) && reader.TryGetInt32(out int value) => value,
        (JsonTokenType.Number, _) when type == typeof(long) && reader.TryGetInt64(out long value) => value,
        (JsonTokenType.True or JsonTokenType.False, _) when type == typeof(bool) => reader.GetBoolean(),
        (JsonTokenType.String, _) when type == typeof(string) => Text(ref reader),
        (JsonTokenType.StartArray, { IsArray: true }) => List(type.GetElementType()!, ref reader),
        (JsonTokenType.StartObject, { IsArray: false, IsValueType: false }) when type != typeof(string) =>
            Record(type, ref reader),
        _ => throw new JsonException(),
    };

    static string Text(ref Utf8JsonReader reader)
    {
        try
        {
            return reader.GetString()!;
        }
        catch (InvalidOperationException error)
        {
            // GetString reports half a surrogate pair or broken UTF-8 with another exception,
            // which callers wouldn't take for a refusal.
            throw new JsonException("The text has incomplete characters.", error);
        }
    }

    static Array List(Type element, ref Utf8JsonReader reader)
    {
        List<object> values = [];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            // Nulls are dropped, so [null,{},null] gives a list of one.
            if (Value(element, ref reader) is { } value) values.Add(value);
        }

        Array list = Array.CreateInstance(element, values.Count);
        for (int i = 0; i < values.Count; i++) list.SetValue(values[i], i);
        return list;
    }

    static object Record(Type type, ref Utf8JsonReader reader)
    {
        // The longest constructor is taken to have a parameter for each key, named like it.
        ConstructorInfo constructor = type.GetConstructors().MaxBy(one => one.GetParameters().Length)!;
        ParameterInfo[] parameters = constructor.GetParameters();
        object?[] values = new object?[parameters.Length];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            // ValueSpan holds the bytes as written, so a key with an escape matches no parameter.
            string key = Encoding.Latin1.GetString(reader.ValueSpan);
            reader.Read();
            int index = Array.FindIndex(parameters, one => one.Name == key);
            if (index < 0) reader.Skip();
            else values[index] = Value(parameters[index].ParameterType, ref reader);
        }

        // Keys that didn't occur are still null here, which Invoke turns into zero or false for
        // value types. Of a repeated key the last value stays.
        return constructor.Invoke(values);
    }
}
