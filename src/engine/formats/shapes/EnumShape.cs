using System.Text.Json;

namespace kvo.engine.formats.shapes;

/// <summary>An enumeration: it is written as its number; files written by hand may give the name.</summary>
sealed class EnumShape(Type type) : JsonShape
{
    public override object? Read(ref Utf8JsonReader reader, object? present)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.Number:
                return reader.TryGetInt64(out long number) ? Enum.ToObject(type, number) : null;
            case JsonTokenType.String:
                return Enum.TryParse(type, reader.GetString(), out object? named) ? named : null;
            default:
                reader.Skip();
                return null;
        }
    }

    public override void Write(JsonText text, object? value) => text.Raw(((Enum)value!).ToString("D"));
}
