/*
 * Maps bool to true and false; any other token is skipped whole and gives null, so the caller
 * picks the replacement.
 */
using System.Text.Json;

namespace kvo.engine.formats.shapes;

sealed class FlagShape : JsonShape
{
    public override object? Read(ref Utf8JsonReader reader, object? present)
    {
        if (reader.TokenType is JsonTokenType.True or JsonTokenType.False) return reader.GetBoolean();

        reader.Skip();
        return null;
    }

    public override void Write(JsonText text, object? value) => text.Flag((bool)value!);
}
