/*
 * Maps strings to JSON strings; null is written as "", and other tokens are skipped and give null,
 * which Empty can replace.
 */
using System.Text.Json;

namespace kvo.engine.formats.shapes;

sealed class TextShape : JsonShape
{
    public override object Empty => "";

    public override object? Read(ref Utf8JsonReader reader, object? present)
    {
        if (reader.TokenType == JsonTokenType.String) return reader.GetString();

        reader.Skip();
        return null;
    }

    public override void Write(JsonText text, object? value) => text.Quoted((string?)value ?? "");
}
