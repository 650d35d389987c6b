namespace kvo.api.json;

/// <summary>The abstract request of an operation can be written; only its concrete class can be read.</summary>
public abstract class RequestFormatter<TRequest> : IRecordFormatter<TRequest> where TRequest : class
{
    public abstract void Serialize(ref JsonWriter writer, TRequest? value, GeneratedResolver_KVOPRODUCT resolver);

    public TRequest? Deserialize(ref JsonReader reader, GeneratedResolver_KVOPRODUCT resolver) =>
        reader.IsNull() ? null : throw new InvalidOperationException("this formatter only writes.");
}
