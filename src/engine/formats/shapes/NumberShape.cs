/*
 * Reads and writes one numeric type; a number that T can't hold, such as 300 for a byte, gives
 * null, just like another kind of token.
 */
using System.Text.Json;

namespace kvo.engine.formats.shapes;

sealed class NumberShape<T> : JsonShape where T : struct, INumber<T>, IUtf8SpanParsable<T>
{
    public override object? Read(ref Utf8JsonReader reader, object? present)
    {
        if (reader.TokenType == JsonTokenType.Number)
            return T.TryParse(reader.ValueSpan, null, out T number) ? number : null;

        reader.Skip();
        return null;
    }

    public override void Write(JsonText text, object? value)
    {
        var number = (T)value!;
        // NaN and the infinities can't be written in JSON.
        if (!T.IsFinite(number)) throw new ArgumentException($"{number} has no form in JSON.");
        text.Number(number);
    }
}
