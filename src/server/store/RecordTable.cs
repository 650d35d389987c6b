using System.Collections;

namespace kvo.server.store;

/// <summary>
/// The records of one kind that a player has, in the order of their arrival. Changes are stored and sent to the client
/// at the end of a request; call <see cref="Change"/> before you write to a record.
/// </summary>
public sealed class RecordTable<TKey, TRecord>(string kind, Func<TRecord, TKey> keyOf) : IRecordTable,
    IEnumerable<TRecord>
    where TKey : notnull
    where TRecord : class
{
    readonly OrderedDictionary<TKey, TRecord> m_records = [];

    /// <summary>What the store and the client don't know yet. A key can come several times.</summary>
    readonly List<TKey> m_toStore = [], m_toSend = [];

    public string Kind => kind;
    public int Count => m_records.Count;

    /// <summary>
    /// The records that the present request has changed or added, and those that are sent anyway. Each comes once,
    /// with its present values.
    /// </summary>
    public IEnumerable<TRecord> Changed => m_toSend.Distinct().Select(Find).OfType<TRecord>();

    public TRecord? Find(TKey key) => m_records.GetValueOrDefault(key);

    public bool Has(TKey key) => m_records.ContainsKey(key);

    /// <summary>Returns a record to write to.</summary>
    public TRecord Change(TKey key)
    {
        var record = m_records[key];
        Note(key);
        return record;
    }

    public TRecord Put(TRecord record)
    {
        var key = keyOf(record);
        m_records[key] = record;
        return Change(key);
    }

    /// <summary>Sends records to the client although they haven't changed.</summary>
    public void SendAgain(Func<TRecord, bool> which) => m_toSend.AddRange(this.Where(which).Select(keyOf));

    public void Remove(TKey key)
    {
        if (m_records.Remove(key)) Note(key);
    }

    public IEnumerator<TRecord> GetEnumerator() => m_records.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IRecordTable.Restore(string json)
    {
        var record = StoredText.Read<TRecord>(json);
        m_records[keyOf(record)] = record;
    }

    IEnumerable<(string Name, string? Json)> IRecordTable.Changes =>
        m_toStore.Distinct().Select(key => (Convert.ToString(key)!,
            Find(key) is { } record ? StoredText.Write(record) : null));

    void IRecordTable.ForgetChanges(bool isSent)
    {
        m_toStore.Clear();
        if (isSent) m_toSend.Clear();
    }

    void Note(TKey key)
    {
        m_toStore.Add(key);
        m_toSend.Add(key);
    }
}
