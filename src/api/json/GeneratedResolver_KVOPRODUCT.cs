namespace kvo.api.json;

/// <summary>
/// The table of formatters: one for each record, one for each list of records that some record holds.
/// </summary>
public sealed class GeneratedResolver_KVOPRODUCT
{
    public static readonly GeneratedResolver_KVOPRODUCT Instance = new();

    GeneratedResolver_KVOPRODUCT() { }

    public IRecordFormatter<T>? GetFormatter<T>() where T : class => FormatterCache<T>.formatter;

    static class FormatterCache<T> where T : class
    {
        public static readonly IRecordFormatter<T>? formatter =
            (IRecordFormatter<T>?)GeneratedResolver_KVOPRODUCTGetFormatterHelper.GetFormatter(typeof(T));
    }
}
