namespace kvo.api.json;

/// <summary>
/// Writes and reads lists of records. Null entries are left out, so a list that was read contains records only.
/// </summary>
public sealed class ArrayFormatter<T> : IRecordFormatter<T[]> where T : class
{
    public void Serialize(ref JsonWriter writer, T[]? value, GeneratedResolver_KVOPRODUCT resolver)
    {
        if (value is null)
        {
            writer.Raw("null"u8);
            return;
        }

        writer.Raw("["u8);
        for (int i = 0; i < value.Length; i++)
        {
            if (i > 0) writer.Raw(","u8);
            writer.Record(value[i], resolver);
        }

        writer.Raw("]"u8);
    }

    public T[]? Deserialize(ref JsonReader reader, GeneratedResolver_KVOPRODUCT resolver)
    {
        if (!reader.BeginList()) return null;

        IRecordFormatter<T> formatter = resolver.GetFormatter<T>()!;
        ListBuilder<T> list = new();
        while (reader.NextElement())
        {
            if (formatter.Deserialize(ref reader, resolver) is { } record) list.Add(record);
        }

        return list.ToArray();
    }
}
