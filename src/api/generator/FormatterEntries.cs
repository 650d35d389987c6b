namespace kvo.api.generator;

/// <summary>
/// The list of all formatters in the order of their table: lists of records, then the requests as they are sent, then
/// for each operation its abstract request and its replies. A record that others contain comes before the first of
/// them.
/// </summary>
sealed class FormatterEntries
{
    readonly Dictionary<string, WireRecord> m_records;
    readonly HashSet<string> m_placed = [];
    readonly List<string> m_lists = [];
    readonly List<string> m_others = [];

    public FormatterEntries(IEnumerable<WireFile> files, IReadOnlyList<WireOperation> operations)
    {
        m_records = files.SelectMany(file => file.Records).GroupBy(record => record.Name)
            .ToDictionary(group => group.Key, group => group.First());
        foreach (WireOperation operation in operations) Place("Kvo" + operation.Request.Name, operation.Request.Fields);
        foreach (WireOperation operation in operations)
        {
            Place(operation.Request.Name, operation.Request.Fields);
            foreach (int status in operation.Statuses) PlaceReply(operation, status);
        }
    }

    public IEnumerable<string> Names => m_lists.Select(name => name + "[]").Concat(m_others);

    void PlaceReply(WireOperation operation, int status)
    {
        Place("ApiStatus");
        if (status == 200) Place("SyncData");
        if (operation.DataOf(status) is { } data) Place(data.Name, data.Fields);
        Place($"{operation.Name}Response{status}", []);
    }

    void Place(string record)
    {
        if (m_records.TryGetValue(record, out WireRecord found)) Place(record, found.Fields);
    }

    void Place(string name, List<WireField> fields)
    {
        if (!m_placed.Add(name)) return;

        foreach (WireField field in fields.Where(field => field.IsRecord))
        {
            Place(field.Element);
            if (field.IsList && !m_lists.Contains(field.Element)) m_lists.Add(field.Element);
        }

        m_others.Add(name);
    }
}
