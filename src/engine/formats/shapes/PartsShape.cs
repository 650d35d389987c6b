/*
 * Stores a struct of floats as an object with one named number for each part. The arrays of split
 * and join must have the order of names, because the index of a name selects the part.
 */
using System.Text.Json;

namespace kvo.engine.formats.shapes;

/// <summary>A small value made of floats, such as a vector or a colour.</summary>
sealed class PartsShape<T>(string[] names, Func<T, float[]> split, Func<float[], T> join) : JsonShape where T : struct
{
    public override bool IsFilled => true;

    public override object? Read(ref Utf8JsonReader reader, object? present)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            reader.Skip();
            return null;
        }

        // Parts that the text lacks keep their present value: {"y":5} read over (1, 2) gives (1,
        // 5).
        float[] parts = split(present is T value ? value : default);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            int index = Array.IndexOf(names, reader.GetString());
            reader.Read();
            if (index >= 0 && reader.TokenType == JsonTokenType.Number) parts[index] = reader.GetSingle();
            else reader.Skip();
        }
        return join(parts);
    }

    public override void Write(JsonText text, object? value)
    {
        float[] parts = split((T)value!);
        for (int i = 0; i < names.Length; i++)
            text.Raw(i == 0 ? '{' : ',').Key(names[i]).Number(parts[i]);
        text.Raw('}');
    }
}
