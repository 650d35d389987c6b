using System.Text;
using System.Text.Json;
using kvo.engine.formats.shapes;

namespace kvo.engine.formats;

/// <summary>
/// Converts records to JSON and back by their fields: exact names, with private ones and those of base classes, in the
/// order of declaration, without spaces. Null is written as an empty text, an empty list or a default record. When
/// reading, missing keys keep the defaults of the class, unknown keys and values of another kind are skipped, and
/// texts, lists and their entries are never null afterwards. Static and read-only fields, those marked <see
/// cref="NonSerializedAttribute"/> and kinds without a form in JSON are left out.
/// </summary>
/// <remarks>
/// A list may hold entries of different classes: one that isn't of the declared class carries its class name under
/// "$class". Safe on any thread.
/// </remarks>
public static class JsonMapper
{
    public static string Write(object record)
    {
        var text = new JsonText();
        RecordShape.For(record.GetType()).Write(text, record);
        return text.ToString();
    }

    /// <exception cref="JsonException">The text is no JSON object.</exception>
    public static T Read<T>(string json) where T : class => (T)Read(typeof(T), Encoding.UTF8.GetBytes(json));

    /// <exception cref="JsonException">The text is no JSON object.</exception>
    public static object Read(Type type, ReadOnlySpan<byte> utf8)
    {
        if (utf8.StartsWith(Encoding.UTF8.Preamble)) utf8 = utf8[Encoding.UTF8.Preamble.Length..];

        var reader = new Utf8JsonReader(utf8, new JsonReaderOptions { MaxDepth = 256 });
        reader.Read();
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException($"A {type.Name} is written as an object; found {reader.TokenType}.");

        try
        {
            object record = RecordShape.For(type).Read(ref reader, null)!;
            // Anything after the object makes the reader fail here.
            reader.Read();
            return record;
        }
        catch (InvalidOperationException error) { throw new JsonException("A text holds half a character.", error); }
    }
}
