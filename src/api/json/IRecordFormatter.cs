namespace kvo.api.json;

/// <summary>Writes and reads the records of one class as JSON.</summary>
public interface IRecordFormatter<T> : IRecordFormatter where T : class
{
    void Serialize(ref JsonWriter writer, T? value, GeneratedResolver_KVOPRODUCT resolver);

    T? Deserialize(ref JsonReader reader, GeneratedResolver_KVOPRODUCT resolver);

    object? IRecordFormatter.DeserializeAny(ref JsonReader reader, GeneratedResolver_KVOPRODUCT resolver) =>
        Deserialize(ref reader, resolver);
}

/// <summary>For callers that know the class only as an object.</summary>
public interface IRecordFormatter
{
    object? DeserializeAny(ref JsonReader reader, GeneratedResolver_KVOPRODUCT resolver);
}
