using System.Collections;
using System.Text;
using System.Text.Json;

namespace kvo.engine.formats;

/// <summary>
/// Any JSON as plain values: <c>OrderedDictionary&lt;string, object?&gt;</c> with keys in the order of entry (a
/// replaced value keeps its place), <c>List&lt;object?&gt;</c>, string, bool, null, long for every whole number, double
/// for the rest.
/// </summary>
public static class JsonTree
{
    /// <exception cref="JsonException">The text isn't JSON.</exception>
    public static object? Read(string json)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(json.TrimStart('\uFEFF')));
        try
        {
            reader.Read();
            object? value = ReadValue(ref reader);
            // Anything after the value makes the reader fail here.
            reader.Read();
            return value;
        }
        catch (InvalidOperationException error) { throw new JsonException("A text holds half a character.", error); }
    }

    /// <summary>
    /// Writes compact JSON. Besides the kinds that reading gives, all numbers, maps with text keys and lists can be
    /// written.
    /// </summary>
    public static string Write(object? value)
    {
        var text = new JsonText();
        WriteValue(text, value);
        return text.ToString();
    }

    static object? ReadValue(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var map = new OrderedDictionary<string, object?>();
                while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
                {
                    string key = reader.GetString()!;
                    reader.Read();
                    map[key] = ReadValue(ref reader);
                }
                return map;
            case JsonTokenType.StartArray:
                var list = new List<object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(ReadValue(ref reader));
                return list;
            case JsonTokenType.String: return reader.GetString();
            case JsonTokenType.Number: return reader.TryGetInt64(out long whole) ? (object)whole : reader.GetDouble();
            case JsonTokenType.Null: return null;
            default: return reader.GetBoolean();
        }
    }

    internal static void WriteValue(JsonText text, object? value)
    {
        switch (value)
        {
            case null: text.Raw("null"); break;
            case string quoted: text.Quoted(quoted); break;
            case bool flag: text.Flag(flag); break;
            case float number: WriteFraction(text, number); break;
            case double number: WriteFraction(text, number); break;
            case Enum number: text.Raw(number.ToString("D")); break;
            case sbyte or byte or short or ushort or int or uint or long or ulong:
                text.Number((ISpanFormattable)value);
                break;
            case IDictionary map: WriteMap(text, map); break;
            case IEnumerable list: WriteList(text, list); break;
            default: throw new ArgumentException($"{value.GetType()} has no form in a JSON tree.");
        }
    }

    /// <summary>A whole value keeps its decimal point, because it would be read as another type otherwise.</summary>
    static void WriteFraction<T>(JsonText text, T number) where T : INumber<T>
    {
        if (!T.IsFinite(number)) throw new ArgumentException($"{number} has no form in JSON.");

        string digits = number.ToString(null, null);
        text.Raw(digits);
        if (!digits.AsSpan().ContainsAny('.', 'E')) text.Raw(".0");
    }

    static void WriteMap(JsonText text, IDictionary map)
    {
        text.Raw('{');
        bool isFirst = true;
        foreach (DictionaryEntry entry in map)
        {
            if (!isFirst) text.Raw(',');
            isFirst = false;
            text.Key((string)entry.Key);
            WriteValue(text, entry.Value);
        }
        text.Raw('}');
    }

    static void WriteList(JsonText text, IEnumerable list)
    {
        text.Raw('[');
        bool isFirst = true;
        foreach (object? entry in list)
        {
            if (!isFirst) text.Raw(',');
            isFirst = false;
            WriteValue(text, entry);
        }
        text.Raw(']');
    }
}
