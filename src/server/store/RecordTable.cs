using System.Collections;
using System.Globalization;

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
    readonly OrderedDictionary<TKey, TRecord?> m_changes = []; // null for a removed record
    readonly List<TRecord> m_sentAgain = [];

    public string Kind => kind;
    public int Count => m_records.Count;

    /// <summary>
    /// The records that the present request has changed or added, and those that are sent anyway. Each comes once,
    /// with its present values.
    /// </summary>
    public IEnumerable<TRecord> Changed => m_changes.Values.OfType<TRecord>()
        .Concat(m_sentAgain.Select(keyOf).Distinct().Where(key => !m_changes.ContainsKey(key)).Select(Find)
            .OfType<TRecord>());

    public TRecord? Find(TKey key) => m_records.GetValueOrDefault(key);

    public bool Has(TKey key) => m_records.ContainsKey(key);

    /// <summary>Returns a record to write to.</summary>
    public TRecord Change(TKey key)
    {
        var record = m_records[key];
        m_changes[key] = record;
        return record;
    }

    public TRecord Put(TRecord record)
    {
        var key = keyOf(record);
        m_records[key] = record;
        m_changes[key] = record;
        return record;
    }

    /// <summary>Sends records to the client although they haven't changed.</summary>
    public void SendAgain(Func<TRecord, bool> which) => m_sentAgain.AddRange(this.Where(which));

    public void Remove(TKey key)
    {
        if (m_records.Remove(key)) m_changes[key] = null;
    }

    public IEnumerator<TRecord> GetEnumerator() => m_records.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IRecordTable.Restore(string json)
    {
        var record = StoredText.Read<TRecord>(json);
        m_records[keyOf(record)] = record;
    }

    IEnumerable<(string Name, string? Json)> IRecordTable.Changes =>
        m_changes.Select(change => (Convert.ToString(change.Key, CultureInfo.InvariantCulture)!,
            change.Value is { } record ? StoredText.Write(record) : null));

    void IRecordTable.ForgetChanges(bool isSent)
    {
        if (isSent) m_sentAgain.Clear();
        else m_sentAgain.AddRange(m_changes.Values.OfType<TRecord>().Except(m_sentAgain));
        m_changes.Clear();
    }
}
