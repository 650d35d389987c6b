/*
 * Leaves the fields to the reply itself: writing calls its Write, reading fills the object from
 * Create key by key.
 */
namespace kvo.api.json;

public abstract class ReplyFormatter<TReply> : IRecordFormatter<TReply> where TReply : Reply
{
    /// <summary>Creates an empty reply, which is filled afterwards.</summary>
    protected abstract TReply Create();

    public void Serialize(ref JsonWriter writer, TReply? value, GeneratedResolver_KVOPRODUCT resolver)
    {
        if (value is null) writer.Raw("null"u8);
        else value.Write(ref writer, resolver);
    }

    public TReply? Deserialize(ref JsonReader reader, GeneratedResolver_KVOPRODUCT resolver)
    {
        if (!reader.BeginObject()) return null;

        TReply reply = Create();
        while (reader.NextKey(out ReadOnlySpan<byte> key))
        {
            // A key that the reply doesn't take still has its value ahead, so that is skipped
            // before the next key is read.
            if (!reply.ReadKey(key, ref reader, resolver)) reader.Skip();
        }

        return reply;
    }
}
